import { routeNames as r } from './routeNames';

type Screens = { [route: string]: string | { path?: string; initialRouteName?: string; screens: Screens } };

/** A navigator at this path; a link into it puts the first screen beneath the one that it names. */
const at = (path: string, screens: Screens, initialRouteName?: string) => ({
  path,
  screens,
  ...(initialRouteName && { initialRouteName }),
});

/** The same preferences open from the resident and from the apartment. */
const residentPrefs: Screens = {
  [r.RESIDENT_PREF_INDEX]: '',
  [r.RESIDENT_PREF_CONTROL_CENTER]: 'control-center',
  [r.RESIDENT_PHOTO_CAPTURE]: 'camera',
  [r.RESIDENT_VIDEO_CALL_PREFS]: 'video-call',
  [r.RESIDENT_LINKED_ACCOUNTS]: 'linked-accounts',
  [r.RESIDENT_REMINDER_PREFS]: 'notification',
  [r.RESIDENT_GROUPS]: 'groups',
  [r.RESIDENT_PREFS_ROOMS]: 'rooms',
  [r.RESIDENT_PVT_REMINDER]: 'reminders',
  [r.RESIDENT_PVT_REMINDER_CREATE]: 'reminder-edit',
  [r.RESIDENT_PVT_REMINDER_FILTER_SCREEN]: 'reminder-filter',
  [r.RESIDENT_PVT_REMINDER_REPEAT_TYPE]: 'reminder-repeat-type',
  [r.RESIDENT_PVT_REMINDER_CUSTOM_SELECT]: 'reminder-custom',
  [r.RESIDENT_PVT_REMINDER_ALERT_SCREEN]: 'reminder-alert',
  [r.RESIDENT_PVT_REMINDER_SECOND_ALERT_SCREEN]: 'reminder-second-alert',
  [r.RESIDENT_PVT_REMINDER_AUTOMATED_ACTION_SCREEN]: 'reminder-automated-action',
  [r.RESIDENT_PVT_REMINDER_TAKE_ACTION]: 'reminder-take-action',
  [r.RESIDENT_PVT_REMINDER_NOTIFY_TYPE]: 'reminder-notify-type',
  [r.RESIDENT_PVT_REMINDER_AUTO_DISMISS]: 'reminder-auto-dismiss',
  [r.RESIDENT_PVT_REMINDER_CUSTOM_FREQ]: 'reminder-custom-freq',
  [r.RESIDENT_PVT_REMINDER_CUSTOM_REPEAT_FREQ]: 'reminder-custom-repeat-freq',
};

/** Stands at the top and below a community. */
const account: Screens = {
  [r.ACCOUNT]: at('account', { [r.ACCOUNT_INDEX]: '', [r.SERVICE]: 'membership' }, r.ACCOUNT_INDEX),
  [r.USAGE_MODE]: at(
    '/usage-mode',
    {
      [r.USAGE_MODE_INDEX]: '',
      [r.USAGE_MODE_RESIDENT_SCREEN]: 'resident-screen',
      [r.USAGE_MODE_SELECT_SCREEN]: 'select-screen',
    },
    r.USAGE_MODE_INDEX,
  ),
};

