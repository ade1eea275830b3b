import { defineArea } from '@/core/routes/area';

import { followRequests, requestEvents } from './shared/register';

/** Residents' requests for help: who takes care of them, and what can be asked for. */
export const assist = defineArea({
  name: 'assist',
  screens: [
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
    'RESIDENTS_ASSISTS',
    'RESIDENT_CREATE_ASSIST_TILES',
    'RESIDENT_CREATE_ASSIST_RESPONSE',
    'RESIDENT_CREATE_ASSIST_MESSAGE',
    'RESIDENT_ASSIST_REQUESTS_FILTER_SCREEN',
    'ASSIST_REQUESTS_FILTER_SCREEN',
    'RESOLVED_ASSIST_REQUESTS_SCREEN',
    'RESOLVED_ASSIST_REQUESTS_FILTER_SCREEN',
    'ASSIST_TILES',
    'ASSIST_TILE_TYPE_SCREEN',
    'ASSIST_TILE_SCREEN',
    'ASSIST_TILE_SEND_TO',
    'ASSIST_TILE_QUICK_RESPONSES',
    'ASSIST_TILE_REPORT_TIME',
  ],
  load: () => import('./assist.screens'),
  handlers: requestEvents,
  start: followRequests,
});
