import { appStore } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

import { followConnection } from './resync';

const { dispatch, getState } = appStore;
const look = (visibility: string) => dispatch(userActions.updateAppVisibilityState(visibility));
const hear = () => dispatch(socketActions.setHearings(getState().socket.hearings + 1));
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const isMadeUpFor = () => getState().user.syncApp === getState().socket.hearings;

test('what was missed loads at once for who has just turned to the app, a little later for who looks all along, and not at a start', async () => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0.9);
  followConnection();
  await wait(2);
  hear();
  await wait(60);
  expect(isMadeUpFor()).toBe(false);

  hear();
  await wait(2);
  expect(isMadeUpFor()).toBe(false);
  await wait(1);
  expect(isMadeUpFor()).toBe(true);

  look('background');
  hear();
  await wait(60);
  expect(isMadeUpFor()).toBe(false);
  look('active');
  expect(isMadeUpFor()).toBe(true);
  hear();
  await wait(0);
  expect(isMadeUpFor()).toBe(true);
});
