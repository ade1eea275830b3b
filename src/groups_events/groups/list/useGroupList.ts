import { useEffect, useMemo, useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import { useInTurn } from '@/core/http/useInTurn';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { loadGroups } from '../../shared/loadGroups';
import type { Category } from '../editor/kinds';
import { everything, groupsShown, UNREAD } from './list.logic';
import { countMessage, loadUnread } from './unread';

export function useGroupList() {
  const [category, setCategory] = useState<Category>('public');
  const load = useAnswer(loadGroups);
  const again = useInTurn(load.reload);
  useBus({
    RESIDENT_UPDATED: () => void again(),
    RESIDENT_REMOVED: () => void again(),
    RECEIVE_NEW_CHAT_MESSAGE: countMessage,
  });

  const groups = useAppSelector(({ group }) => group.groups);
  useEffect(() => void loadUnread(), [groups]);
  const chats = useAppSelector(({ chatRoom }) => chatRoom.groupChatRooms);

  useEffect(() => void dispatch(navigationActions.setGroups({ selectedFilter: everything })), []);
  const onlyUnread = useAppSelector(({ navigation }) => navigation.groups?.selectedFilter?.[0]?.id === UNREAD);
  return {
    category,
    setCategory,
    load,
    groups: useMemo(
      () => groupsShown(groups ?? [], category, chats, onlyUnread),
      [groups, category, chats, onlyUnread],
    ),
    hasCareSettings: groups?.some(({ care_setting }) => care_setting) ?? false,
  };
}
