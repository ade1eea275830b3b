import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';

import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerOnce } from '@/core/http/useAnswer';
import type { ListItem } from '@/core/records/lists';
import { dispatch, getState } from '@/core/store/access';
import { type RootState, useAppSelector } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { filterSelector } from '@/core/store/user';
import { FilterScreenFrame } from '@/ui/filters/FilterScreenFrame';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { readTiles } from '../shared/readTiles';
import { filled, type Lists, tileNodes, toggleFilterPick, toLists, toPicks } from './picks.logic';

export interface FilterConfig {
  /** The server's definition of the tree. */
  definition: string;
  lists: Lists;
  read: (state: RootState) => Record<string, readonly ListItem[] | undefined>;
  apply: (lists: Record<string, ListItem[]>) => void;
  /** What the categories hold besides the tiles with their tasks, as known when the screen opens. */
  children?: (state: RootState) => Record<string, readonly FilterNode[]>;
  /** Said when the tiles can't be loaded. */
  failure?: string;
}

/** The tiles with their tasks, which every filter offers; they are asked for once. */
function useTiles(failure: string | undefined) {
  const tiles = useAppSelector(({ assist }) => assist.assistTilesWithResponses);
  const { loading } = useAnswerOnce(async (again): Promise<ServerResponse> => {
    if (tiles.length) return { ok: true, data: {} };
    const answer = await readTiles(20, again ? '' : failure);
    if (answer.ok) dispatch(assistActions.setAssistTilesWithResponses(answer.data));
    return answer;
  });
  return { tiles, ready: tiles.length > 0 || !loading };
}

/** A filter of requests. Nothing changes until it is applied or cleared. */
export function AssistFilter({ config }: { config: FilterConfig }) {
  const { goBack } = useNavigation();
  const { tiles, ready } = useTiles(config.failure);
  const known = useAppSelector(({ assist }) => assist.assistTileIdToTileMap);
  const definition = useAppSelector((state) => filterSelector(state, config.definition)) as FilterNode[] | undefined;
  const items = useMemo(() => {
    const children = { ...config.children?.(getState()), assist_requests: tileNodes(tiles, known) };
    return filled(definition ?? [], children);
  }, [config, definition, tiles, known]);

  const [picks, setPicks] = useState(() => toPicks(config.read(getState()), config.lists));
  // A new list makes the tree mark anew: picks that were dropped along with their category must not stay ticked.
  const [marked, setMarked] = useState({ from: items, items });
  if (marked.from !== items) setMarked({ from: items, items });
  const select = (node: FilterNode, wasPicked: boolean, multiselect?: boolean) => {
    const left = toggleFilterPick(picks, node, wasPicked, multiselect);
    setPicks(left);
    if (!wasPicked && left.length <= picks.length) setMarked({ from: items, items: [...items] });
  };
  const apply = (chosen: readonly FilterNode[]) => {
    config.apply(toLists(chosen, config.lists));
    goBack();
  };
  return (
    <>
      <FilterScreenFrame
        items={marked.items}
        selectedItems={picks}
        onSelect={select}
        onClear={() => apply([])}
        onSubmit={() => apply(picks)}
      />
      {ready ? null : <MirunLoadingView />}
    </>
  );
}
