import { defineArea } from '@/core/routes/area';

import { MediaFailedDialog } from './shared/media/MediaFailedDialog';
import { tellUnsent } from './shared/media/unsent';
import { VideoSentProgressPopup } from './shared/media/VideoSentProgressPopup';

export const messaging = defineArea({
  name: 'messaging',
  screens: [
    'RESIDENT_CHAT_THREAD',
    'RESIDENT_CHAT_INDEX',
    'SELECT_REPORT_USER_SCREEN',
    'REPORT_USER',
    'RESIDENT_CHAT_IMAGE',
    'ASSIST_CHAT_IMG',
    'RESIDENT_ASSISTS_CHAT_IMG',
    'GROUP_CHAT_IMAGE',
    'STAY_IN_TOUCH_NAVIGATOR',
    'STAY_IN_TOUCH_DIY_SCREEN',
    'STAY_IN_TOUCH_SOLUTION_SCREEN',
    'STAY_IN_TOUCH_GOALS_SCREEN',
    'PHOTOS_VIDEOS_SCREEN',
    'PHOTO_SELECTOR',
    'MANAGE_YOUR_PHOTOS',
    'STAY_IN_TOUCH_HISTORY',
    'STAY_IN_TOUCH_SETUP',
  ],
  load: () => import('./messaging.screens'),
  overlays: [MediaFailedDialog, VideoSentProgressPopup],
  start: () => void tellUnsent(),
});
