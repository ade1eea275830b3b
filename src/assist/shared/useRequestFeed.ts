import { useEffect, useRef, useState } from 'react';

import type { BusMap } from '@/core/bus/busMap';
import { useBus } from '@/core/bus/useBus';
import type { Load } from '@/core/http/useAnswer';
import type { AssistRequest } from '@/core/records/assist';
import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';

import type { RequestFeed } from './requestFeed';

interface Options {
  /** Whether a change is about these lists; it may come with the ids of its request alone. */
  belongs?: (request: Pick<AssistRequest, 'id' | 'resident_id' | 'room_id'> & Partial<AssistRequest>) => boolean;
  /** Only what residents write counts as unread. */
  ofResidents?: boolean;
}

/** Loads the lists of a feed and keeps them current while the screen is there, also after missed events. */
export function useRequestFeed(
  feed: Pick<RequestFeed, 'change' | 'count' | 'load' | 'open'>,
  { belongs, ofResidents }: Options = {},
): Load {
  const [state, setState] = useState({ loading: true, failed: false });
  useEffect(() => feed.open(setState), [feed]);
  const missedEvents = useAppSelector(({ user }) => user.syncApp > 0);
  useEffect(() => {
    if (missedEvents) void feed.load();
  }, [feed, missedEvents]);

  // A phone that wakes doesn't know yet whether its connection died in its sleep.
  const away = useAppSelector(({ user }) => user.appVisibilityState !== 'active');
  const wasAway = useRef(false);
  useEffect(() => {
    if (wasAway.current && !away) void feed.load();
    wasAway.current = away;
  }, [feed, away]);

  const apply = (about: { id?: Id } | undefined, raised?: AssistRequest) => {
    if (about?.id && (!belongs || belongs(about as AssistRequest))) feed.change(about.id, raised);
  };
  const change = (payload: BusMap['ASSIST_REQUEST_ASSIGNED']) => apply(payload.assist_request ?? payload);
  useBus({
    NEW_ASSIST_REQUEST: ({ assist_request }) => apply(assist_request, assist_request),
    ASSIST_REQUEST_ASSIGNED: change,
    ASSIST_REQUEST_UNASSIGNED: change,
    ASSIST_REQUEST_STATUS_UPDATED: change,
    ASSIST_REQUEST_RESOLVED_V2: change,
    RESIDENT_APMT_CHANGE: () => void feed.load(),
    RECEIVE_NEW_CHAT_MESSAGE({ message, chat_room_creator_type, chat_contact_type }) {
      if (chat_room_creator_type !== 'AssistRequestChat' || (ofResidents && chat_contact_type !== 'Resident')) return;
      feed.count(message?.chat_room_id, ({ unread_messages = 0 }) => ({ unread_messages: unread_messages + 1 }));
    },
    READ_CHAT_MESSAGE: ({ chat_room_id }) => feed.count(chat_room_id, () => ({ unread_messages: 0 })),
    CALLBACK_REQUEST_RESOLVED: ({ chat_room_id }) =>
      feed.count(chat_room_id, () => ({ unresolved_callback_requests: 0 })),
  });

  const reload = () => {
    setState({ loading: true, failed: false });
    return feed.load();
  };
  return { ...state, reload };
}
