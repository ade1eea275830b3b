import { AppState } from 'react-native';

import { appServerApi } from '@/core/api/appServerApi';
import { onBus } from '@/core/bus/useBus';
import { runtime } from '@/core/config/runtime';
import { selectEnvironment } from '@/core/http/clients';
import { log } from '@/core/logging/log';
import { failWith } from '@/core/session/failures';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { splash } from '@/platform/splash';

import { areas } from '../areas';
import { followCommunity } from '../community/followCommunity';
import { handlers } from '../handlers/handlers';
import { mountScreens, preload } from '../navigation/screens';
import { followConnection } from '../socket/resync';
import { loadChannels } from '../socket/channels';
import { loadProfile } from './loadProfile';

/** What only adds to the app may keep the user waiting this long, and comes later if it must. */
const PATIENCE = 5000;
const atMost = (work: Promise<unknown>) => Promise.race([work, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);

async function loadFirmware() {
  const answer = await appServerApi.getCcFwConfig();
  if (answer.ok) dispatch(userActions.setCcFwConfig(answer.data));
}

async function loadErrorTexts() {
  const answer = await appServerApi.getErrorMessages();
  if (answer.ok) dispatch(userActions.setErrorMessagesConfig(answer.data));
}

async function loadAppConfig() {
  const answer = await appServerApi.getAppConfig(runtime.version);
  if (answer.ok && answer.data) dispatch(userActions.setAppConfig(answer.data));
  if (!answer.ok && answer.status !== 401) failWith('Error loading App configuration. Please try again', loadAppConfig);
}

async function checkForUpdate() {
  const answer = await appServerApi.checkUpdate('android', runtime.version);
  if (!answer.ok) return;
  if (answer.data.update_available) {
    dispatch(userActions.openToastAlert({ txt: 'Update Available', btn1Txt: 'Update', btn2Txt: 'Cancel', ctx: 'app' }));
  }
  dispatch(userActions.setUpdateDetails(answer.data));
}

async function restoreUser() {
  const user = await appStorage.getUser();
  if (!user) return;
  void preload(['APP_NAVIGATOR', 'RESIDENTS']);
  const previous = await appStorage.getItem('prevCommunity');
  const environment = await appStorage.getEnv();
  if (environment) selectEnvironment(environment as typeof runtime.env);
  await loadProfile(user.auth_token, previous);
  void loadChannels();
  await atMost(loadFirmware());
}

async function start() {
  mountScreens(areas);
  for (const group of [...handlers, ...areas.flatMap((area) => area.handlers ?? [])]) onBus(group);
  followCommunity();
  followConnection();
  AppState.addEventListener('change', (state) => dispatch(userActions.updateAppVisibilityState(state)));
  for (const area of areas) area.start?.();
  try {
    await restoreUser();
    const [texts, update] = [loadErrorTexts(), checkForUpdate()];
    await loadAppConfig();
    await Promise.all([atMost(texts), atMost(update)]);
  } catch (error) {
    log.error('splashscreenerror1', error);
  } finally {
    splash.hide();
  }
}

let started: Promise<void> | undefined;

/** Brings back the user and what the app needs before it shows anything. Always ends, whatever fails. */
export const startApp = () => (started ??= start());
