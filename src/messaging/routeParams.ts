declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    RESIDENT_CHAT: { chat_room_id?: string; screen?: string; resident_id?: string };
    RESIDENT_CHAT_INDEX: { chat_room_id?: string; resident_id?: string };
    RESIDENT_CHAT_RESOLVE_ASSIST_REQUEST: { message_id: string; chatRoomId: string; type: 'resolve-assist' };
    SELECT_REPORT_USER_SCREEN: ReportedMessage;
    REPORT_USER: ReportedMessage & { ctx: ReportAction };
    RESIDENT_CHAT_IMAGE: { source?: 'camera' };
    PHOTOS_VIDEOS_SCREEN: { activeTab?: 'videos' } | undefined;
    MANAGE_YOUR_PHOTOS: { resident_id: string; chat_room_id: string; action?: 'add_photos' };
    PHOTO_SELECTOR: { action?: 'add_photos' };
    STAY_IN_TOUCH_NAVIGATOR: { setup?: boolean; screen?: string } | undefined;
    STAY_IN_TOUCH_DIY_SCREEN: SetUpParams;
    STAY_IN_TOUCH_SOLUTION_SCREEN: SetUpParams;
    STAY_IN_TOUCH_GOALS_SCREEN: SetUpParams;
    STAY_IN_TOUCH_SETUP: SetUpParams & {
      type?: 'videoCall' | 'messaging';
      mode?: 'add' | 'edit';
      /** Only that goal is set up. */
      messagingOnly?: 'true';
      videoOnly?: 'true';
    };
    /** A new `counter` asks for the goals anew. */
    STAY_IN_TOUCH_HISTORY: { resident_id?: string; counter?: string };
  }
}

export type ReportAction = 'REPORT_USER' | 'REPORT_CONTENT' | 'REMOVE_USER';

interface ReportedMessage {
  msgId: string;
  /** The chat contact who wrote it. */
  cntctId: string;
  name: string;
}

interface SetUpParams {
  resident_id?: string;
  /** Part of setting up a profile: the resident is the one being added. */
  firstSetup?: boolean;
  nudge?: boolean;
}
