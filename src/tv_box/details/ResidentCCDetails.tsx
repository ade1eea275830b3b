import { useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { residentApi } from '@/core/api/residentApi';
import { askToExit } from '@/core/dialogs/ask';
import { useAnswer, wholeLoad } from '@/core/http/useAnswer';
import { sameId } from '@/core/records/common';
import { isPassiveMode } from '@/core/records/tvBox';
import { useOpenId } from '@/core/residents/openRecord';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { placesOutcome } from '@/core/store/outcomes';
import { residentSelector } from '@/core/store/resident';
import { ccFwPermSelector } from '@/core/store/user';
import { useBoxesLoad } from '@/dashboard/shared/loads';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { Tabs } from '@/ui/widgets/Tabs';

import { ControlCenterDetailsV2 } from './ControlCenterDetailsV2';
import { HubSettings } from './HubSettings';
import { useLeaving, usePlace } from './place';

const details = { id: 'details', name: 'Details' } as const;
const settings = { id: 'settings', name: 'Settings' } as const;
type Tab = (typeof details | typeof settings)['id'];

/** One TV box of the open resident: how it is, and what it does in its room. */
export function ResidentCCDetails() {
  const { switch_id, title, activeTab: opensOn } = useRouteParams('RESIDENT_CC_DETAILS');
  const [activeTab, setActiveTab] = useState<Tab>(opensOn ?? 'details');
  const [dirty, setDirty] = useState(false);
  useUnsaved(dirty);
  const { busy, cover, close } = useBusy();

  // A link may name anybody's TV box: only those of the open resident are shown.
  const openId = useOpenId();
  const [id] = useState(openId);
  const resident = useAppSelector((state) => residentSelector(state.resident, id));
  const room_id = resident?.room_id;
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const boxIds = useAppSelector(({ room }) => room.apmtSwitchesMap[room_id ?? '']?.switch_ids);
  const placed = useAppSelector((state) => placesOutcome(state) === 'success');
  const allowed = (staff || resident?.admin === true) && !isPassiveMode(resident?.usage_mode);
  const strange = !allowed || (placed && !boxIds?.some((boxId) => sameId(boxId, switch_id)));
  const subRoom = usePlace(room_id, switch_id);
  useLeaving(strange, 'RESIDENT_INDEX', allowed && subRoom !== undefined && !busy);

  const boxes = useAnswer(() => residentApi.getSwitches(id ?? ''), id);
  const resSwitch = boxes.data?.switches?.find((box) => sameId(box.id, switch_id));
  const places = useBoxesLoad();
  const hasSettings = useAppSelector(({ user }) =>
    ccFwPermSelector(user, 'hub_sett_room_sel', resSwitch?.build_version),
  );

  const choose = async (tab: Tab) => {
    if (tab === activeTab) return;
    if (dirty && !(await askToExit('hubSettSwTabDiscard'))) return;
    setDirty(false);
    setActiveTab(tab);
  };
  const goBack = async () => {
    if (!dirty || (await askToExit('hubSettDiscard'))) close();
  };
  const box =
    !strange && id && room_id && subRoom && resSwitch ? { res_id: id, room_id, subRoom, resSwitch } : undefined;
  return (
    <Screen
      dark
      loading={busy}
      headerTitle={title}
      onGoBack={() => void goBack()}
      renderFixedComponent={() => (
        <Tabs
          tabs={hasSettings ? [details, settings] : [details]}
          active={activeTab}
          onPress={(tab) => void choose(tab)}
        />
      )}
    >
      <PageColumn>
        {box ? (
          activeTab === 'details' ? (
            <ControlCenterDetailsV2 {...box} cover={cover} />
          ) : (
            <HubSettings {...box} setDirty={setDirty} cover={cover} />
          )
        ) : (
          <LoadState load={wholeLoad(boxes, places)} failed="The details can’t be loaded." />
        )}
      </PageColumn>
    </Screen>
  );
}
