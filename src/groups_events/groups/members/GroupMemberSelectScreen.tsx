import { useState } from 'react';

import { useRouteParams } from '@/core/routes/useRouteParams';

import { draftOf } from '../editor/drafts';
import { AssignCareSettings } from './AssignCareSettings';
import { ChooseMembers } from './ChooseMembers';
import { useOf } from './picker.logic';

/** Chooses residents for the editor that opened it, or care settings for those who have none. */
export function GroupMemberSelectScreen() {
  const { editor } = useRouteParams('GROUP_MEMBER_SELECT');
  const [draft] = useState(() => draftOf(editor));
  const ticks = ['group', 'newCareSetting'].includes(useOf(draft));
  return editor && draft && ticks ? (
    <ChooseMembers editor={editor} draft={draft} />
  ) : (
    <AssignCareSettings editor={editor} draft={draft} />
  );
}