/** Paths of links and of the web app's address bar. Their parameters arrive as text. */
export const linkScreens: Screens = {
  [r.AUTH_NAVIGATOR]: at(
    'auth',
    {
      [r.SIGNIN]: 'sign-in',
      [r.SIGNIN_OTP]: 'sign-in-otp',
      [r.SIGNIN_PASSWORD]: 'sign-in-password',
      [r.SIGNUP]: 'sign-up',
      [r.AUTHENTICATE]: 'authenticate',
      [r.VERIFY_EMAIL]: 'verify-email',
      [r.INVITE_SENT_CONFIRMATION]: 'invite-sent-confirmation',
    },
    r.SIGNIN,
  ),
  [r.APP_NAVIGATOR]: at('', {
    [r.ADMIN_NAVIGATOR]: at(
      'org/:id',
      {
        [r.HOME]: at(
          '',
          {
            ...account,
            [r.RESIDENTS]: 'resident-db',
            [r.SPECIAL_ACCOUNCEMENT]: at(
              'special-announcements',
              {
                [r.SPECIAL_ACCOUNCEMENT_INDEX]: 'shortcuts',
                [r.SPECIAL_ACCOUNCEMENT_SEND_TO]: 'send-to',
                [r.SPECIAL_ACCOUNCEMENT_GROUP_SELECT]: 'group-select',
                [r.SPECIAL_ACCOUNCEMENT_INDIVIDUAL_SELECT]: 'individual-select',
                [r.SPECIAL_ACCOUNCEMENT_AUTO_DISMISS]: 'auto-dismiss',
                [r.SPECIAL_ACCOUNCEMENT_AUTOMATED_ACTION]: 'automated-action',
                [r.SPECIAL_ACCOUNCEMENT_TAKE_ACTION]: 'take-action',
                [r.SPECIAL_ACCOUNCEMENT_NOTIFY_TYPE]: 'notify-type',
              },
              r.SPECIAL_ACCOUNCEMENT_INDEX,
            ),
            [r.RESIDENT]: at(
              'res/:resident_id',
              {
                [r.RESIDENT_INDEX]: '',
                [r.RESIDENT_CC_DETAILS]: 'cc-details',
                [r.SERVICE_PLAN_NAVIGATOR]: at('service_plan', { [r.MANAGE_SERVICE]: '' }, r.MANAGE_SERVICE),
                [r.RESIDENT_EDIT_NAVIGATOR]: at(
                  'edit',
                  { [r.RESIDENT_EDIT]: '', [r.RESIDENT_SELECT_APMT]: 'select-apmt' },
                  r.RESIDENT_EDIT,
                ),
                [r.ACTIVITY_FEED_NAVIGATOR]: at(
                  'room/:facility_sub_room_id',
                  { [r.ACTIVITY_FEED_CHART_SCREEN]: 'activityFeed' },
                  r.ACTIVITY_FEED_CHART_SCREEN,
                ),
                [r.RESIDENT_CHAT_THREAD]: 'chat-selector',
                [r.RESIDENT_CHAT]: at(
                  'chat/:chat_room_id',
                  {
                    [r.RESIDENT_CHAT_INDEX]: '',
                    [r.RESIDENT_CHAT_RESOLVE_ASSIST_REQUEST]: 'resolve-request',
                  },
                  r.RESIDENT_CHAT_INDEX,
                ),
                [r.RESIDENT_CONTROL]: at(
                  'control',
                  { [r.RESIDENT_CONTROL_INDEX]: '', [r.RESIDENT_CONTROL_PREVIEW]: 'preview' },
                  r.RESIDENT_CONTROL_INDEX,
                ),
                [r.RESIDENT_PREF]: at('prefs', residentPrefs),
                [r.MANAGE_PHOTOS_NAVIGATOR]: at('manage-photos', { [r.PHOTO_SELECTOR]: '' }, r.PHOTO_SELECTOR),
                [r.RESIDENT_REMINDERS_NAVIGATOR_V2]: at(
                  'reminders',
                  { [r.RESIDENT_REMINDERS_HOME_V2]: '' },
                  r.RESIDENT_REMINDERS_HOME_V2,
                ),
                [r.DROP_IN_SCREEN]: 'drop-in/:ccId',
                [r.STAY_IN_TOUCH_NAVIGATOR]: at('stay-in-touch', { [r.STAY_IN_TOUCH_HISTORY]: 'history' }),
              },
              r.RESIDENT_INDEX,
            ),
            [r.ROOMS]: at(
              'rooms/:room_id',
              {
                [r.ROOM_INDEX]: '',
                [r.APARTMENT_CC_DETAILS]: 'cc-details',
                [r.EDIT_ROOM_INDEX]: 'prefs',
                [r.EDIT_ROOM_CONTROL_CENTER]: 'prefs-cc',
                [r.EDIT_ROOM_ROOM_TYPE]: 'prefs-type',
                [r.ROOM_EDIT_PHOTO_CAPTURE]: 'prefs-photo',
                [r.ROOM_COMM_SPACE_NOTIF_PREFS]: 'notif-prefs',
                [r.ROOM_RESIDENT_PREF]: at('prefs-resident', residentPrefs),
                [r.EDIT_APARTMENT_NAVIGATOR]: at(
                  'edit',
                  {
                    [r.EDIT_APARTMENT_INDEX]: '',
                    [r.APARTMENT_SELECT_RESIDENT]: 'select-resident',
                  },
                  r.EDIT_APARTMENT_INDEX,
                ),
              },
              r.ROOM_INDEX,
            ),
            [r.FACILITY_PREFS]: at(
              'prefs/:id',
              {
                [r.FACILITY_PREFS_INDEX]: '',
                [r.FACILITY_PREFS_MANAGEMENT_ACCOUNTS]: 'management-accounts',
                [r.FACILITY_PREFS_DND]: 'dnd',
                [r.FACILITY_PREFS_DND_CALLS_PREF]: 'dnd-calls-pref',
                [r.FACILITY_PREFS_VIDEO_CALL_PREFS]: 'video-call-prefs',
                [r.FACILITY_PREFS_PHOTO_CAPTURE]: 'capture',
                [r.FACILITY_PREFS_ADD_RESIDENT]: at(
                  'add-resident',
                  {
                    [r.FACILITY_PREFS_ADD_RESIDENT_INDEX]: '',
                    [r.FACILITY_PREFS_ADD_RESIDENT_SELECT_ROOM]: 'select-room',
                    [r.FACILITY_PREFS_ADD_RESIDENT_PHOTO_CAPTURE]: 'capture',
                  },
                  r.FACILITY_PREFS_ADD_RESIDENT_INDEX,
                ),
                [r.FACILITY_PREFS_ADD_ROOM]: at(
                  'add-room',
                  {
                    [r.FACILITY_PREFS_ADD_ROOM_INDEX]: '',
                    [r.FACILITY_PREFS_ADD_ROOM_PHOTO_CAPTURE]: 'capture',
                  },
                  r.FACILITY_PREFS_ADD_ROOM_INDEX,
                ),
                [r.ASSIST_TILES]: 'assist-tiles',
                [r.ASSIST_TILE_TYPE_SCREEN]: 'create-assist-tile-type',
                [r.ASSIST_TILE_SCREEN]: 'create-assist-tile',
              },
              r.FACILITY_PREFS_INDEX,
            ),
            [r.SERVICE_PLAN_NAVIGATOR]: { screens: { [r.MANAGE_SERVICE]: 'manageServicePlan' } },
          },
          r.RESIDENTS,
        ),
        [r.REMINDER_NAVIGATOR_V2]: at('notifications', { [r.REMINDER_HOME_V2]: '' }, r.REMINDER_HOME_V2),
        [r.ASSIST_NAVIGATOR]: at(
          'assist',
          {
            [r.ASSISTS_INDEX]: '',
            [r.ASSISTS_ASSIGN]: 'assign',
            [r.ASSISTS_CHAT]: 'chat/:assist_id',
          },
          r.ASSISTS_INDEX,
        ),
        [r.GROUPS_NAVIGATOR]: at(
          'groups',
          {
            [r.GROUPS_INDEX]: '',
            [r.GROUP_CHAT_SCREEN]: 'chat',
            [r.CREATE_GROUP]: 'update',
            [r.GROUP_PHOTO_CAPTURE]: 'camera',
            [r.GROUP_FILTER_SCREEN]: 'filter',
          },
          r.GROUPS_INDEX,
        ),
        [r.COMMUNICATONS]: at(
          'communications',
          {
            [r.COMMUNICATONS_INDEX]: '',
            [r.COMMUNICATION_PDF_VIEWER_SCREEN]: 'pdf',
            [r.COMMUNICATION_CSV_INSTRUCTIONS]: 'csv-instructions',
          },
          r.COMMUNICATONS_INDEX,
        ),
      },
      r.HOME,
    ),
    [r.COMMUNITY_NAVIGATOR]: at('communities', { [r.COMMUNITY_FILTER_SCREEN]: '' }, r.COMMUNITY_FILTER_SCREEN),
    [r.SETUP_NAVIGATOR]: at('setup', { [r.SETUP_MODE_SELECT]: 'mode-select' }, r.SETUP_MODE_SELECT),
  }),
  ...account,
};
