import { useRef, useState } from 'react';

import { assistTilesApi } from '@/core/api/assistTilesApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { messageService } from '@/core/bus/messageService';
import { useBus } from '@/core/bus/useBus';
import { ask } from '@/core/dialogs/ask';
import { tellFailure } from '@/core/dialogs/tell';
import { changeOrderOfItem } from '@/core/forms/lists';
import { isGone, isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import type { AssistTileResponse } from '@/core/records/assist';
import type { Id } from '@/core/records/common';
import { useBusy } from '@/core/routes/useBusy';

import { tellBriefly } from '../shared/actions';
import type { WorkingAssistTile } from '../tasks';
import { addTask, announceTile, removeTask } from './saveTile';

const announceTasks = () => {
  messageService.send({ type: 'QUICK_RESPONSE_UPDATED', payload: undefined });
  announceTile();
};

/** What can be asked for under a tile. A new tile takes its list along; that of any other is changed on the server at once. */
export function useSubcategories(tile: WorkingAssistTile, editing: boolean) {
  const { data, reload, update } = useAnswer(async (): Promise<ServerResponse<AssistTileResponse[] | undefined>> =>
    editing ? dashboardApi.listQuickRequests(tile.id) : { ok: true, data: undefined },
  );
  const [own, setOwn] = useState<AssistTileResponse[]>([]);
  const items = editing ? (data ?? tile.subcategories ?? []) : own;
  const setItems = (changed: AssistTileResponse[]) => (editing ? update(() => changed) : setOwn(changed));
  const { busy, cover } = useBusy();
  const lastId = useRef(1);

  /**
   * On the server first, if it knows the tile. A refusal leaves the list as it was; it is read after a lost answer, or when a
   * colleague has deleted the entry.
   */
  const change = async (request: () => Promise<ServerResponse>, changed: AssistTileResponse[]) => {
    const answer = editing ? await cover(request()) : undefined;
    if (answer && !answer.ok) {
      if (isGone(answer) || isUncertain(answer)) announceTasks();
      tellFailure(answer, `error occured: ${answer.data.error ?? ''}`);
      return false;
    }
    setItems(changed);
    return true;
  };

  useBus({ QUICK_RESPONSE_UPDATED: () => editing && void reload() });

  return {
    items,
    busy,
    async add(response: string) {
      if (!editing) {
        lastId.current += 1;
        setItems([...items, { assist_tile_id: tile.id, id: String(lastId.current), response }]);
        return;
      }
      const answer = await cover(addTask(tile.id, response));
      if (!answer.ok) tellBriefly(answer, 'Assist Sub Category');
      // The server names it, and may have it although its answer was lost.
      announceTasks();
    },
    edit: (response: string, id: Id) =>
      change(
        () => assistTilesApi.updateAssitTileSubcategory({ assist_tile_response_id: id, response }),
        items.map((item) => (item.id === id ? { ...item, response } : item)),
      ),
    async remove(id: Id) {
      const sure = await ask({
        version: 2,
        heading: 'Delete Assist Tile subcategory?',
        body: editing
          ? ['Any unresolved Assist Requests from this Subcategory will be moved to the Resolved Requests tab.']
          : [],
        submitTxt: 'Delete',
        cancelTxt: 'Cancel',
      });
      if (!sure) return;
      const left = items.filter((item) => item.id !== id);
      if ((await change(() => removeTask(id), left)) && editing) announceTasks();
    },
    move: (index: number, direction: 'up' | 'down', id: Id) =>
      change(
        () =>
          assistTilesApi.updateAssistTileSubcategoriesOrder({
            assist_tile_response_id: id,
            reference_position: direction === 'up' ? -1 : 1,
          }),
        changeOrderOfItem(items, index, direction),
      ),
  };
}
