import { useSyncExternalStore } from 'react';

import { isOnCall, runtime } from '@/core/config/runtime';
import { soundPlayer } from '@/core/media/soundPlayer';
import type { IncomingCall, videoSessionRequest } from '@/core/records/calls';
import type { Id } from '@/core/records/common';
import type { Relative, UsageMode } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { keepTimers } from '@/platform/keepAwake';
import type { FarStream, SessionKey } from '@/platform/videoSession.types';

/** A call by its chat message's id, which names it everywhere. */
interface Named {
  id: Id;
}

/** Where the servers keep it: the user may turn to another community meanwhile. */
export interface CallRecord extends Named {
  community?: Id;
  chatRoomId?: Id;
}

export interface RingingCall extends Named {
  notice: IncomingCall;
  /** Under this name the phone's own call screen shows it. */
  uuid?: string;
  /** A moment after the ringtone began. */
  shown: boolean;
  /** The user has accepted; the call's state is being read. */
  answering: boolean;
  /** The answer didn't get through; the user may try again. */
  failed: boolean;
}

/** What it takes to open a call's screen. */
export interface NewCall extends CallRecord {
  incoming: boolean;
  residentId?: Id;
  session: SessionKey;
  name?: string;
  picture?: string | null;
  usage_mode?: UsageMode;
  /** The TV box called; "all" for all rooms. */
  switchId: Id;
  box_build_version?: string;
  /** Of the user's own call: with what it was asked for. */
  request?: videoSessionRequest;
}

export interface Call extends NewCall {
  published: boolean;
  /** What the other side sends. */
  streams: readonly FarStream[];
  /** The TV's own camera; unknown until its stream says so. */
  cameraOn?: boolean;
  connected: boolean;
  connecting: boolean;
  ongoing: boolean;
  callingTxt: string;
  /** Seconds until an AutoConnect call connects; -1: not known yet. */
  connectingIn: number;
  poorSubNetw: boolean;
  /** The resident's contacts: one of them may take the TV. */
  relatives: readonly Relative[];
  /** The TV is being told of the call. */
  telling?: Promise<unknown>;
}

/** A live broadcast of the user. */
export interface Broadcast extends CallRecord {
  session: SessionKey;
  /** With what the session was asked for. */
  request: videoSessionRequest;
  poorSubNetw: boolean;
}

/** Whom the user wants to call. */
export interface CallWish extends Named {
  residentId: Id;
  /** An AutoConnect call connects without an answer. */
  callType: 'normal' | 'autoConnect';
  /** The call answers an assist request: the one selected by staff, or on the resident's own screen. */
  ctx?: 'assist' | 'res-assist';
}

/** An apartment or community space that the user wants to call, whoever answers there. */
export interface RoomCallWish extends Named {
  roomId: Id;
}

interface EndedCall extends Named {
  /** It was completed: the user is asked how it was. */
  completed: boolean;
  switchId: Id;
}

interface Calls {
  /** The user is choosing how to call. A call that comes in now takes its place. */
  preparing: CallWish | RoomCallWish;
  ringing: RingingCall;
  /** The servers are being asked for the call. */
  starting: CallWish | RoomCallWish;
  calling: Call;
  broadcasting: Broadcast;
}
type Phase = keyof Calls;
type Taken = { [P in Phase]: { phase: P; call: Calls[P] } }[Phase];
type Desk = Taken | { phase: 'idle'; ended?: EndedCall };

let desk: Desk = { phase: 'idle' };
const listeners = new Set<() => void>();
/** What goes on for the current call, each with how to stop it: timers, a tone, its socket room. */
const running = new Map<string, () => void>();

function set(next: Desk) {
  desk = next;
  runtime.oncall = ['starting', 'calling', 'broadcasting'].includes(desk.phase) ? 1 : '0';
  if (getState().user.onCall !== isOnCall()) dispatch(userActions.setOnCall(isOnCall()));
  for (const listener of listeners) listener();
}

function stopAll() {
  const stops = [...running.values()].reverse();
  running.clear();
  for (const stop of stops) stop();
}

const tones = {
  incoming: [soundPlayer.playRinging, soundPlayer.stopRinging],
  outgoing: [soundPlayer.playOutgoing, soundPlayer.stopOutgoing],
} as const;

/**
 * The one call of this phone: it rings, is started, is on, or is a broadcast. Every change names its call and does
 * nothing for another one; with a call ends all that goes on for it. Works before anything is drawn.
 */
export const callDesk = {
  state: () => desk,
  isBusy: () => desk.phase !== 'idle' && desk.phase !== 'preparing',

  /** The call in this phase, if the desk deals with it. */
  find<P extends Phase>(phase: P, id?: Id): Calls[P] | undefined {
    return desk.phase === phase && (id === undefined || desk.call.id === id) ? (desk.call as Calls[P]) : undefined;
  },
  has: (id: Id) => desk.phase !== 'idle' && desk.call.id === id,
  whenFree: () =>
    new Promise<void>((resolve) => {
      const check = () => {
        if (callDesk.isBusy()) return;
        listeners.delete(check);
        resolve();
      };
      listeners.add(check);
      check();
    }),

  /** Whatever went on for the former call has ended with it. */
  take(next: Taken) {
    stopAll();
    set(next);
    if (callDesk.isBusy()) callDesk.keep(next.call.id, 'timers', keepTimers);
  },
  change(id: Id, fields: Partial<RingingCall> | Partial<Call> | Partial<Broadcast>) {
    if (callDesk.has(id)) set({ ...desk, call: { ...(desk as Taken).call, ...fields } } as Taken);
  },
  leave(id: Id, ended?: EndedCall) {
    if (!callDesk.has(id)) return;
    stopAll();
    set({ phase: 'idle', ended });
  },

  /** Begins something for a call; it replaces what goes on under the same name. */
  keep(id: Id, name: string, start: () => () => void) {
    if (!callDesk.has(id)) return;
    callDesk.stop(id, name);
    running.set(name, start());
  },
  stop(id: Id, ...names: string[]) {
    if (!callDesk.has(id)) return;
    for (const name of names) {
      const stop = running.get(name);
      running.delete(name);
      stop?.();
    }
  },
  after: (id: Id, name: string, milliseconds: number, work: () => void) =>
    callDesk.keep(id, name, () => {
      const timer = setTimeout(() => {
        running.delete(name);
        work();
      }, milliseconds);
      return () => clearTimeout(timer);
    }),
  every: (id: Id, name: string, milliseconds: number, work: () => void) =>
    callDesk.keep(id, name, () => {
      const timer = setInterval(work, milliseconds);
      return () => clearInterval(timer);
    }),
  play: (id: Id, tone: keyof typeof tones) =>
    callDesk.keep(id, 'tone', () => {
      const [play, stop] = tones[tone];
      play();
      return stop;
    }),
};

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Draws again when the desk has changed. */
export const useCallDesk = () => useSyncExternalStore(subscribe, callDesk.state);
