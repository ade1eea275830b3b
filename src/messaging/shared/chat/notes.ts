import type { chatMessage } from '@/core/records/chat';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { navigationActions } from '@/core/store/navigation';

import type { ChatCtx } from './ChatContext';

/** Notes stand on the staff's board or among the resident's screens, where the chat does. */
export function addNote(ctx: ChatCtx) {
  if (ctx === 'assist') navigateTo('ASSIST_ADD_NOTE', { ctx, type: 'add-note' });
  if (ctx === 'res-assist') navigateTo('RESIDENT_ASSISTS_ADD_NOTE', { ctx, type: 'add-res-note' });
}

export function viewNote(ctx: ChatCtx, note: chatMessage) {
  if (ctx === 'assist') {
    dispatch(assistActions.setSelectedNote(note));
    navigateTo('ASSIST_VIEW_NOTE', { ctx });
  }
  if (ctx === 'res-assist') {
    dispatch(navigationActions.setResident({ selectedNote: note }));
    navigateTo('RESIDENT_ASSISTS_VIEW_NOTE', { ctx });
  }
}
