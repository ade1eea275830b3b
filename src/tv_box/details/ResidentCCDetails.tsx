import { useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { residentApi } from '@/core/api/residentApi';
import { askToExit } from '@/core/dialogs/ask';
import { useAnswer, wholeLoad } from '@/core/http/useAnswer';
import { isPassiveMode } from '@/core/records/tvBox';
import { useOpenId } from '@/core/residents/openRecord';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { ccFwPermSelector } from '@/core/store/user';
import { useBoxesLoad } from '@/dashboard/shared/loads';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { Tabs } from '@/ui/widgets/Tabs';

import { ControlCenterDetailsV2 } from './ControlCenterDetailsV2';
import { HubSettings } from './HubSettings';
import { useOpenBox } from './useOpenBox';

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
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const allowed = (staff || resident?.admin === true) && !isPassiveMode(resident?.usage_mode);
  const boxes = useAnswer(() => residentApi.getSwitches(id ?? ''), id);
  const box = useOpenBox({
    room_id: resident?.room_id,
    switch_id,
    boxes: boxes.data?.switches,
    allowed,
    busy,
    home: 'RESIDENT_INDEX',
    where: resident && `${resident.name}’s apartment`,
  });
  const places = useBoxesLoad();
  const hasSettings = useAppSelector(({ user }) =>
    ccFwPermSelector(user, 'hub_sett_room_sel', box?.resSwitch.build_version),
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
        {box && id ? (
          activeTab === 'details' ? (
            <ControlCenterDetailsV2 {...box} res_id={id} cover={cover} />
          ) : (
            <HubSettings {...box} res_id={id} setDirty={setDirty} cover={cover} />
          )
        ) : (
          <LoadState load={wholeLoad(boxes, places)} failed="The details can’t be loaded." />
        )}
      </PageColumn>
    </Screen>
  );
}
