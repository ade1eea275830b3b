import { useMemo } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { roomApi } from '@/core/api/roomApi';
import { rememberAsker } from '@/core/community/asker';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import type { CareSetting, Group } from '@/core/records/community';
import type { Room } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { groupActions } from '@/core/store/group';
import { navigationActions } from '@/core/store/navigation';
import { roomActions } from '@/core/store/room';

const known = { ok: true, data: null } as const;

/** Not every screen from which one may come loads these lists; the store keeps them for the next. */
async function fill<Data>(missing: boolean, ask: () => Promise<ServerResponse<Data>>, store: (data: Data) => unknown) {
  if (!missing) return known;
  const sameCommunity = rememberAsker();
  const answer = await ask();
  if (!answer.ok) return answer;
  if (sameCommunity()) store(answer.data);
  return known;
}

/** The community's apartments, without its other rooms. */
export function useApartments() {
  const rooms = useAppSelector(({ room }) => room.apmts);
  const load = useAnswer((again) =>
    fill(
      again || !getState().room.apmts.length,
      () => roomApi.listRooms(getState().user.selectedCommunityId),
      (data: { rooms: Room[] }) => dispatch(roomActions.setApmts(data.rooms)),
    ),
  );
  return { apartments: useMemo(() => rooms.filter(({ type }) => type === 'Resident'), [rooms]), load };
}

/** The community's groups, without its care settings. */
export function useGroups(wanted = true) {
  const all = useAppSelector(({ group }) => group.groups);
  const load = useAnswer(
    (again) =>
      fill(
        wanted && (again || !getState().group.groups?.length),
        () => groupsApi.listGroups(),
        (data: { groups: Group[] }) => dispatch(groupActions.setGroups(data.groups)),
      ),
    wanted,
  );
  return { groups: useMemo(() => (all ?? []).filter((group) => !group.care_setting), [all]), load };
}

/** Always asked for anew: whether a new resident needs one depends on them. */
export function useCareSettings(wanted = true) {
  const careSettings = useAppSelector(({ navigation }) => navigation.groups?.caresettings);
  const load = useAnswer(
    () =>
      fill(wanted, groupsApi.listCareSettings, (data: { groups: CareSetting[] }) =>
        dispatch(navigationActions.setGroups({ caresettings: data.groups })),
      ),
    wanted,
  );
  return { careSettings, load };
}
