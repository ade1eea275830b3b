import { filterDefaults } from '@/core/config/options';
import type { Group } from '@/core/records/community';
import type { GroupChatRoom } from '@/core/store/chatRoom';
import { sortedByName } from '@/core/text/naturalOrder';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import { type Category, categoryOf } from '../editor/kinds';

export const everything: FilterNode[] = filterDefaults.group;
export const UNREAD = 'Unread Chat';

export const residentsText = (count?: number | null) =>
  `${count ?? 0} ${count && count > 1 ? 'Residents' : 'Resident'}`;

/** The groups of one kind by name, each with its unread messages. */
export const groupsShown = (
  groups: readonly Group[],
  category: Category,
  chats: Readonly<Record<string, GroupChatRoom>>,
  onlyUnread: boolean,
) =>
  sortedByName(groups.filter((group) => categoryOf(group) === category))
    .map((group) => ({ ...group, msgCnt: chats[group.id]?.unread_messages ?? 0 }))
    .filter(({ msgCnt }) => !onlyUnread || msgCnt > 0);
