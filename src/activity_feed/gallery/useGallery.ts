import { useEffect, useRef, useState } from 'react';

import { type Place, roomApi } from '@/core/api/roomApi';
import { log } from '@/core/logging/log';
import type { FeedMediaEntry } from '@/core/records/activityFeed';
import { type Id, sameId } from '@/core/records/common';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';

import { mediaEntry } from '../shared/pictures/media.logic';
import type { FeedRoom } from '../useFeedRoom';
import { joinPage } from './gallery.logic';

const PAGE = 30;

async function fetchPage(place: Place, last_id: Id, newer: boolean) {
  const answer = await roomApi.getActivityFeedMedia({ ...place, last_id, reverse: newer, per_page: PAGE });
  if (answer.ok) return answer.data.data.map(mediaEntry);
  log.error('error loading activity feed media.');
  return undefined;
}

/** The photos of a room around the one that was pressed; more of them come as one nears an end. */
export function useGallery({ residentId, roomId }: FeedRoom) {
  const [list, setList] = useState<readonly FeedMediaEntry[]>(() => getState().activityFeed.gallery);
  const [currentId, setCurrentId] = useState<Id | undefined>(list[0]?.id);
  const [loading, setLoading] = useState(list.length > 0);
  /** Directions in which there is nothing more, or from where they were asked for. */
  const asked = useRef<{ newer?: Id | 'end'; older?: Id | 'end' }>({});

  const loadPage = async (last_id: Id, newer: boolean) => {
    const way = newer ? 'newer' : 'older';
    if (asked.current[way] === 'end' || asked.current[way] === last_id) return;
    asked.current[way] = last_id;
    const page = await fetchPage({ resident_id: residentId, facility_sub_room_id: roomId }, last_id, newer);
    if (!page) delete asked.current[way];
    else if (page.length) setList((known) => joinPage(known, page, newer));
    else asked.current[way] = 'end';
  };

  const first = useRef(loadPage);
  useEffect(() => {
    const anchor = getState().activityFeed.gallery[0]?.id;
    if (anchor === undefined) return;
    void Promise.all([true, false].map((newer) => first.current(anchor, newer))).then(() => setLoading(false));
  }, []);

  const patch = (id: Id, fields: Partial<FeedMediaEntry>) =>
    setList((known) => known.map((entry) => (sameId(entry.id, id) ? { ...entry, ...fields } : entry)));

  // The report was about the photo in sight.
  const reported = useAppSelector(({ activityFeed }) => activityFeed.refetchData);
  const [before, setBefore] = useState(reported);
  if (reported !== before) {
    setBefore(reported);
    if (reported && currentId !== undefined) patch(currentId, { feedback_added: true });
  }

  const index = list.findIndex(({ id }) => sameId(id, currentId));
  const step = (by: 1 | -1) => {
    const next = list[index + by];
    if (!next) return;
    setCurrentId(next.id);
    if (index + by === 0) void loadPage(next.id, false);
    if (index + by === list.length - 1) void loadPage(next.id, true);
  };
  return { list, index, current: list[index], loading, step, patch };
}
