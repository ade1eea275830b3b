import axios from 'axios';
import type { Letter } from '../service';
import type {
  BoxOrder,
  CallOrder,
  CheckInOrder,
  EmitOrder,
  Fault,
  LiveViewOrder,
  LoggedRequest,
  LostNetwork,
  PushOrder,
  SayOrder,
  SocketInfo,
} from './orders';
import type { ScenarioName } from '../world/scenarios';

/** Plays the other side from a test or a script: the TV, the community, the mailbox, a bad network. */
export const standinControl = (url: string) => {
  const order = async <T = void>(name: string, body: object = {}): Promise<T> =>
    (await axios.post<T>(`${url}/standin/${name}`, body)).data;
  const read = async <T>(name: string): Promise<T> => (await axios.get<T>(`${url}/standin/${name}`)).data;
  return {
    /** Sends any event to an account, to a community's staff, or to a socket room. */
    emit: (event: EmitOrder) => order('emit', event),
    /** Changes a TV box and sends the events that such a change causes. */
    box: (box: BoxOrder) => order('box', box),
    /** The resident writes, or asks to be called back. */
    say: (message: SayOrder) => order<{ chat_message_id: string }>('say', message),
    /** The resident calls from the TV. */
    call: (call: CallOrder) => order<{ chat_message_id: string }>('call', call),
    /** The TV answers, declines or ends a call. */
    callStatus: (status: { chat_message_id: string; status: string; reason?: string }) => order('callStatus', status),
    /** The TV or the app has no network for some seconds of a call. */
    loseNetwork: (lost: LostNetwork) => order('loseNetwork', lost),
    /** The TV says something to those on the call, such as CAMERA_ACK. */
    inCall: (event: { chat_message_id: string; type: string; payload?: Record<string, unknown> }) =>
      order('inCall', event),
    /** Has the page of a live view say something to the app, such as that another session took the TV. */
    liveView: (event: LiveViewOrder) => order('liveView', event),
    /** Opens a resident's wellness check, or has the resident answer it. */
    wellnessCheck: (check: { resident: string; open: boolean }) => order('wellnessCheck', check),
    /** Starts today's Daily Check-In of a resident, or says how it went on. */
    checkIn: (run: CheckInOrder) => order('checkIn', run),
    /** Makes requests fail, answer late or never, until they are cleared or have happened `times` times. */
    fail: (fault: Fault) => order('fail', fault),
    clearFaults: () => order('clearFaults'),
    /** Delivers a push notice to the web app of an account. */
    push: (notice: PushOrder) => order('push', notice),
    /** Has the app invite a relative to try something ("reminder", "its_been_a_while" …), from their next start on. */
    nudge: (invitation: { user: string; name: string }) => order('nudge', invitation),
    /** Closes the sockets of an account, or all. */
    closeSockets: (whose: { user?: string } = {}) => order('closeSockets', whose),
    reset: (scenario?: ScenarioName) => order('reset', { scenario }),
    sockets: () => read<SocketInfo[]>('sockets'),
    mailbox: () => read<Letter[]>('mailbox'),
    /** The latest requests of the app, oldest first, without secrets. */
    requests: () => read<LoggedRequest[]>('requests'),
  };
};
