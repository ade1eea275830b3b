/*
 * Turns the store's residents and rooms into the cards of the community dashboard and narrows them
 * by filters and search text. The effects only start loads and drop their results; what is shown
 * is read from the store through selectors. Cards are built first, then filtered with the server's
 * answer about groups and assist tiles, so each step is memoized on what the one before it yields.
 * One veil, `cover`, is shared by the rooms, the groups and the filter search.
 */
import { useEffect, useMemo, useState } from 'react';

import { isCommunityAdmin, isUserAnAdmin } from '@/core/access/roles';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { apmtIdMapSelector, apmtWarningSelector } from '@/core/store/room';
import { loadGroups } from '@/groups_events/shared/loadGroups';

import { buildCards, hasNoApartment, sortCards } from '../shared/cards.logic';
import { fetchResRooms, loadAssistTiles, loadWellnessChecks } from '../shared/loadDashboard';
import { useResidentsLoad } from '../shared/loads';
import { countFilters, filterCards } from './filterCards.logic';
import { useAppliedFilters } from './useAppliedFilters';
import { useCover } from './useCover';

/**
 * Stands for a successful answer with nothing in it, so that users who load no groups don't end up
 * with a failed load.
 */
const noGroups = { ok: true as const, data: {} };

export function useResidentDB() {
  const dispatch = useAppDispatch();
  const role = useAppSelector(({ user }) => user.profile?.role);
  const staff = isUserAnAdmin(role);
  const { loading, cover } = useCover();

  const community = useAppSelector(({ user }) => user.selectedCommunityId);
  // Holds the community's id itself for staff, not just true, so a switch to another community
  // changes the value and the loads that depend on it run again.
  const wanted = staff && community;
  useEffect(() => {
    if (!wanted) return;
    // Only the rooms lie under the veil; the assist tiles come in beside them without holding up
    // the page.
    void cover(fetchResRooms());
    void loadAssistTiles();
  }, [wanted, cover]);
  // The filters show the names of groups.
  useAnswer(
    async (again) => {
      if (!wanted || !isCommunityAdmin(role)) return noGroups;
      // A repeated load goes without the veil, so the list stays usable meanwhile.
      return again ? loadGroups() : cover(loadGroups());
    },
    wanted,
    role,
  );
  // Before the community's package is known, nothing is asked that belongs to a part of it.
  const modules = useAppSelector(({ user }) => user.moduleConfig);
  // `community` isn't read inside, but it must stay a dependency: otherwise a switch between two
  // communities would not ask for the new one's checks.
  useEffect(() => {
    if (staff && modules) void loadWellnessChecks();
  }, [staff, modules, community]);
  const residentsLoad = useResidentsLoad();
  // A failed load counts as unknown too, which leaves the cards empty and hands the residents'
  // load to the caller.
  const known = !residentsLoad.loading && !residentsLoad.failed;

  const residents = useAppSelector(({ resident }) => resident.residents);
  const rooms = useAppSelector(({ room }) => room.apmts);
  const roomsById = useAppSelector(({ room }) => apmtIdMapSelector(room));
  const cards = useMemo(
    // Without the residents every apartment would look empty.
    () => (known ? sortCards(buildCards(residents, rooms, roomsById, staff), roomsById) : []),
    [known, residents, rooms, roomsById, staff],
  );
  // Depends on `cards` as well, so the signal is given again after each rebuild of the list, not
  // just once on mounting.
  useEffect(() => {
    dispatch(navigationActions.setReadyForNudge(true));
  }, [dispatch, cards]);

  const [search, setSearch] = useState('');
  const { selected, applied, load: filterLoad, askAgain } = useAppliedFilters(cover);
  const filters = applied?.filters ?? selected;
  const wellnessCheckStatus = useAppSelector(({ resident }) => resident.wellnessCheckStatus);
  // Only a filter that asks about them follows the boxes and counters.
  const boxes = useAppSelector(({ room }) =>
    filters.systemIssues?.length || filters.locationStatus?.length ? room : undefined,
  );
  const chats = useAppSelector(({ chatRoom }) => (filters.status?.length ? chatRoom : undefined));
  // With a group or tile chosen and no answer yet, `applied` is undefined and the list stays
  // empty; `load` below then reports the filter's request instead of the residents'.
  const shown = useMemo(
    () =>
      applied
        ? filterCards(
            cards,
            applied.filters,
            {
              ...applied,
              roomsById,
              wellnessCheckStatus,
              residentChatRooms: chats?.residentChatRooms ?? {},
              roomChatRooms: chats?.roomChatRooms ?? {},
              apmtSwitchesMap: boxes?.apmtSwitchesMap ?? {},
              switchStateDocs: boxes?.switchStateDocs ?? {},
              // Without a filter on system issues or location, `boxes` is undefined and so is
              // every warning.
              warningOf: (id) => boxes && apmtWarningSelector(boxes, id, []),
            },
            search,
          )
        : [],
    [cards, applied, roomsById, wellnessCheckStatus, chats, boxes, search],
  );

  // Who is in a group or has an open request was settled by the server's answer, not by the store,
  // so these events have to ask for it anew.
  useBus({
    GROUP_UPDATED: askAgain,
    UNASSISTED_TILE_UPDATED: askAgain,
    NEW_ASSIST_REQUEST: askAgain,
    ASSIST_REQUEST_RESOLVED_V2: askAgain,
  });

  // The veil is reported only once the residents are known; before that `load` speaks for the
  // page. `filterCount` counts the selected filters, so it may run ahead of the list while an
  // answer is pending. The useMemo calls in here are hooks, so no early return may be placed above
  // them.
  return {
    staff,
    covered: loading && known,
    shown,
    load: known && !applied ? filterLoad : residentsLoad,
    setSearch,
    filterCount: countFilters(selected),
    withoutApartment: useMemo(() => residents.filter(hasNoApartment).length, [residents]),
    openWellnessChecks: useMemo(
      () =>
        Object.values(wellnessCheckStatus).filter(({ wellness_check_required }) => wellness_check_required === true)
          .length,
      [wellnessCheckStatus],
    ),
  };
}
