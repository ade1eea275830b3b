/*
 * Shows a card for each of the resident's rooms with a TV box, provided that the configuration
 * offers the feed. Two effects fill the store meanwhile: one with the feed's texts and the healthy
 * sitting time, the other with the rooms still to be set up, which a card consults when pressed.
 */
import { useEffect } from 'react';

import { roomApi } from '@/core/api/roomApi';
import { loadActivityFeedTexts } from '@/core/community/appTexts';
import type { Id } from '@/core/records/common';
import type { apmtSwitches } from '@/core/records/rooms';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { useMinutes } from '@/core/time/useMinutes';

import { FeedCard } from './FeedCard';

type Place = apmtSwitches['facility_sub_room_switches'][number];

/** The rooms whose feed was never set up. One that can't be read counts as set up: nobody should set it up twice. */
async function findRoomsToSetup(resident_id: Id, places: readonly Place[]) {
  // The rooms are asked all at once. Promise.all keeps the order of `places`, and the filter below
  // relies on it to match answers by index.
  const answers = await Promise.all(
    places.map(({ facility_sub_room }) =>
      roomApi.getActivityFeedPicSettings({ resident_id, facility_sub_room_id: facility_sub_room.id }),
    ),
  );
  return places
    .map(({ facility_sub_room }) => facility_sub_room)
    .filter((_, index) => answers[index]?.ok && answers[index].data.data.length === 0);
}

/** For each room with a TV box, what was going on there lately. */
export function FeedCards({ residentId, refresh }: HomeSectionProps) {
  const offered = useAppSelector(({ user }) => user.appConfig?.activity_feed === true);
  const places = useAppSelector(
    ({ resident, room }) =>
      room.apmtSwitchesMap[residentSelector(resident, residentId)?.room_id ?? '']?.facility_sub_room_switches,
  );
  // The clock and the requests live in Cards, so none of them starts while there is nothing to
  // show.
  return offered && places?.length ? <Cards residentId={residentId} places={places} refresh={refresh} /> : null;
}

function Cards({ residentId, places, refresh }: { residentId: Id; places: readonly Place[]; refresh: number }) {
  // One clock for all cards, so that their strips move on together.
  const now = useMinutes();
  useEffect(() => {
    void loadActivityFeedTexts();
    // Cleared by the clean-up, so a slow answer for a former resident can't overwrite the newer
    // one.
    let wanted = true;
    void roomApi.getHealthySittingMinutes({ resident_id: residentId }).then((answer) => {
      // Minutes become hours: 90 gives 1.5, and a missing value gives 0.
      if (wanted && answer.ok)
        dispatch(activityFeedActions.setSittingHours((answer.data.healthy_sitting_max_mins ?? 0) / 60));
    });
    return () => {
      wanted = false;
    };
  }, [residentId, refresh]);
  useEffect(() => {
    // A flag of its own, since this effect also restarts when `places` changes and the one above
    // doesn't.
    let wanted = true;
    void findRoomsToSetup(residentId, places).then((rooms) => {
      if (wanted) dispatch(activityFeedActions.setRoomsToSetup(rooms));
    });
    return () => {
      wanted = false;
    };
  }, [residentId, places, refresh]);
  return places.map(({ facility_sub_room, switch_ids }) => (
    <FeedCard
      key={facility_sub_room.id}
      residentId={residentId}
      room={facility_sub_room}
      switchId={switch_ids[0] ?? ''}
      now={now}
      refresh={refresh}
    />
  ));
}
