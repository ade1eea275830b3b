import type { ListItem } from '@/core/records/lists';

type Filter = Partial<
  Record<'assignees' | 'assistTiles' | 'assistRequestCategories' | 'assistResponses', readonly ListItem[]>
>;

/** The filter as the server reads it: the kinds joined by "|", and in the same order the ids of each. */
export function filterQuery({
  assignees = [],
  assistTiles = [],
  assistRequestCategories = [],
  assistResponses = [],
}: Filter) {
  const parts = [
    { type: 'closed_by', picks: assignees },
    { type: 'assist_tile_ids', picks: [...assistTiles, ...assistRequestCategories] },
    { type: 'assist_response_ids', picks: assistResponses },
  ].filter(({ picks }) => picks.length > 0);
  return {
    filter_by_type: parts.map(({ type }) => type).join('|'),
    filter_by_value: parts.map(({ picks }) => picks.map(({ id }) => id).join(',')).join('|'),
  };
}
