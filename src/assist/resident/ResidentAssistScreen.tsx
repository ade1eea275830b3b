import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { briefly, tell } from '@/core/dialogs/tell';
import { toggled } from '@/core/forms/lists';
import type { AssistRequest } from '@/core/records/assist';
import { sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { filterSelector } from '@/core/store/user';
import { useDebounce } from '@/core/time/useDebounce';
import { FilterAndSortV2 } from '@/ui/filters/FilterAndSortV2';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { takeRequest, tellBriefly } from '../shared/actions';
import type { CardProps } from '../shared/DetailListAssistRequestItem';
import { isAssigned, matches, passesTiles, sorted, sortOptions } from '../shared/lists.logic';
import { callResident, openAssignment, openChat, openResolution } from '../shared/openRequest';
import { RequestList, type RequestRow } from '../shared/RequestList';
import { useResidentRequests } from './useResidentRequests';
import { type Scope, useScope } from './useScope';

const CTX = 'resident-assist_requests';
const sections = [
  { key: 'active', title: 'Active Requests', none: 'No Active Assist Requests' },
  { key: 'resolved', title: 'Resolved Requests', none: 'No Resolved Assist Requests' },
] as const;

/** What a resident, or whoever lives in an apartment, has asked for. */
export function ResidentAssistScreen() {
  const scope = useScope();
  return scope.id ? <Requests key={`${scope.ofResident} ${scope.id}`} scope={scope} /> : <MirunLoadingView />;
}

const createRequest = () => navigateTo('RESIDENT_CREATE_ASSIST_TILES');
const asTheyCome = () => 0;
const FAILED = 'The assist requests can’t be loaded.';

function Requests({ scope }: { scope: Scope }) {
  const { lists, loads } = useResidentRequests(scope);
  const [order, setOrder] = useState<string>();
  const [search, setSearch] = useState('');
  const settled = useDebounce(search);
  const [folded, setFolded] = useState<string[]>([]);
  const { busy, cover } = useBusy();
  const filter = useAppSelector(({ assist }) => assist.selectedResidentRequestFilter);
  const config = useAppSelector((state) => filterSelector(state, 'assist_req_sort_config'));
  const size = useSizeClass();
  const narrow = size === 'xs' || size === 'sm';
  useEffect(() => () => void dispatch(assistActions.resetSelectedResidentRequestFilter()), []);
  useBus({
    FILTER_PRESS: (_, { ctx }) => ctx === CTX && navigateTo('RESIDENT_ASSIST_REQUESTS_FILTER_SCREEN'),
    SORT_VAL_CHANGE: (chosen, { ctx }) => ctx === CTX && setOrder(String(chosen)),
  });

  const card = useMemo<CardProps>(() => {
    async function assignToSelf({ id, resident_id, origin_room_id }: AssistRequest) {
      const about = { id, resident_id, room_id: origin_room_id };
      const answer = await cover(takeRequest(about, getState().user.profile?.email ?? ''));
      if (!answer.ok) tellBriefly(answer);
      else {
        const body = 'You successfully assigned yourself to this Assist Request.';
        tell('Assist Request Assign', body, { type: 'success', ...briefly });
      }
    }
    return {
      ctx: 'residentAssistRequests',
      category: 'resident',
      onChatPress: (request) => openChat('res-assist', request),
      onViewHistoryPress: (request) => openChat('res-assist', request),
      onVideoCallPress: (request) => callResident('res-assist', request),
      onAssignPress: (request) =>
        openAssignment('res-assist', request, isAssigned(request) ? 'assigned' : 'unassigned'),
      onResolvedAssignPress: (request) =>
        isAssigned(request) ? openResolution('res-assist', request) : void assignToSelf(request),
    };
  }, [cover]);
  const resolvedCard = useMemo<CardProps>(() => ({ ...card, ctx: 'resolvedAssistRequests' }), [card]);

  const passes = (request: AssistRequest) =>
    (!filter.assigneeIds.length || filter.assigneeIds.some((id) => sameId(id, request.assignee.id))) &&
    passesTiles(request, filter.assistTiles, filter.assistResponses);
  const rows = sections.flatMap<RequestRow>(({ key, title, none }) => {
    const passing = lists[key].filter(passes);
    const load = loads[key];
    // New requests show before the whole list has come; until then no section is counted or called empty.
    const known = !load.loading && !load.failed;
    const heading = {
      type: 'heading' as const,
      key,
      title: known ? `${title} (${passing.length})` : title,
      folded: folded.includes(key),
    };
    if (heading.folded) return [heading];
    const shown = sorted(passing, order ?? 'updated_date', asTheyCome).filter((request) =>
      matches(request, settled, ['message', 'assist_tile_response_name', 'assist_tile_name']),
    );
    if (known && !shown.length) return [heading, { type: 'text', key: `none ${key}`, text: none }];
    const resolved = key === 'resolved';
    return [
      heading,
      ...shown.map((request) => ({ type: 'request' as const, key: request.id, request, resolved })),
      ...(known ? [] : [{ type: 'text' as const, key: `load ${key}`, text: FAILED, load }]),
    ];
  });
  const fold = (key: string) => setFolded((before) => toggled(before, key));

  return (
    <Screen dark disableSV headerTitle={scope.title} loading={busy}>
      <RequestList
        rows={rows}
        card={card}
        resolvedCard={resolvedCard}
        onFold={fold}
        roomBelow={narrow && scope.ofResident}
        header={
          <View style={styles.top}>
            <View style={styles.title}>
              <MirunText role="heading" style={textStyles.section}>
                Assist Requests
              </MirunText>
              {scope.ofResident && !narrow ? (
                <MirunButton title="Create Request" imgName={appImages.add_circle} onPress={createRequest} />
              ) : null}
            </View>
            <FilterAndSortV2
              ctx={CTX}
              showSearchBar
              searchVal={search}
              onChange={setSearch}
              onPress={() => setSearch('')}
              showSort
              items={sortOptions(config, 'resident')}
              id={order}
              placeholder="Last Updated"
              showFilter
              filterActive={filter.assignees.length + filter.assistResponses.length + filter.assistTiles.length > 0}
            />
          </View>
        }
      />
      {scope.ofResident && narrow ? (
        <MirunButton
          title="Create Request"
          imgName={appImages.add_circle}
          onPress={createRequest}
          style={styles.floating}
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { gap: 12, paddingBottom: 8 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  floating: { position: 'absolute', right: 16, bottom: 16, alignSelf: 'auto' },
});
