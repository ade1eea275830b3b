import { defineArea } from '@/core/routes/area';

/** Residents' requests for help: who takes care of them, and what can be asked for. */
export const assist = defineArea({
  name: 'assist',
  screens: [
    'ASSIST_NAVIGATOR',
    'ASSISTS_INDEX',
    'ASSISTS_ASSIGN',
    'RESIDENT_ASSISTS_ASSIGN',
    'ASSIST_MARK_RESOLVE',
    'RESIDENT_ASSIST_MARK_RESOLVE',
    'RESIDENT_CHAT_RESOLVE_ASSIST_REQUEST',
    'RESIDENT_CLEAR_NOTIFICATIONS',
    'ASSISTS_CHAT',
    'RESIDENT_ASSISTS_CHAT',
    'ASSIST_ADD_NOTE',
    'RESIDENT_ASSISTS_ADD_NOTE',
    'ASSIST_VIEW_NOTE',
    'RESIDENT_ASSISTS_VIEW_NOTE',
  ],
  load: () => import('./assist.screens'),
});
