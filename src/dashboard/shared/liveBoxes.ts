import { dashboardApi } from '@/core/api/dashboardApi';
import { roomApi } from '@/core/api/roomApi';
import type { BusMap } from '@/core/bus/busMap';
import type { BusHandlers } from '@/core/bus/useBus';
import { rememberAsker } from '@/core/community/asker';
import { inBatches } from '@/core/forms/lists';
import type { Id } from '@/core/records/common';
import { getModifiedState } from '@/core/records/tvBox';
import { dispatch, getState } from '@/core/store/access';
import { whenLookedAt } from '@/core/store/lookedAt';
import { roomActions } from '@/core/store/room';
import { wait } from '@/core/time/wait';

// The TV boxes of the store, as they change.

/** Hands over, once per pause and when it is `wanted`, what came in since the last time; the latest value of each box counts. */
function collect<Value>(pause: number, handOver: (values: Map<Id, Value>) => void, wanted = async () => {}) {
  let values = new Map<Id, Value>();
  return (id: Id | undefined, value: Value) => {
    if (!id) return;
    if (values.size === 0)
      void wait(pause)
        .then(wanted)
        .then(() => {
          const collected = values;
          values = new Map();
          handOver(collected);
        });
    values.set(id, value);
  };
}

const setOnline = collect<boolean>(50, (flags) =>
  dispatch(roomActions.setSwitchOnlineMap({ ...getState().room.switchOnlineMap, ...Object.fromEntries(flags) })),
);

const MOST_BOXES = 100;
/** The request that was last made for a box: an older answer that comes later must not undo it. */
const lastAsked = new Map<Id, symbol>();

async function fetchStateDocs(ids: Id[]) {
  const stillWanted = rememberAsker();
  const run = Symbol('state documents');
  for (const id of ids) lastAsked.set(id, run);
  const answer = await dashboardApi.getSwitchStateDoc(ids.join(','));
  if (!answer.ok || !stillWanted()) return;

  const latest = answer.data.filter(({ switch_id: id }) => id && lastAsked.get(id) === run);
  dispatch(roomActions.storeSwitchStates(latest.map(getModifiedState)));
}

/** A burst of changes asks once for all of its boxes: one request each would run into the limit and lose some. */
const fetchStateDoc = collect<true>(
  200,
  (boxes) => {
    for (const batch of inBatches([...boxes.keys()], MOST_BOXES)) void fetchStateDocs(batch);
  },
  whenLookedAt,
);

type Placed = BusMap['ADD_SWITCH_TO_ROOM'];

/** Nothing may come from a new box until something changes there: how it is now has to be asked. */
async function welcomeBox({ room_id, switch_id }: Placed) {
  const { apmtSwitchesMap, switchOnlineMap } = getState().room;
  const placement = apmtSwitchesMap[room_id];
  if (placement?.switch_ids.includes(switch_id)) return;
  // A room that was added lately has no record of its boxes.
  const empty = { room_id, switch_ids: [], facility_sub_room_switches: [] };
  if (!placement) dispatch(roomActions.setApmtSwitchesMap({ ...apmtSwitchesMap, [room_id]: empty }));
  dispatch(roomActions.addSwitchToApmt({ room_id, switch_id }));
  fetchStateDoc(switch_id, true);

  if (switch_id in switchOnlineMap) return;
  const stillWanted = rememberAsker();
  const answer = await roomApi.getSwitchesOnlineStatus([room_id]);
  const reported = switch_id in getState().room.switchOnlineMap;
  if (answer.ok && stillWanted() && !reported) setOnline(switch_id, answer.data[room_id]?.[switch_id] === true);
}

function removeBox({ room_id, switch_id }: Placed) {
  dispatch(roomActions.removeSwitchFromSubRoom({ apmtId: room_id, switchId: switch_id }));
  dispatch(roomActions.removeSwitchFromApmt({ room_id, switch_id }));
}

/** How they are. */
export const boxStates: BusHandlers = {
  POWER_STATE_CHANGE_2: (payload) => setOnline(payload?.switch_id, Boolean(payload?.to_val)),
  STATE_CHANGE: (payload) => fetchStateDoc(payload?.switch_id, true),
  CC_MIC_OFF: (payload) => fetchStateDoc(payload?.switch_id, true),
  MSP_SWITCH_STATE_CHANGE: (payload) => fetchStateDoc(payload?.switch_id, true),
};

/** Where they stand. */
export const boxPlacements: BusHandlers = {
  ADD_SWITCH_TO_ROOM: (payload) => payload && void welcomeBox(payload),
  ADD_SWITCH_TO_SUB_ROOM(payload) {
    if (!payload) return;
    void welcomeBox(payload);
    if (payload.facility_sub_room) dispatch(roomActions.addSwitchToSubRoom(payload));
  },
  REMOVE_SWITCH_FROM_ROOM: (payload) => payload && removeBox(payload),
  REMOVE_SWITCH_FROM_SUB_ROOM: (payload) =>
    payload && dispatch(roomActions.removeSwitchFromSubRoom({ apmtId: payload.room_id, switchId: payload.switch_id })),
};
