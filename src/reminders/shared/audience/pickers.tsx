import { useEffect, useState } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { groupsApi } from '@/core/api/groupsApi';
import type { ListItem } from '@/core/records/lists';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';

import { contextOf } from './contexts';
import { Picker } from './Picker';

type Named = { id: string; name?: string };

/** Loaded once; a failed load leaves the list empty. */
function useRows(load: () => Promise<readonly Named[]>) {
  const [rows, setRows] = useState<ListItem[]>([]);
  useEffect(() => {
    void load().then((found) => setRows(found.map((row) => ({ ...row, name: row.name ?? '' }))));
  }, [load]);
  return rows;
}

async function loadGroups() {
  const answer = await groupsApi.listGroups(false);
  return answer.ok ? answer.data.groups : [];
}

async function loadResidents() {
  const answer = await dashboardApi.listResidents();
  return answer.ok ? answer.data.residents : [];
}

export const GroupSelectScreen = () => <Picker kind="group" title="Groups" rows={useRows(loadGroups)} />;

export const IndividualSelectScreen = () => (
  <Picker kind="resident" title="Individuals" rows={useRows(loadResidents)} />
);

/** The flow that is under way has loaded them. */
export function CareSettingSelection() {
  const context = contextOf(useRouteParams('BROADCAST_SEND_TO'));
  const rows = useAppSelector((state) => context.read(state).careSettings);
  return (
    <Picker kind="care_setting" heading="Care Settings" rows={rows} emptyText="No Care Settings have been Configured" />
  );
}
