import { assistTilesApi } from '@/core/api/assistTilesApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { newestOnly, rememberAsker } from '@/core/community/asker';
import { getChatRoomData } from '@/core/community/loadCommunity';
import { inBatches } from '@/core/forms/lists';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { chatRoomActions } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';
import { residentActions } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';
import { statusActions } from '@/core/store/status';
import { atMost } from '@/core/time/atMost';

const MOST_CHAT_ROOMS = 20;

/** When what just changed has been painted, or a second later: pages that nobody sees paint nothing. */
const painted = () => atMost(new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve))), 1000);

const startResidents = newestOnly();
/** The residents and rooms of the community; their badges follow once the cards are painted. */
export async function fetchResRooms() {
  const stillWanted = startResidents();
  const rooms = dashboardApi.listRooms().then((answer) => {
    if (!stillWanted()) return answer;
    if (answer.ok) dispatch(roomActions.setApmts(answer.data.rooms));
    dispatch(statusActions.setRoomsStatus(answer.ok ? 'success' : 'error'));
    return answer;
  });
  const [residentsAnswer, roomsAnswer] = await Promise.all([dashboardApi.listResidents(), rooms]);
  if (!stillWanted()) return;

  if (residentsAnswer.ok) dispatch(residentActions.setResidents(residentsAnswer.data.residents));
  dispatch(statusActions.setResidentsStatus(residentsAnswer.ok ? 'success' : 'error'));

  // A newer load may have begun meanwhile, and may fail: these badges are asked for all the same.
  const sameCommunity = rememberAsker();
  void painted().then(() => {
    if (!sameCommunity()) return;
    if (residentsAnswer.ok) void getChatRoomData(residentsAnswer.data.residents);
    if (roomsAnswer.ok)
      void getRoomChatRoomData(roomsAnswer.data.rooms.filter(({ residents }) => !residents).map(({ id }) => id));
  });
}

/** The missed calls from rooms where nobody lives. */
async function getRoomChatRoomData(roomIds: Id[]) {
  const stillWanted = rememberAsker();
  const answers = await Promise.all(
    inBatches(roomIds, MOST_CHAT_ROOMS).map((batch) => dashboardApi.getRoomChatRooms(batch)),
  );
  if (stillWanted())
    dispatch(
      chatRoomActions.setRoomChatRooms(Object.assign({}, ...answers.map((answer) => (answer.ok ? answer.data : {})))),
    );
}

const startWellnessChecks = newestOnly();
export async function loadWellnessChecks() {
  const stillWanted = startWellnessChecks();
  const answer = await dashboardApi.wellnessCheck();
  if (!stillWanted()) return;
  if (answer.ok) dispatch(residentActions.setWellnessCheckStatus(answer.data.status ?? {}));
  dispatch(statusActions.setWellnessStatus(answer.ok ? 'success' : 'error'));
}

const startAssistTiles = newestOnly();

/** For the dashboard's filters and the board of requests. Tells whether they came. */
export async function loadAssistTiles() {
  const stillWanted = startAssistTiles();
  const answer = await assistTilesApi.getAssistTiles({ facility_id: getState().user.selectedCommunityId, all: true });
  if (!stillWanted()) return false;
  dispatch(navigationActions.setResidentDB({ assistTiles: answer.ok ? answer.data : [] }));
  if (!answer.ok) return false;
  const onBoard = answer.data.map((tile) => [tile.assist_tile.id, tile]);
  dispatch(assistActions.setAssistTileIdToTileMap(Object.fromEntries(onBoard)));
  return true;
}
