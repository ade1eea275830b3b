import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { tell } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import { isOpen, openIdSelector, openedAs } from '@/core/residents/openRecord';
import type { ScreenProps } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { getState } from '@/core/store/access';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { openPopups } from '@/core/store/user';
import { useMissingResident } from '@/dashboard/shared/useMissingResident';
import { RestingScreens } from '@/ui/frames/RestingScreens';

/** What the screens of one resident hand to each other is gone when the resident is. */
const nobody = {
  resObj: null,
  residentObj: null,
  editedSelectedPhotos: [],
  selectedPhotos: [],
  allPhotos: [],
  selectedChatRoom: null,
  chatObj: null,
  cntctId: undefined,
  callerId: undefined,
  controlCenters: undefined,
  rels: undefined,
  relCnt: undefined,
};

/** What the screens of residents had handed to each other when another resident's covered them. */
const covered = new Map<string, object>();

function takeOver(id: Id) {
  const { resident } = getState().navigation;
  if (resident?.residentObj) covered.set(String(resident.residentObj.id), resident);
  return { ...nobody, ...covered.get(String(id)) };
}

const isShown = (state: RootState, id: Id) => sameId(openIdSelector(state), id);

/**
 * Everything about one resident, whom its screens find in `navigation.resident` of the store. While another resident's
 * cover them, they rest as they were left.
 */
export function ResidentNavigator({ Navigator }: ScreenProps) {
  const { resident_id = '' } = useRouteParams('RESIDENT');
  const open = useOpenResident(resident_id);
  return <RestingScreens open={open} isTheirs={(state) => isShown(state, resident_id)} Navigator={Navigator} />;
}

/**
 * Tells staff that a colleague has deleted the resident whose screens are open. Relatives are told elsewhere that their link
 * was removed, and a deletion on this phone shows a popup of its own.
 */
function tellGone() {
  const { status, user } = getState();
  const isOwn = openPopups(getState()).some(({ id }) => id === 'addRoomSuccess');
  if (isUserAnAdmin(user.profile?.role) && status.residentsStatus === 'success' && !isOwn)
    tell('Resident Removed', 'This resident is no longer part of the community.');
}

/** Keeps the resident in the store while their screens are on top. Who isn't there leads back to where one starts. */
function useOpenResident(id: Id) {
  const dispatch = useAppDispatch();
  const focused = useIsFocused();
  const role = useAppSelector(({ user }) => user.profile?.role);
  const residents = useAppSelector(({ resident }) => resident.residents);
  const apmts = useAppSelector(({ room }) => room.apmts);
  const loaded = useAppSelector(({ status }) =>
    Boolean(status.roomsStatus && (status.residentsStatus || residents.length)),
  );
  const shown = useAppSelector((state) => isShown(state, id));

  const resident = residents.find((other) => sameId(other.id, id));
  const room = resident && apmts.find((apmt) => sameId(apmt.id, resident.room_id));
  const awaited = useMissingResident(id, focused && !resident);

  useEffect(() => {
    if (!focused || !loaded || awaited) return;
    if (resident) {
      const others = shown ? {} : takeOver(id);
      dispatch(navigationActions.setResident({ ...others, ...openedAs(resident, room, role) }));
      return;
    }
    if (shown) tellGone();
    const [only, another] = residents;
    if (isUserAnAdmin(role) || !only || another) navigateTo('RESIDENTS');
    else navigateTo('RESIDENT', { resident_id: only.id });
  }, [dispatch, focused, id, loaded, awaited, resident, residents, room, role, shown]);

  useEffect(
    () => () => {
      covered.delete(String(id));
      if (isOpen(id)) dispatch(navigationActions.setResident(nobody));
    },
    [dispatch, id],
  );
  return resident !== undefined && shown;
}
