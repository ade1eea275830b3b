import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import type { Move } from '../../shared/moveResidents';
import type { Category } from './kinds';

/** What an editor and the choice of its residents hand to each other. */
export interface GroupDraft {
  category: Category;
  /** None while it is new. */
  group_id?: Id;
  /** Who was in the group when it was opened; missing until it is known. */
  members?: readonly Id[];
  /** Who shall be in it; missing as long as nobody was chosen. */
  chosen?: readonly Id[];
  /** Into and out of care settings. */
  moves?: readonly Move[];
}

export const draftOf = (editor: string | undefined): GroupDraft | undefined =>
  getState().navigation.groups?.drafts?.[editor ?? ''];

/** Nothing for a draft that is done with. */
export function storeDraft(editor: string, draft: GroupDraft | undefined) {
  const { [editor]: _, ...others } = getState().navigation.groups?.drafts ?? {};
  dispatch(navigationActions.setGroups({ drafts: draft ? { ...others, [editor]: draft } : others }));
}
