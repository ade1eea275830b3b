import { useEffect, useMemo, useState } from 'react';

import { envConfig } from '@/core/config/envConfig';
import type { AssistRequest } from '@/core/records/assist';
import { sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { sortFunc } from '@/core/text/naturalOrder';

import { apartmentOf, type Lists } from '../shared/lists.logic';
import { requestFeed } from '../shared/requestFeed';
import { useRequestFeed } from '../shared/useRequestFeed';
import { useRequestPictures } from '../shared/useRequestPictures';
import type { Scope } from './useScope';

type Section = 'active' | 'resolved';
const none: Lists<Section> = { active: [], resolved: [] };

/** Who has, or had, one of the requests; at the end nobody. */
function assigneesOf({ active, resolved }: Lists<Section>) {
  const { excludedStaffEmailDomain: domain } = envConfig;
  const people = new Map([...resolved, ...active].map(({ assignee }) => [assignee.id, assignee]));
  return [
    ...[...people.values()]
      .filter(({ id, email }) => !sameId(id, '0') && !(domain && email?.includes(domain)))
      .map((assignee) => ({ ...assignee, name: assignee.name ?? '' }))
      .sort((a, b) => sortFunc(a.name, b.name)),
    { id: '0', name: 'Unassigned' },
  ];
}

/** All requests of one resident or apartment, open and resolved ones. */
export function useResidentRequests({ ofResident, id }: Scope) {
  const [lists, setLists] = useState(none);
  const [feed] = useState(() => {
    const about = ofResident ? { resident_id: id } : { room_id: id };
    let now = none;
    const requests = requestFeed<Section>({
      perPage: 10,
      queries: () => ({
        active: { assigned: 'all', closed: false, ...about },
        resolved: { assigned: 'all', closed: true, ...about },
      }),
      placesOf: ({ closed }) => [closed ? 'resolved' : 'active'],
      read: () => now,
      write: (changed) => {
        now = changed;
        setLists(changed);
      },
    });
    return requests;
  });
  const all = useMemo(() => [...lists.active, ...lists.resolved], [lists]);
  const isOurs = (request: Partial<AssistRequest>) =>
    ofResident
      ? sameId(request.resident_id, id)
      : sameId(request.assist_tile_id ? apartmentOf(request as AssistRequest).id : request.room_id, id);
  const load = useRequestFeed(feed, {
    belongs: (request) => isOurs(request) || all.some((one) => sameId(one.id, request.id)),
    ofResidents: true,
  });
  useRequestPictures(all);
  useEffect(() => {
    dispatch(assistActions.setResidentRequestUsers(assigneesOf(lists)));
  }, [lists]);
  return { lists, load };
}
