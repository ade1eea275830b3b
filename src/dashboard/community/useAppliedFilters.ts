import { useMemo } from 'react';

import { assistTilesApi } from '@/core/api/assistTilesApi';
import { groupsApi } from '@/core/api/groupsApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerAbout } from '@/core/http/useAnswer';
import type { ListItem } from '@/core/records/lists';
import { useAppSelector } from '@/core/store/appStore';

import type { CardFacts, SelectedFilters } from './filterCards.logic';

type Found = Pick<CardFacts, 'members' | 'requesters'>;

const none: SelectedFilters = {};
const nobody: Found = { members: new Set(), requesters: new Set() };
const idsOf = (options: readonly ListItem[] | undefined) => (options ?? []).map(({ id }) => id).join(',');

/** Who is in one of the groups, and who has an open request under one of the tiles. */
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

/** The filters in force. Groups and assist tiles take effect together with the server's answer about them. */
export function useAppliedFilters(cover: <Answer>(load: Promise<Answer>) => Promise<Answer>) {
  const filters = useAppSelector(({ navigation }) => navigation.residentDB?.selectedFilters ?? none);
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
