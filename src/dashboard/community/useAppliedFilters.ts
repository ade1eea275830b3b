import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { assistTilesApi } from '@/core/api/assistTilesApi';
import { groupsApi } from '@/core/api/groupsApi';
import { sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import type { CardFacts, SelectedFilters } from './filterCards.logic';

type Applied = { filters: SelectedFilters } & Pick<CardFacts, 'members' | 'requesters'>;

const none: SelectedFilters = {};
const nobody: ReadonlySet<string> = new Set();
const idsOf = (options: readonly ListItem[] | undefined) => (options ?? []).map(({ id }) => id).join(',');

async function membersOf(groups: string) {
  const answer = await groupsApi.listGroupedResidents(groups);
  return new Set(answer.ok ? answer.data.residents?.map(({ id }) => String(id)) : []);
}

async function requestersOf(tiles: string) {
  const answer = await assistTilesApi.getUnassistTiles(tiles);
  return new Set(answer.ok ? answer.data.resident_ids?.map(String) : []);
}

/** A deleted group leaves the filters: their page no longer offers it, so nobody could take it away there. */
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
  const [answered, setAnswered] = useState<Applied>({ filters, members: nobody, requesters: nobody });
  const newest = useRef(0);
  const groups = idsOf(filters.groups);
  const tiles = idsOf(filters.assistTiles);

  const ask = useCallback(async () => {
    const run = (newest.current += 1);
    if (!groups && !tiles) return;
    const answers = Promise.all([groups ? membersOf(groups) : nobody, tiles ? requestersOf(tiles) : nobody]);
    const [members, requesters] = await cover(answers);
    if (run === newest.current) setAnswered({ filters, members, requesters });
  }, [cover, filters, groups, tiles]);
  useEffect(() => void ask(), [ask]);

  return {
    selected: filters,
    applied: groups || tiles ? answered : { filters, members: nobody, requesters: nobody },
    askAgain: ask,
  };
}
