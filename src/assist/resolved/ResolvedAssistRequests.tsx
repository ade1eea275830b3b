import { useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { useBus } from '@/core/bus/useBus';
import { rememberAsker } from '@/core/community/asker';
import { tellError } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerAbout } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { AssistRequest } from '@/core/records/assist';
import { staffToPick } from '@/core/records/staffToPick';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { assist, assistActions } from '@/core/store/assist';
import { filterSelector } from '@/core/store/user';
import { sortFunc } from '@/core/text/naturalOrder';
import { useDebounce } from '@/core/time/useDebounce';
import { FilterAndSortV2 } from '@/ui/filters/FilterAndSortV2';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

import type { CardProps } from '../shared/DetailListAssistRequestItem';
import { matches, sortOptions } from '../shared/lists.logic';
import { openChat } from '../shared/openRequest';
import { LOAD_FAILURE, readRequests } from '../shared/readRequests';
import { RequestList } from '../shared/RequestList';
import { useRequestPictures } from '../shared/useRequestPictures';
import { filterQuery } from './resolved.logic';

const CTX = 'resolved-assist-requests';
const card: CardProps = {
  ctx: 'resolvedAssistRequests',
  onViewHistoryPress: (request) => openChat('assist', request),
};
const none: AssistRequest[] = [];

type Wanted = ReturnType<typeof filterQuery> & { sort_by: string };

async function loadAssistResolvedRequests(
  wanted: Wanted,
  stillWanted: () => boolean,
): Promise<ServerResponse<AssistRequest[]>> {
  const query = { assigned: 'all', with_chat_rooms: true, closed: true, ...wanted } as const;
  const { items, failed } = await readRequests(query, 30, stillWanted);
  if (failed) tellError(LOAD_FAILURE);
  return failed && !items.length ? { ok: false, reason: 'unanswered', data: {} } : { ok: true, data: items };
}

/** The accounts that the filter offers. */
async function loadFacilityAdmins() {
  const stillWanted = rememberAsker();
  const answer = await dashboardApi.facilityAllAdmins(getState().user.selectedCommunityId);
  if (!answer.ok) log.error('facilityAllAdmins Failure');
  else if (stillWanted()) {
    const admins = staffToPick(answer.data.admins).map(({ user_detail: { email = '', first_name, last_name } }) => ({
      id: email,
      name: [first_name, last_name].filter(Boolean).join(' '),
    }));
    dispatch(assistActions.setAdmins(admins.sort((a, b) => sortFunc(a.name, b.name))));
  }
}

/** A list that was replaced stops asking for pages. */
function useResolved(wanted: Wanted) {
  const key = JSON.stringify(wanted);
  const newest = useRef('');
  useEffect(() => {
    newest.current = key;
    return () => {
      newest.current = '';
    };
  }, [key]);
  return useAnswerAbout(key, () => {
    const sameCommunity = rememberAsker();
    return loadAssistResolvedRequests(wanted, () => newest.current === key && sameCommunity());
  });
}

/** What residents have asked for, and who took care of it. */
export function ResolvedAssistRequests() {
  const [order, setOrder] = useState<string>();
  const [search, setSearch] = useState('');
  const settled = useDebounce(search);
  const filter = useAppSelector((state) => state.assist.selectedResolvedRequestFilter);
  const config = useAppSelector((state) => filterSelector(state, 'assist_req_sort_config'));
  const { data: requests = none, ...load } = useResolved({
    ...filterQuery(filter),
    sort_by: order ?? 'resolved_date',
  });
  useRequestPictures(requests, load.loading);
  useEffect(() => {
    void loadFacilityAdmins();
    return () =>
      void dispatch(assistActions.setSelectedResolvedRequestFilter(assist.initial.selectedResolvedRequestFilter));
  }, []);
  useBus({
    FILTER_PRESS: (_, { ctx }) => ctx === CTX && navigateTo('RESOLVED_ASSIST_REQUESTS_FILTER_SCREEN'),
    SORT_VAL_CHANGE: (chosen, { ctx }) => ctx === CTX && setOrder(String(chosen)),
  });
  const rows = useMemo(
    () =>
      requests
        .filter((request) =>
          matches(request, settled, ['resident_name', 'assist_tile_response_name', 'assist_tile_name']),
        )
        .map((request) => ({ type: 'request' as const, key: request.id, request })),
    [requests, settled],
  );
  return (
    <Screen dark disableSV headerTitle="Recently Resolved">
      <RequestList
        rows={rows}
        card={card}
        header={
          <View style={{ paddingBottom: 12 }}>
            <FilterAndSortV2
              ctx={CTX}
              showSearchBar
              searchVal={search}
              onChange={setSearch}
              onPress={() => setSearch('')}
              showSort
              items={sortOptions(config, 'resolved')}
              id={order}
              placeholder="Resolved Date"
              showFilter
              filterActive={Object.values(filter).some((picks) => picks.length > 0)}
            />
          </View>
        }
        empty={
          <LoadState
            load={load}
            failed="The resolved requests can’t be loaded."
            empty="No Resolved Assist Requests"
            image="assist"
          />
        }
      />
    </Screen>
  );
}
