import { AppState, Keyboard } from 'react-native';

import { accounts, signIn } from '@/accounts/area';
import { appServerApi } from '@/core/api/appServerApi';
import { onBus } from '@/core/bus/useBus';
import { runtime } from '@/core/config/runtime';
import { restoreEnvironment } from '@/core/http/clients';
import { forgetLogs, log, logFileName } from '@/core/logging/log';
import { loadAppConfig, loadFirmwareGates } from '@/core/session/appConfig';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { atMost } from '@/core/time/atMost';
import { appUpdate } from '@/platform/appUpdate';
import { splash } from '@/platform/splash';

import { bugHandlers, connectBugReporter } from '../bug_reporter/connect';
import { offerUpdate, sessionHandlers } from '../handlers/sessionHandlers';
import { loadSignedIn, shell } from '../loadSignedIn';
import { mountScreens, preload } from '../navigation/screens';
import { deletionAnswers, followDeletions, rememberDeletions } from '../notices/deletionNotices';
import { askAhead } from './askAhead';
import { followProfile } from './followProfile';
import { followShares } from './followShares';
import { loadProfile } from './loadProfile';
import { followFailures } from './retries';

async function loadErrorTexts() {
  const answer = await appServerApi.getErrorMessages();
  if (answer.ok) dispatch(userActions.setErrorMessagesConfig(answer.data));
}

async function checkForUpdate() {
  const answer = await appServerApi.checkUpdate('android', runtime.version);
  if (!answer.ok) return;
  if (answer.data.update_available) offerUpdate();
  dispatch(userActions.setUpdateDetails(answer.data));
}

/** What is there when the app is first drawn needs no veil, which would stay for longer than the loading takes. */
async function loadFirstScreens() {
  try {
    await loadSignedIn();
    await preload('RESIDENTS');
  } catch (error) {
    log.error('The signed-in part is missing', error);
  }
}

async function restore() {
  const user = await appStorage.getUser();
  if (user) await restoreEnvironment();
  const [previous, searches] = await Promise.all(['prevCommunity', 'searchesResidents'].map(appStorage.getItem));
  const needed = [loadProfile(user?.auth_token, previous), loadAppConfig(), user && atMost(loadFirstScreens())];
  if (user && previous) askAhead(user, previous, searches === 'true');
  await Promise.all(needed);
  // These only add to the app.
  void Promise.all([user && loadFirmwareGates(), loadErrorTexts(), checkForUpdate()]);
}

/** Brings back the user and what the app needs before it shows anything. Always ends, whatever fails. */
export async function restoreApp() {
  try {
    await rememberDeletions();
    await restore();
  } catch (error) {
    log.error('splashscreenerror1', error);
  } finally {
    splash.hide();
    forgetLogs(logFileName());
  }
}

function follow() {
  mountScreens([signIn, accounts, shell]);
  onBus(sessionHandlers);
  onBus(deletionAnswers);
  onBus(bugHandlers);
  followProfile();
  followFailures();
  followDeletions();
  followShares();
  connectBugReporter();
  // A tab that went on would speak for the new user with what it still shows of the former one.
  appStorage.onOtherUser(() => appUpdate.startAnew?.());
  Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
    dispatch(userActions.setKeyboardHeight(endCoordinates.height)),
  );
  Keyboard.addListener('keyboardDidHide', () => dispatch(userActions.setKeyboardHeight(0)));
}

/** From the moment on when the app's code is loaded: a push may have started it without a window. */
export function followVisibility() {
  const tell = (state: string) => dispatch(userActions.updateAppVisibilityState(state));
  tell(AppState.currentState);
  AppState.addEventListener('change', tell);
}

let started: Promise<void> | undefined;

export function startApp() {
  if (!started) {
    follow();
    started = restoreApp();
  }
  return started;
}
