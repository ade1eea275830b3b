import { combineReducers, configureStore, type Middleware } from '@reduxjs/toolkit';
import { type TypedUseSelectorHook, useDispatch, useSelector } from 'react-redux';

import { connectStore } from './access';
import { chatRoom } from './chatRoom';
import { createProfile } from './createProfile';
import { group } from './group';
import { layout } from './layout';
import { navigation } from './navigation';
import { resident } from './resident';
import { room } from './room';
import { type Broadcast, socket, socketActions } from './socket';
import { status } from './status';
import { user } from './user';
import { videoCall } from './videoCall';

const slices = { socket, layout, videoCall, user, navigation, status, resident, room, group, chatRoom, createProfile };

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

/** Every broadcast leaves with the selected community in its payload; devices of other communities drop it by that. */
const commonMiddleware: Middleware<object, RootState> = ({ getState }) => (next) => (action) => {
  if (!socketActions.broadcastMessage.match(action)) return next(action);
  const state = getState();
  const message = action.payload;
  const stamped = {
    ...message,
    payload: { ...(message.payload as object | null | undefined), facility_id: state.user.selectedCommunityId },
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
