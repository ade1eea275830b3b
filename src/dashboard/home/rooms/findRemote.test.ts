import { appStore } from '@/core/store/appStore';
import { roomActions } from '@/core/store/room';
import { type Fault, localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { findRemote } from './findRemote';

const standin = localService();
const { dispatch, getState } = appStore;

const said = () => {
  const { popupAlert, waitingPopups } = getState().user;
  return [popupAlert, ...waitingPopups].map((popup) => popup?.heading);
};

test('a remote that may be chiming can be stopped; where it was refused nothing is to be stopped', async () => {
  await signIn('family@example.com');
  dispatch(roomActions.setSwitchOnlineMap({ 501: true }));
  dispatch(roomActions.setSwitchStateDocs({ 501: { remote_control_details: { rcu_conn_state: 5 } } }));
  const afterFault = async (fault: Partial<Fault>, last: string) => {
    await standin.control.fail({ path: '/elder_care/resident_relative/send_message', times: 1, ...fault });
    void findRemote('501', undefined);
    await until(() => said().includes(last));
    return said();
  };
  expect(await afterFault({ status: 422 }, 'Error!!!')).toEqual(['Error!!!']);
  expect(await afterFault({ lost: true }, 'No Answer Came')).toContain('The remote is chiming');
});
