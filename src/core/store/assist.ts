import type { AssistRequest, AssistTile, AssistTileResponse, AssistTileWithResponses } from '@/core/records/assist';
import type { chatMessage } from '@/core/records/chat';
import type { Id, LocalFile, Picture } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';

import { declareSlice } from './declareSlice';

export type AssistTab = 'me' | 'unassigned' | 'assigned';

export interface KnownRequest {
  request: AssistRequest;
  /** The number of the question that this answers: the larger, the newer. */
  asked: number;
  /** When the answer came, in milliseconds; missing while only an event has told of the request. */
  came?: number;
}

const noFilter = {
  assignees: [] as ListItem[],
  assigneeIds: [] as Id[],
  assistResponses: [] as ListItem[],
  quickReqIds: [] as Id[],
  assistTiles: [] as ListItem[],
  assistTileIds: [] as Id[],
};

const initial = {
  /** What the board shows of its requests, beside the filter. */
  board: { tab: 'me' as AssistTab, search: '' },
  /** The headings on the board whose requests are folded away, each with its tab. */
  folded: [] as readonly string[],
  selectedReq: null as AssistRequest | null,
  canAutoConnect: false,
  selectedNote: null as chatMessage | null,
  residentIdToProfilePicMap: {} as Record<Id, Picture> | null,
  addNoteImg: null as LocalFile | null,
  /** All open requests, and the resolved ones that came. `loaded` is the `asked` of the last whole list. */
  register: { known: [] as readonly KnownRequest[], loaded: 0 },
  tabRequests: { me: [], unassigned: [], assigned: [] } as Record<AssistTab, AssistRequest[]>,
  assistTileIdToTileMap: {} as Record<Id, AssistTile>,
  assistTilesWithResponses: [] as AssistTileWithResponses[],
  selectedRequestFilter: { assist_requests: [] as ListItem[], assist_tiles: [] as ListItem[] },
  selectedResolvedRequestFilter: {
    assignees: [] as ListItem[],
    assistTiles: [] as ListItem[],
    assistResponses: [] as ListItem[],
    assistRequestCategories: [] as ListItem[],
  },
  admins: [] as ListItem[],
  residentRequestUsers: [] as ListItem[],
  selectedCreateAssistResponses: [] as AssistTileResponse[],
  selectedResidentRequestFilter: noFilter,
};

/** The staff's board of assist requests. */
export const assist = declareSlice({
  name: 'assist',
  scope: 'community',
  initial,
  merge: ['board', 'residentIdToProfilePicMap'],
  actions: {
    /** Who comes from the notice of a new request must see it, however the board was left. */
    showUnassigned(state) {
      state.board = { tab: 'unassigned', search: '' };
      state.selectedRequestFilter = initial.selectedRequestFilter;
      state.folded = state.folded.filter((key) => !key.startsWith('unassigned'));
    },
    resetSelectedResidentRequestFilter(state) {
      state.selectedResidentRequestFilter = noFilter;
    },
  },
});

export const assistActions = assist.actions;
