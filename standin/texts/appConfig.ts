/*
 * Builds the settings that apps load at their start, and holds the sign-in error texts, the
 * firmware versions and the marks for new features beside them. `callers` is the common source of
 * the call settings: it yields both the rows of the preferences and the messages for calls that
 * are turned off, so their FROM_ and TO_ keys agree. `appConfig` puts `site` in front of paths
 * that begin with a slash, so `site` must not end with one. The menu and the preferences are built
 * once and shared by all results of `appConfig`, so nobody should change them in place.
 */
import { callFlags } from '../world/community';

/**
 * The whole list goes into `mobileAccountOptions`, whoever is asking. Conditions such as
 * `permission`, `primary_admin`, `is_dth` and `contact_admin` are only data here, and nothing in
 * this module checks them. A row that should depend on a role therefore needs its condition
 * written on it. '$email_id' is a placeholder in an ordinary string, not a value known here.
 */
const accountMenu = [
  { id: 'heading', name: '$email_id', heading: true },
  {
    id: 'make_announcement',
    name: 'Make Announcement',
    pic_key: 'alert_line',
    permission: { role: 'send_special_announcement', module: 'Announcement' },
  },
  {
    id: 'start_broadcast',
    name: 'Start a Broadcast',
    pic_key: 'video',
    permission: { role: 'broadcast', facility: 'show_broadcast', module: 'Broadcast' },
  },
  {
    id: 'manage_community',
    name: 'Community Settings',
    pic_key: 'community',
    permission: { role: 'facility_settings' },
  },
  { id: 'switch_community', name: 'Switch Community', pic_key: 'switch_community' },
  { id: 'manage_account', name: 'Manage Account', pic_key: 'profile_fill' },
  {
    id: 'membership_service_plan',
    name: 'Membership & Service Plan',
    pic_key: 'business',
    primary_admin: true,
    is_dth: true,
  },
  { id: 'usage_mode', name: 'Usage Mode', pic_key: 'tv_2', contact_admin: true },
  { id: 'learning_hub', name: 'Learning Hub', pic_key: 'info_v2' },
  { id: 'help_and_support', name: 'Help & Support', pic_key: 'question' },
  { id: 'logout', name: 'Log Out', pic_key: 'logout', textColor: 'remote_3' },
];

/**
 * `word` becomes part of the keys and `name` part of the sentences: Staff gives FROM_STAFF,
 * TO_STAFF and 'Calls from staff are turned off…'. A new entry adds a row to each list of
 * preferences and two messages by itself. The flags in `callFlags` and the words in
 * `supportedRoles` don't come from this list, so they have to be kept in step by hand. Other
 * fields, such as the permission of Family, travel along into the rows.
 */
const callers = [
  { name: 'Administrators', word: 'ADMIN' },
  { name: 'Staff', word: 'STAFF' },
  { name: 'Residents', word: 'RESIDENT' },
  { name: 'Family', word: 'FAMILY', permission: { module: 'Family' } },
];

/**
 * `who` brings its own preposition, as in 'from residents' or 'to residents', so one sentence
 * serves both directions. `appConfig` calls this twice for each caller, which makes eight messages
 * from four callers. There `flatMap` removes just one level of nesting, which leaves the pairs of
 * key and text that `Object.fromEntries` needs.
 */
const communityHasItOff = (who: string) =>
  `Calls ${who} are turned off for the whole community. An administrator can turn them on in Community Settings.`;

/**
 * Taking `word` out of each row keeps it from being sent; only the keys made from it go out. An
 * outgoing row names the incoming one that it depends on: for Staff, `value` is ['TO_STAFF'] and
 * `depends` is 'FROM_STAFF'. Autoconnect leaves residents out and uses the bare word, as in
 * ['STAFF']. Each section has one title for a single resident and one for the whole community, and
 * the phrase in `toBold` must occur in both.
 */
const callPreferences = [
  {
    title: 'incoming',
    ctx_title: { 'resident-prefs': 'Who can call this resident?', 'facility-prefs': 'Who can call residents?' },
    toBold: ['call'],
    items: callers.map(({ word, ...row }) => ({ ...row, value: [`FROM_${word}`] })),
  },
  {
    title: 'outgoing',
    ctx_title: { 'resident-prefs': 'Whom can this resident call?', 'facility-prefs': 'Whom can residents call?' },
    toBold: ['call'],
    items: callers.map(({ word, ...row }) => ({ ...row, value: [`TO_${word}`], depends: `FROM_${word}` })),
  },
  {
    title: 'autoconnect',
    auto_connect: true,
    ctx_title: {
      'resident-prefs': 'Whose calls can connect without being answered?',
      'facility-prefs': 'Whose calls can connect without being answered?',
    },
    toBold: ['without being answered'],
    permission: { module: 'AutoconnectVideoCall' },
    items: callers.filter(({ word }) => word !== 'RESIDENT').map(({ word, ...row }) => ({ ...row, value: [word] })),
  },
];

