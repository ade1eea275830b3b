// npm run bench -- state: the TV boxes of a large community report their states, one by one and in the bursts in which the app
// gathers them. A report may change what the screens read of its own apartment, and of no other.
import { appStore } from '../src/core/store/appStore';
import { apmtWarningSelector, roomActions } from '../src/core/store/room';

const APARTMENTS = 2000;
const EVENTS = 10_000;
const CARDS_ON_SCREEN = 12;
/** Looking at all apartments takes longer than many events do. */
const CHECK_AFTER = 200;

const { dispatch, getState } = appStore;
// Server ids: whole numbers as text, far from 0, which makes maps of them slow to copy.
const rooms = Array.from({ length: APARTMENTS }, (_, index) => String(100_001 + index));
const boxes = rooms.map((room) => String(Number(room) + 400_000));
const mapOf = <Value>(ids: string[], value: (index: number) => Value) =>
  Object.fromEntries(ids.map((id, index) => [id, value(index)]));
const docOf = (index: number, power_state: number) => ({
  switch_id: boxes[index]!,
  power_state,
  video_camera_connected: 1,
  msp_id: 'P',
});

dispatch(roomActions.setSwitchApmtMap(mapOf(boxes, (index) => rooms[index]!)));
dispatch(roomActions.setSwitchOnlineMap(mapOf(boxes, () => true)));
dispatch(roomActions.setSwitchStateDocs(mapOf(boxes, (index) => docOf(index, 0))));
dispatch(roomActions.setApmtSwitchStateDocMap(mapOf(rooms, (index) => docOf(index, 0))));
dispatch(
  roomActions.setApmtSwitchesMap(
    mapOf(rooms, (index) => ({ room_id: rooms[index]!, switch_ids: [boxes[index]!], facility_sub_room_switches: [] })),
  ),
);

function shownOf(index: number) {
  const { room } = getState();
  return [
    room.switchStateDocs[boxes[index]!],
    room.apmtSwitchStateDocMap[rooms[index]!],
    apmtWarningSelector(room, rooms[index]!, []),
  ];
}

let report = 0;
let wrong = 0;
let shown = rooms.map((_, index) => shownOf(index));

function check(touched: Set<number>) {
  const now = rooms.map((_, index) => shownOf(index));
  if (now.some((records, index) => records.some((record, at) => record !== shown[index]![at]) !== touched.has(index)))
    wrong += 1;
  shown = now;
  touched.clear();
}

/** Microseconds per event. */
function run(burst: number) {
  let spent = 0;
  const touched = new Set<number>();
  for (let event = 0; event < EVENTS; event += burst) {
    const from = Array.from({ length: burst }, (_, index) => ((event + index) * 7919) % APARTMENTS);
    const docs = from.map((index) => docOf(index, (report += 1)));
    const start = performance.now();
    dispatch(roomActions.storeSwitchStates(docs));
    for (let card = 0; card < CARDS_ON_SCREEN; card += 1) apmtWarningSelector(getState().room, rooms[card]!, []);
    spent += performance.now() - start;

    for (const index of from) touched.add(index);
    if (touched.size >= CHECK_AFTER) check(touched);
  }
  check(touched);
  return ((spent / EVENTS) * 1000).toFixed(0);
}

console.log(`${EVENTS} events over ${APARTMENTS} apartments`);
console.log(`one by one:      ${run(1)} µs per event`);
console.log(`in bursts of 20: ${run(20)} µs per event`);
if (wrong > 0) process.exitCode = 1;
console.log(
  wrong > 0
    ? `${wrong} times other apartments changed than those that had reported.`
    : 'Every event changed its own apartment and no other.',
);
