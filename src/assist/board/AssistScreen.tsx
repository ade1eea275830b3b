import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { toggled } from '@/core/forms/lists';
import type { AssistRequest } from '@/core/records/assist';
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
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { Tabs } from '@/ui/widgets/Tabs';

import { takeRequest, tellBriefly, tellDone } from '../shared/actions';
import type { CardProps } from '../shared/DetailListAssistRequestItem';
import { isAssigned, sortOptions } from '../shared/lists.logic';
import { callResident, openAssignment, openChat, openResolution } from '../shared/openRequest';
import { RequestList, type RequestRow } from '../shared/RequestList';
import { boardRows, foldedOn, hasUnread, ownUnassigned } from './board.logic';
import { generateAssistReport } from './report';
import { useBoard } from './useBoard';

const CTX = 'assist_requests';
const MENU = 'assistReqPopUp';
const FAILED = 'The assist requests can’t be loaded.';
const menu = [
  {
    id: 'view_resolved_requests',
    name: 'View Resolved Requests',
    pic_key: 'check_outline',
    iconColor: 'winter_green_1',
  },
  { id: 'generate_report', name: 'Generate Report', pic_key: 'download_line' },
];

/** The staff's board: who in the community needs help, and who takes care of it. */
export function AssistScreen() {
  const { tabs, tiles, load } = useBoard();
  const board = useAppSelector(({ assist }) => assist.board);
  const folded = useAppSelector(({ assist }) => assist.folded);
  const { tab, search } = board;
  const [order, setOrder] = useState<string>();
  const settled = useDebounce(search);
  const { busy, cover } = useBusy();
  const list = useRef<FlashListRef<RequestRow>>(null);
  const userId = useAppSelector(({ user }) => user.profile?.id);
  const filter = useAppSelector(({ assist }) => assist.selectedRequestFilter);
  const config = useAppSelector((state) => filterSelector(state, 'assist_req_sort_config'));

  useBus({
    FILTER_PRESS: (_, { ctx }) => ctx === CTX && navigateTo('ASSIST_REQUESTS_FILTER_SCREEN'),
    SORT_VAL_CHANGE: (chosen, { ctx }) => ctx === CTX && setOrder(String(chosen)),
    List_POPUP_ACTION(chosen, { id }) {
      if (id !== MENU || chosen.type !== 'onSelect') return;
      if (chosen.item?.id === 'view_resolved_requests') navigateTo('RESOLVED_ASSIST_REQUESTS_SCREEN');
      if (chosen.item?.id === 'generate_report') void cover(generateAssistReport());
    },
  });

  const card = useMemo<CardProps>(() => {
    async function assignToSelf({ id, resident_id, origin_room_id }: AssistRequest) {
      const about = { id, resident_id, room_id: origin_room_id };
      const answer = await takeRequest(about, getState().user.profile?.email ?? '');
      if (answer.ok) {
        const body = 'You successfully assigned yourself to this Assist Request.';
        tellDone('assistRequestAssignedToSelf', 'Assigned to Self', body);
      } else tellBriefly(answer);
    }
    return {
      ctx: 'assistRequests',
      onChatPress: (request) => openChat('assist', request),
      onVideoCallPress: (request) => callResident('assist', request),
      onAssignPress: (request) => openAssignment('assist', request, tab),
      onResolvedAssignPress: (request) =>
        isAssigned(request) ? openResolution('assist', request) : void cover(assignToSelf(request)),
    };
  }, [tab, cover]);

  const rows = useMemo(
    () =>
      boardRows({
        tab,
        requests: tabs[tab],
        tiles,
        folded,
        userId,
        order: order ?? 'updated_date',
        search: settled,
        filter,
      }),
    [tab, tabs, tiles, folded, userId, order, settled, filter],
  );
  const own = ownUnassigned(tabs, tiles, userId);
  // New requests show before the whole list has come; the counts wait for it.
  const known = !load.loading && !load.failed;
  const named = (name: string, { length }: readonly AssistRequest[]) => (known ? `${name} (${length})` : name);
  const show = (next: Partial<typeof board>) => void dispatch(assistActions.setBoard(next));
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [board]);
  return (
    <Screen
      dark
      disableSV
      headerTitle="Assist Requests"
      goBack={false}
      showMenuIcon
      menuID={MENU}
      menuTitle="Assist Requests"
      menuItems={menu}
      loading={busy}
      renderFixedComponent={() => (
        <Tabs
          tabs={[
            {
              id: 'me',
              name: named('Mine', tabs.me),
              mark: hasUnread(tabs) ? <Mark says="unread messages" /> : null,
            },
            {
              id: 'unassigned',
              name: named('Unassigned', tabs.unassigned),
              mark: own > 0 ? <Mark says="yours to take" /> : null,
            },
            { id: 'assigned', name: named('Assigned', tabs.assigned) },
          ]}
          active={tab}
          onPress={(next) => show({ tab: next })}
        />
      )}
    >
      <RequestList
        // Else the list would keep a heading in place that the next tab has too.
        key={tab}
        ref={list}
        rows={known || !rows.length ? rows : [...rows, { type: 'text', key: 'load', text: FAILED, load }]}
        card={card}
        onFold={(key) => dispatch(assistActions.setFolded(toggled(folded, foldedOn(tab, key))))}
        header={
          <View style={styles.top}>
            <FilterAndSortV2
              ctx={CTX}
              showSearchBar
              searchVal={search}
              onChange={(text) => show({ search: text })}
              onPress={() => show({ search: '' })}
              showSort
              items={sortOptions(config, tab)}
              id={order}
              placeholder="Last Updated"
              showFilter
              filterActive={filter.assist_tiles.length + filter.assist_requests.length > 0}
            />
            {tab === 'unassigned' && own > 0 ? <OwnUnassigned count={own} /> : null}
          </View>
        }
        empty={<LoadState load={load} failed={FAILED} empty="No assist requests" image="assist" />}
      />
    </Screen>
  );
}

/** A dot on a tab. */
const Mark = ({ says }: { says: string }) => <View role="img" accessibilityLabel={says} style={styles.mark} />;

const OwnUnassigned = ({ count }: { count: number }) => (
  <View style={styles.banner}>
    <MirunImage source={appImages.assist} tintColor={colors.ochre_3} style={styles.sign} />
    <MirunText style={[textStyles.body, styles.words]}>
      <MirunText style={textStyles.strong}>{`${count} unassigned`}</MirunText>
      {count === 1 ? ' request ' : ' requests '}
      in your categories.
    </MirunText>
  </View>
);

const styles = StyleSheet.create({
  top: { gap: 12, paddingBottom: 8 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.sun_6_tint,
    backgroundColor: colors.ochre_9,
  },
  sign: { width: 24, height: 24 },
  mark: {
    position: 'absolute',
    top: 6,
    right: 2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.magenta_5,
  },
  words: { flex: 1 },
});
