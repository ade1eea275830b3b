import { assistTilesApi } from '@/core/api/assistTilesApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import { getChatRoomData } from '@/core/community/chatCounters';
import { persistent } from '@/core/community/persistent';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { navigationActions } from '@/core/store/navigation';
import { residentActions } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';
import { statusActions } from '@/core/store/status';
import { atMost } from '@/core/time/atMost';

/** When what just changed has been painted, or a second later: pages that nobody sees paint nothing. */
const painted = () => atMost(new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve))), 1000);

const listRooms = async () => {
  const stillWanted = rememberAsker();
  const answer = await dashboardApi.listRooms();
  if (!stillWanted()) return answer;
  if (answer.ok) dispatch(roomActions.setApmts(answer.data.rooms));
  dispatch(statusActions.setRoomsStatus(answer.ok ? 'success' : 'error'));
  return answer;
};

/** The residents and rooms of the community; their badges follow once the cards are painted. */
export const fetchResRooms = persistent(
  () => Promise.all([dashboardApi.listResidents(), listRooms()]),
  ([residents, rooms]) => {
    if (residents.ok) dispatch(residentActions.setResidents(residents.data.residents));
    dispatch(statusActions.setResidentsStatus(residents.ok ? 'success' : 'error'));
    if (!residents.ok) return;
    const emptyRooms = rooms.ok ? rooms.data.rooms.filter((room) => !room.residents) : [];
    const sameCommunity = rememberAsker();
    void painted().then(() => {
      if (sameCommunity()) void getChatRoomData(residents.data.residents, emptyRooms);
    });
  },
);

export const loadWellnessChecks = persistent(dashboardApi.wellnessCheck, (answer) => {
  if (answer.ok) dispatch(residentActions.setWellnessCheckStatus(answer.data.status ?? {}));
  dispatch(statusActions.setWellnessStatus(answer.ok ? 'success' : 'error'));
});

/** For the dashboard's filters and the board of requests. */
export const loadAssistTiles = persistent(
  () => assistTilesApi.getAssistTiles({ facility_id: getState().user.selectedCommunityId, all: true }),
  (answer) => {
    if (!answer.ok) return;
    const onBoard = answer.data.map((tile) => [tile.assist_tile.id, tile]);
    dispatch(navigationActions.setResidentDB({ assistTiles: answer.data }));
    dispatch(assistActions.setAssistTileIdToTileMap(Object.fromEntries(onBoard)));
  },
);
