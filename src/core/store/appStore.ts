import { combineReducers, configureStore, type Middleware } from '@reduxjs/toolkit';
import { type TypedUseSelectorHook, useDispatch, useSelector } from 'react-redux';

import { connectStore } from './access';
import { activityFeed } from './activityFeed';
import { addResident } from './addResident';
import { assist } from './assist';
import { broadcast } from './broadcast';
import { chatDraft } from './chatDraft';
import { chatRoom } from './chatRoom';
import { communication } from './communication';
import { createProfile } from './createProfile';
import { dailyCheckIn } from './dailyCheckIn';
import { event } from './event';
import { facilityPrefs } from './facilityPrefs';
import { feature } from './feature';
import { group } from './group';
import { layout } from './layout';
import { media } from './media';
import { mirunTalk } from './mirunTalk';
import { navigation } from './navigation';
import { reminder } from './reminder';
import { resident } from './resident';
import { room } from './room';
import { servicePlan } from './servicePlan';
import { share } from './share';
import { type Broadcast, socket, socketActions } from './socket';
import { status } from './status';
import { stayInTouch } from './stayInTouch';
import { usageMode } from './usageMode';
import { user } from './user';
import { videoCall } from './videoCall';

const slices = {
  activityFeed,
  addResident,
  assist,
  broadcast,
  chatDraft,
  chatRoom,
  communication,
  createProfile,
  dailyCheckIn,
  event,
  facilityPrefs,
  feature,
  group,
  layout,
  media,
  mirunTalk,
  navigation,
  reminder,
  resident,
  room,
  servicePlan,
  share,
  socket,
  status,
  stayInTouch,
  usageMode,
  user,
  videoCall,
};

type Slices = typeof slices;
const rootReducer = combineReducers(
  Object.fromEntries(Object.entries(slices).map(([key, { reducer }]) => [key, reducer])) as {
    [Key in keyof Slices]: Slices[Key]['reducer'];
  },
);

export type RootState = ReturnType<typeof rootReducer>;

type Send = (message: Broadcast, state: RootState) => void;
let sendBroadcast: Send = () => {};
/** The socket client takes over the sending of broadcasts. */
export function sendBroadcastsWith(send: Send) {
  sendBroadcast = send;
}

/** Every broadcast leaves with its community in its payload; devices of other communities drop it by that. */
const commonMiddleware: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (!socketActions.broadcastMessage.match(action)) return next(action);
    const state = getState();
    const message = action.payload;
    const stamped = {
      ...message,
      payload: {
        ...(message.payload as object | null | undefined),
        facility_id: message.community ?? state.user.selectedCommunityId,
      },
    };
    const result = next({ ...action, payload: stamped });
    sendBroadcast(stamped, state);
    return result;
  };

// Payloads hold pictures, functions and dates: the standard checks would only slow every action down.
export const appStore = configureStore({
  reducer: rootReducer,
  middleware: (standard) => standard({ serializableCheck: false, immutableCheck: false }).concat(commonMiddleware),
});

connectStore(appStore);

export const useAppDispatch = useDispatch.withTypes<typeof appStore.dispatch>();
export const useAppSelector: TypedUseSelectorHook<RootState> = useSelector;
