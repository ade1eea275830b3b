import { useEffect, useMemo } from 'react';

import { envConfig } from '@/core/config/envConfig';
import { useAnswer } from '@/core/http/useAnswer';
import type { AssistRequest } from '@/core/records/assist';
import { sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { sortFunc } from '@/core/text/naturalOrder';

import { isAbout } from '../shared/lists.logic';
import { loadOwnRequests } from '../shared/register';
import { useRequestPictures } from '../shared/useRequestPictures';
import { useRequestsLoad } from '../shared/useRequestsLoad';
import type { Scope } from './useScope';

/** Who has, or had, one of the requests; at the end nobody. */
function assigneesOf(requests: readonly AssistRequest[]) {
  const { excludedStaffEmailDomain: domain } = envConfig;
  const people = new Map(requests.map(({ assignee }) => [assignee.id, assignee]));
  return [
    ...[...people.values()]
      .filter(({ id, email }) => !sameId(id, '0') && !(domain && email?.includes(domain)))
      .map((assignee) => ({ ...assignee, name: assignee.name ?? '' }))
      .sort((a, b) => sortFunc(a.name, b.name)),
    { id: '0', name: 'Unassigned' },
  ];
}

/** All requests of one resident or apartment, open and resolved ones. */
export function useResidentRequests({ ofResident, id = '' }: Scope) {
  const { known, loaded } = useAppSelector(({ assist }) => assist.register);
  const about = useMemo(() => (ofResident ? { resident_id: id } : { room_id: id }), [ofResident, id]);
  const all = useMemo(() => known.flatMap(({ request }) => (isAbout(request, about) ? request : [])), [known, about]);
  useEffect(() => {
    dispatch(assistActions.setResidentRequestUsers(assigneesOf(all)));
  }, [all]);
  // Loaded again with the open ones: a missed event may have been a resolution.
  const resolved = useAnswer(() => loadOwnRequests(about, true), loaded);
  const active = useRequestsLoad(about);
  useRequestPictures(all, active.loading || resolved.loading);
  return {
    lists: { active: all.filter(({ closed }) => !closed), resolved: all.filter(({ closed }) => closed) },
    loads: { active, resolved },
  };
}