/** What every app asks for at its start. `site` is the address of the pages that it opens in a browser. */
export const appConfig = (site: string) => ({
  default_sign_in_option: 'otp',
  terms_of_use: `${site}/pages/terms`,
  terms_of_use_text: 'Terms of Use',
  privacy_policy: `${site}/pages/privacy`,
  privacy_policy_text: 'Privacy Policy',
  otp_email_sender: 'hello@velmoratv.example.com',
  notify_sms: true,
  notify_email: true,
  opentok_settings: false,
  install_instrucn_zorvek: `${site}/pages/install`,
  install_instrucn_v5: `${site}/pages/install`,
  install_overview_zorvek: `${site}/pages/install-overview`,
  install_overview_v5: `${site}/pages/install-overview`,
  dth_community_ids: [],
  settingOptions: { mobileAccountOptions: accountMenu },
  video_call_timeout: 45000,
  vcPrefsConfig: callFlags,
  vcPrefs: callPreferences,
  supportedRoles: { admin: 'ADMIN', staff: 'STAFF', relative: 'FAMILY' },
  vcPrefsMsgs: Object.fromEntries(
    callers.flatMap(({ name, word }) => [
      [`FROM_${word}`, communityHasItOff(`from ${name.toLowerCase()}`)],
      [`TO_${word}`, communityHasItOff(`to ${name.toLowerCase()}`)],
    ]),
  ),
  activity_feed: true,
  daily_checkin: true,
  feed_history_days_v2: 30,
  vantix_mode: 'webRTC',
  vantix_inactive_timer: 600000,
  vantix_fallback_timer: 10000,
  vantix_fallback_btn: false,
  use_xirsys: false,
  ffMpeg: { videoFormat: 'h264', quality: 1080, bitrate: '3M' },
  share: {
    urlNotSupportedMsg:
      'This link can’t be played on the TV. Try sharing a photo, a video or a link to a streaming app.',
  },
  csvInstructions: {
    heading: 'Add a menu from a spreadsheet',
    description: 'Fill in the sample file with your meals, save it as a CSV file, then upload it here.',
    body: [
      'Download the sample file and open it in your spreadsheet program.',
      'Write one meal per row: the date, the meal, and the dishes.',
      'Save the file as CSV.',
      'Upload it, then check the preview before you show it on the TVs.',
    ],
  },
});

/** Texts for refused sign-ins, by the code in the refusal. */
export const errorMessages = {
  default: 'Something went wrong. Please try again, or contact support and mention this code: ',
  email: 'Please check the spelling of your email address.',
  mobile_number: 'Please check your mobile number.',
  user_not_found: {
    email: 'We couldn’t find an account for $VALUE. $TYPE_MSG',
    mobile_number: 'We couldn’t find an account for $VALUE. Check the number, or sign in with your email address.',
  },
  invalid_otp: 'That code doesn’t match. You have $ATTEMPT_REMANING more tries.',
  otp_expired: 'That code has expired. Press Resend Code and we’ll send you a new one.',
  too_many_attempts: 'That was one try too many. Press Resend Code and we’ll send you a new one.',
  link_expired: 'This sign-in link has already been used or has expired. Please ask for a new one.',
  invalid_password: 'That email address and password don’t match. Try again, or reset your password.',
  mobile_number_in_use: 'Another account already uses this mobile number. Please use a different one.',
  invalid_connect_code: 'That invite code doesn’t match anyone. Please check the code on the TV and try again.',
};

/** Which TV boxes can do what, by firmware version. */
export const firmware = {
  check_power_state: { min_version: '8.0.0' },
  console_mic_offline: { min_version: '8.2.0' },
  find_remote: { min_version: '8.4.0' },
  drop_in: { min_version: '9.0.0' },
  call_all_rooms: { min_version: '9.0.0' },
  ringing_countdown_timer: { min_version: '9.0.0' },
  video_call_messaging: { min_version: '8.0.0' },
  call_connect_now: { min_version: '9.0.0' },
  favorite_launch: { min_version: '8.0.0' },
  force_hangup: { min_version: '8.4.0' },
  more_button_vantix: { min_version: '9.0.0' },
  audio_detection: { min_version: '9.2.0' },
  hub_sett_room_sel: { min_version: '8.0.0' },
  hub_sett_vc_aud_inp: { min_version: '8.2.0' },
  hub_sett_vc_cam_beh: { min_version: '8.2.0' },
  hub_sett_rem_backlight: { min_version: '8.0.0' },
  hub_sett_sleep_timer: { min_version: '8.0.0' },
};

/** Features marked as new until the user has opened them. */
export const newFeatures = {
  share_video: false,
  manage_video: true,
  feedback: false,
  feed_disclaimer: true,
  activity_timeline: false,
  activity_feed: false,
};
