import { dashboardApi } from '@/core/api/dashboardApi';
import { groupsApi } from '@/core/api/groupsApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';

import type { Kind } from './audience.logic';
import { contextOf } from './contexts';
import { Picker } from './Picker';

type Named = { id: string; name?: string | null; display_name?: string | null };

/** Lists what a request answers. */
const picker = <Data,>(
  kind: Kind,
  title: string,
  request: () => Promise<ServerResponse<Data>>,
  rowsIn: (data: Data) => readonly Named[],
) =>
  function LoadedPicker() {
    const { data, ...load } = useAnswer(request);
    const rows = data ? rowsIn(data) : [];
    return (
      <Picker
        kind={kind}
        title={title}
        load={load}
        rows={rows.map((row) => ({ ...row, name: (kind === 'room' ? row.display_name : row.name) ?? '' }))}
      />
    );
  };

export const GroupSelectScreen = picker(
  'group',
  'Groups',
  () => groupsApi.listGroups(false),
  ({ groups }) => groups,
);
export const IndividualSelectScreen = picker(
  'resident',
  'Individuals',
  dashboardApi.listResidents,
  ({ residents }) => residents,
);
export const ApartmentSelectScreen = picker('room', 'Apartments', dashboardApi.listRooms, ({ rooms }) => rooms);

/** The flow that is under way has loaded them. */
export function CareSettingSelection() {
  const context = contextOf(useRouteParams('BROADCAST_SEND_TO'));
  const rows = useAppSelector((state) => context.read(state).careSettings);
  return (
    <Picker kind="care_setting" heading="Care Settings" rows={rows} emptyText="No Care Settings have been Configured" />
  );
}
