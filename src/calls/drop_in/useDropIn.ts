/*
 * Keeps the state of one drop-in session and links the live view page, the screen and the conflict
 * dialog. Messages from the page enter through hear, which marks the session connected at the
 * first track. Every ending goes through end, which posts hangUp and closes the screen after
 * GOODBYE. The returned page ref must be given to the live view, or nothing posted arrives.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';

import { tell } from '@/core/dialogs/tell';
import type { Id } from '@/core/records/common';
import { openIdSelector, openRecordSelector } from '@/core/residents/openRecord';
import { useRelatives } from '@/core/residents/relatives';
import { getState } from '@/core/store/access';
import { wait } from '@/core/time/wait';
import type { LiveViewHandle } from '@/tv_control/shared/live_view/LiveViewPage';
import type { webRtcPageMessage } from '@/tv_control/shared/live_view/messages.logic';
import { sessionRecords } from '@/tv_control/shared/live_view/sessionRecords';

import { dropIn } from '../shared/dropIn';
import { conflictOf, type sessionLimitInfo } from './conflict.logic';

/** The page says goodbye to the TV in this time. */
const GOODBYE = 2000;

/** Counts the session, from its beginning to the moment when the screen closes. */
function useCounted() {
  useEffect(() => {
    // The resident is looked up once, so both posts concern the same one even if another has been
    // opened meanwhile.
    const post = sessionRecords('drop_in', 'resident', openRecordSelector(getState())?.id);
    post('started', 'webRTC');
    return () => post('ended', 'webRTC');
  }, []);
}

const roomNameOf = (ccId: Id) => {
  const state = getState();
  const places = state.room.apmtSwitchesMap[openRecordSelector(state)?.room_id ?? '']?.facility_sub_room_switches;
  // A place is matched by the first of its switches only; without a match the name is empty.
  return places?.find(({ switch_ids }) => switch_ids[0] === ccId)?.facility_sub_room.name ?? '';
};

export function useDropIn(ccId: Id) {
  const navigation = useNavigation();
  const page = useRef<LiveViewHandle>(null);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [connectionStatus, setStatus] = useState<'connecting' | 'connected' | 'disconnecting'>('connecting');
  const [pageLoading, setPageLoading] = useState(false);
  const relatives = useRelatives(openIdSelector(getState())) ?? [];
  const [conflict, setConflict] = useState<sessionLimitInfo>();
  useCounted();
  // If the screen goes away before the time is up, no second closing follows.
  useEffect(() => () => clearTimeout(leaving.current), []);

  /** However often it is asked for, the screen closes once. */
  const end = useCallback(() => {
    setStatus('disconnecting');
    page.current?.post({ type: 'hangUp' });
    // Whatever has opened above it stays.
    leaving.current ??= setTimeout(
      () => navigation.dispatch({ ...StackActions.pop(), target: navigation.getState()?.key }),
      GOODBYE,
    );
  }, [navigation]);

  // Whoever ends the session from outside gets a wait as long as the goodbye, and can hold back
  // until it is over.
  useEffect(() => dropIn.begin(() => (end(), wait(GOODBYE))), [end]);

  const hear = (message: webRtcPageMessage) => {
    if (message.type === 'track_added') setStatus('connected');
    if (message.type === 'is_loading') setPageLoading(message.payload === true);
    if (message.type === 'unmount') {
      if (message.payload?.reason === 'network_lost') {
        tell('Drop In Session Ended', 'Your Drop-In session ended because the connection was lost.');
      }
      end();
    }
    // Looked at for every message, even after end; undefined leaves a conflict that is already
    // shown.
    const found = conflictOf(message, relatives, roomNameOf(ccId));
    if (found) setConflict(found);
  };

  return {
    page,
    connectionStatus,
    pageLoading,
    conflict,
    end,
    hear,
    pageLoaded: () => setPageLoading(false),
    takeOver() {
      // The senderId of a busy message comes back here by way of conflictOf: busy from sender 7
      // leads to a retry that names 7.
      page.current?.post({ type: 'retry', activeSenderId: conflict?.activeId });
      setConflict(undefined);
    },
    giveUp() {
      setConflict(undefined);
      end();
    },
  };
}
