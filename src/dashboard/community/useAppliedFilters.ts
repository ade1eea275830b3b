import { useEffect, useEffectEvent, useMemo, useRef } from 'react';

import { assistTilesApi } from '@/core/api/assistTilesApi';
import { groupsApi } from '@/core/api/groupsApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerAbout } from '@/core/http/useAnswer';
import { sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import type { CardFacts, SelectedFilters } from './filterCards.logic';

type Found = Pick<CardFacts, 'members' | 'requesters'>;

const none: SelectedFilters = {};
const nobody: Found = { members: new Set(), requesters: new Set() };
const idsOf = (options: readonly ListItem[] | undefined) => (options ?? []).map(({ id }) => id).join(',');

/** Finds the residents in one of the groups, and those with an open request under one of the tiles. */
async function find(groups: string, tiles: string): Promise<ServerResponse<Found>> {
  const [grouped, asking] = await Promise.all([
    groups ? groupsApi.listGroupedResidents(groups) : undefined,
    tiles ? assistTilesApi.getUnassistTiles(tiles) : undefined,
  ]);
  if (grouped && !grouped.ok) return grouped;
  if (asking && !asking.ok) return asking;
  return {
    ok: true,
    data: {
      members: new Set(grouped?.data.residents?.map(({ id }) => String(id))),
      requesters: new Set(asking?.data.resident_ids?.map(String)),
    },
  };
}

/** Takes deleted groups out of the filters: the filter page no longer offers them, so nobody could untick them there. */
function useDeletedGroups() {
  const dispatch = useAppDispatch();
  const filters = useAppSelector(({ navigation }) => navigation.residentDB?.selectedFilters);
  const groups = useAppSelector(({ group }) => group.groups);
  const before = useRef(groups);
  const follow = useEffectEvent(() => {
    const isDeleted = ({ id }: ListItem) =>
      groups && before.current?.some((one) => sameId(one.id, id)) && !groups.some((one) => sameId(one.id, id));
    if (filters?.groups?.some(isDeleted)) {
      const left = filters.groups.filter((chosen) => !isDeleted(chosen));
      dispatch(navigationActions.setResidentDB({ selectedFilters: { ...filters, groups: left } }));
    }
    before.current = groups;
  });
  useEffect(() => follow(), [groups]);
}

/** The filters in force. Groups and assist tiles take effect together with the server's answer about them. */
export function useAppliedFilters(cover: <Answer>(load: Promise<Answer>) => Promise<Answer>) {
  const filters = useAppSelector(({ navigation }) => navigation.residentDB?.selectedFilters ?? none);
  useDeletedGroups();
  const groups = idsOf(filters.groups);
  const tiles = idsOf(filters.assistTiles);
  const answer = useAnswerAbout(`${groups} ${tiles}`, async (again) => {
    const search = find(groups, tiles);
    return again || !(groups || tiles) ? search : cover(search);
  });
  const found = groups || tiles ? answer.data : nobody;
  return {
    selected: filters,
    /** Nothing until the server has answered. */
    applied: useMemo(() => found && { filters, ...found }, [filters, found]),
    load: answer,
    askAgain: () => void answer.reload(),
  };
}
