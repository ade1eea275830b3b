import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import { dispatch } from '@/core/store/access';
import { assist, assistActions } from '@/core/store/assist';

import { AssistFilter, type FilterConfig } from './AssistFilter';
import { isOf, isWholeTile, nodeOf } from './picks.logic';

type Picked = Record<string, ListItem[]>;
const idsOf = (items: readonly ListItem[] = []) => items.map(({ id }) => String(id) as Id);

const board: FilterConfig = {
  definition: 'assist_req_filter_config',
  lists: {
    assist_tiles: { kind: 'tile', takes: isWholeTile },
    assist_requests: { kind: 'task', takes: isOf('assist_requests') },
  },
  read: (state) => state.assist.selectedRequestFilter,
  apply: (lists) =>
    void dispatch(
      assistActions.setSelectedRequestFilter({ ...assist.initial.selectedRequestFilter, ...(lists as Picked) }),
    ),
  failure: 'Error loading assist requests',
};

const resolved: FilterConfig = {
  definition: 'resolved_assist_req_filter_config',
  lists: {
    assignees: { kind: 'user', takes: isOf('resolved_by') },
    assistTiles: { kind: 'tile', takes: isOf('categories') },
    assistRequestCategories: { kind: 'tile', takes: isWholeTile },
    assistResponses: { kind: 'task', takes: () => true },
  },
  read: (state) => state.assist.selectedResolvedRequestFilter,
  apply: (lists) =>
    void dispatch(
      assistActions.setSelectedResolvedRequestFilter({
        ...assist.initial.selectedResolvedRequestFilter,
        ...(lists as Picked),
      }),
    ),
  children: ({ assist: { admins }, navigation }) => ({
    resolved_by: admins.map((admin) => nodeOf('user', admin)),
    categories: (navigation.residentDB?.assistTiles ?? [])
      .filter(({ assist_tile }) => !assist_tile.is_deleted)
      .map(({ assist_tile: { id, name } }) => nodeOf('tile', { id, name })),
  }),
};

const ofResident: FilterConfig = {
  definition: 'resident_assist_req_filter_config',
  lists: {
    assignees: { kind: 'user', takes: isOf('assigned_to') },
    assistTiles: { kind: 'tile', takes: isWholeTile },
    assistResponses: { kind: 'task', takes: () => true },
  },
  read({ assist: { selectedResidentRequestFilter: filter } }) {
    const { assignees, assistTiles, assistResponses } = filter;
    return { assignees, assistTiles, assistResponses };
  },
  apply: ({ assignees = [], assistTiles = [], assistResponses = [] }) =>
    void dispatch(
      assistActions.setSelectedResidentRequestFilter({
        assignees,
        assistTiles,
        assistResponses,
        assigneeIds: idsOf(assignees),
        assistTileIds: idsOf(assistTiles),
        quickReqIds: idsOf(assistResponses),
      }),
    ),
  children: (state) => ({ assigned_to: state.assist.residentRequestUsers.map((user) => nodeOf('user', user)) }),
};

export const AssistFilterScreen = () => <AssistFilter config={board} />;
export const ResolvedAssistFilterScreen = () => <AssistFilter config={resolved} />;
export const ResidentAssistFilterScreen = () => <AssistFilter config={ofResident} />;
