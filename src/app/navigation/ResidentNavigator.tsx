import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { type Id, sameId } from '@/core/records/common';
import type { ScreenProps } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { openResident } from './openResident.logic';

interface Params {
  resident_id: Id;
  video_call_nudge?: boolean;
  dailyCheckinUpdateNotif?: boolean;
  stay_in_touch?: boolean;
}

/** What the screens of one resident hand to each other; gone when the resident is. */
const empty = {
  resObj: null, residentObj: null, editedSelectedPhotos: [], selectedPhotos: [], allPhotos: [], selectedChatRoom: null,
  chatObj: null, cntctId: undefined, callerId: undefined, controlCenters: undefined,
};

/** Everything about one resident, whom its screens find in `navigation.resident` of the store. */
export function ResidentNavigator({ Navigator }: ScreenProps) {
  const { params } = useRoute<RouteProp<{ RESIDENT: Params }, 'RESIDENT'>>();
  const id = params?.resident_id;
  const ready = useOpenResident(id);
  if (!ready) return <MirunLoadingView />;

  const { video_call_nudge, dailyCheckinUpdateNotif, stay_in_touch } = params;
  return (
    <Navigator
      key={id}
      params={{
        RESIDENT_INDEX: { resident_id: id, video_call_nudge, dailyCheckinUpdateNotif, stay_in_touch },
        RESIDENT_CHAT: { resident_id: id },
      }}
    />
  );
}

/** Puts the resident into the store for as long as the navigator shows them; who isn't there leads back home. */
function useOpenResident(id: Id | undefined) {
  const dispatch = useAppDispatch();
  const role = useAppSelector(({ user }) => user.profile?.role);
  const residents = useAppSelector(({ resident }) => resident.residents);
  const apmts = useAppSelector(({ room }) => room.apmts);
  const loaded = useAppSelector(({ status }) => Boolean(status.roomsStatus && (status.residentsStatus || residents.length)));
  const shown = useAppSelector(({ navigation }) => navigation.resident?.resObj?.residentId);

  const resident = residents.find((other) => sameId(other.id, id));
  const room = resident && apmts.find((apmt) => sameId(apmt.id, resident.room_id));
  const opened = useRef<Id>(undefined);

  useEffect(
    () => () => {
      dispatch(navigationActions.setResident(empty));
    },
    [dispatch, id],
  );
  useEffect(() => {
    if (resident && loaded) dispatch(navigationActions.setResident({ residentObj: resident, resObj: openResident(resident, room, role) }));
  }, [dispatch, resident, room, role, loaded]);
  useEffect(() => {
    if (resident || !loaded || opened.current === id) return;
    opened.current = id;
    const [only, another] = residents;
    if (isUserAnAdmin(role) || !only || another) navigateTo('RESIDENTS');
    else navigateTo('RESIDENT', { resident_id: only.id });
  }, [id, loaded, resident, residents, role]);

  return Boolean(resident) && sameId(shown, id);
}
