import { chatApi } from '@/core/api/chatApi';
import { envConfig } from '@/core/config/envConfig';
import { restoreEnvironment } from '@/core/http/clients';
import { log } from '@/core/logging/log';
import type { IncomingCall } from '@/core/records/calls';
import { callSignals } from '@/core/socket/callSignals';
import { appStorage, fixedKeys } from '@/core/storage/appStorage';
import { callScreen } from '@/platform/callScreen';

/** The app needs this long to come to the front. */
const SHOW_AFTER = 500;
/** Android silences a notice that follows another within a second, such as that of a missed call. */
const SHOW_NEXT_AFTER = 1500;

function noticeOf(text: string | undefined): IncomingCall | undefined {
  try {
    const notice = JSON.parse(text ?? '') as IncomingCall | null;
    return notice?.payload?.msg_id ? notice : undefined;
  } catch {
    return undefined;
  }
}

/** The app is looked at and hears of calls by its socket, unless that was just opening. */
export function hearCall(text: string | undefined) {
  const notice = noticeOf(text);
  if (notice) callSignals()?.pushed(notice);
}

/** Unless it has ended meanwhile: then its notice is gone. */
async function show({ payload }: IncomingCall, id: string) {
  if (await appStorage.getItem(id)) callScreen?.show({ id, caller: `Call from ${payload.caller_name ?? ''}` });
}

/** Lets the phone ring for a call that had to wait until another one was over, under the name that its push gave it. */
export function announceNext(notice: IncomingCall, name: string) {
  // As iOS writes it when the call is answered.
  const id = name.toLowerCase();
  void appStorage.store(id, notice);
  setTimeout(() => void show(notice, id), SHOW_NEXT_AFTER);
}

/**
 * Lets the phone ring for a call that a push announced. The call waits in the storage, under its id, for the user's
 * answer on the phone's call screen, and for the app to take it up when it comes to the front.
 */
export async function announceCall(text: string | undefined, loadCalls?: () => Promise<unknown>) {
  const notice = noticeOf(text);
  const id = String(notice?.payload.msg_id);
  const user = await appStorage.getUser();
  // The phone may belong to somebody else since the last user signed out.
  if (!notice || !callScreen || !user || (fixedKeys as readonly string[]).includes(id)) {
    log.error('NotificationA:: a call that can’t be shown is ignored');
    return;
  }
  void appStorage.store(envConfig.callData, { ...notice, uuid: id, timestamp: Date.now() });
  callScreen.toForeground();
  void appStorage.store(id, text);
  loadCalls?.().catch((error: unknown) => log.error('NotificationA:: nobody can answer the call', error));
  setTimeout(() => void show(notice, id), SHOW_AFTER);

  // The push may have started the app without its start-up.
  await restoreEnvironment();
  await chatApi.updateCallStatus(id, 'ringing', user.facility_id);
  log.debug('NotificationA:backToForeground');
}
