import { appServerApi } from '@/core/api/appServerApi';
import { boxCommandApi } from '@/core/api/boxCommandApi';
import { ask } from '@/core/dialogs/ask';
import { tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';

const CONNECTED = 5;

interface Text {
  title?: string;
  desc?: string;
}
export interface FindRemoteTexts {
  find_remote?: Text;
  remote_disconn?: Text;
}
export const loadFindRemoteTexts = () => appServerApi.getPrefsOptions<FindRemoteTexts>('find_remote_info');

/** For when the server's words are missing. */
const ownTexts = {
  find_remote: { title: 'The remote is chiming' },
  remote_disconn: { title: 'The remote can’t be reached' },
};

const FINDING = 'findingRemoteStop';
/** Nothing chimes any more, or ever did. */
export const chimeEnded = () => void dispatch(userActions.withdrawPopup(FINDING));

async function chime(op: 'start_remote_chime' | 'stop_remote_chime', switchId: Id) {
  const answer = await boxCommandApi.sendMessage({ command: 'find_remote', data: { op } }, switchId);
  if (answer.ok) return;
  // It may chime although the answer was lost: "Stop" stays.
  if (!isUncertain(answer)) chimeEnded();
  const failed = 'Error sending command to control center.';
  log.error(failed, answer);
  tellFailure(answer, failed);
}

/** Lets a remote chime until somebody says stop, here or by pressing one of its buttons. */
export async function findRemote(switchId: Id, texts: FindRemoteTexts | undefined) {
  const { switchStateDocs, switchOnlineMap } = getState().room;
  const reachable =
    switchStateDocs[switchId]?.remote_control_details?.rcu_conn_state === CONNECTED && switchOnlineMap[switchId];
  const words = reachable ? 'find_remote' : 'remote_disconn';
  const { title, desc } = texts?.[words] ?? { ...ownTexts[words], desc: undefined };
  const popup = { heading: title, body: desc ? [desc] : [], version: 2 as const };
  if (!reachable) return void ask({ ...popup, submitTxt: 'OK', type: 'error', id: 'remoteDisconn' });

  void chime('start_remote_chime', switchId);
  const stopped = await ask({
    ...popup,
    submitTxt: 'Stop',
    showCloseIcon: true,
    data: switchId,
    id: FINDING,
  });
  if (stopped) void chime('stop_remote_chime', switchId);
}
