/** A choice that screens list by `name`, in this order, and send by `id`. */
export type Option<Id = string> = { id: Id; name: string };

const choices = (...rows: [id: string, name: string][]): readonly Option[] => rows.map(([id, name]) => ({ id, name }));

/** Texts by the code that a server or a TV box reports; a code that it lacks gives nothing. */
type Texts = Readonly<Record<string | number, string>>;

export const reminderRepeatItems = choices(
  ['once', 'Once (does not repeat)'],
  ['day', 'Every Day'],
  ['week', 'Every Week'],
  ['two_weeks', 'Every 2 Weeks'],
  ['month', 'Every Month'],
  ['year', 'Every Year'],
  ['custom', 'Custom'],
);

export const reminderFrequenctItems = choices(['Daily', 'Daily'], ['Weekly', 'Weekly']);

export const autoDismissOptions = choices(
  ['15', '15 minutes after'],
  ['30', '30 minutes after'],
  ['60', '1 hour after'],
  ['120', '2 hours after'],
  ['240', '4 hours after'],
  ['720', '12 hours after'],
  ['1440', '24 hours after'],
  ['0', 'Never'],
);

export const optionalBehavior = choices(['TV_ON', 'Turn on TV'], ['RINGTONE_PLAYBACK', 'Play Chime']);

export const allReminderTriggers: readonly (Option & { interval: string })[] = [
  { id: '0', name: 'On Mirun or + Button Press', interval: 'MIRUN_BUTTON' },
  { id: '1', name: 'On Any Button Press', interval: 'ANY_BUTTON' },
  { id: '2', name: 'Automatic', interval: 'AUTOMATIC' },
];

export const automatedActionTypes: readonly { id: string; title: string; description: string }[] = [
  {
    id: 'MIRUN_BUTTON',
    title: 'Yes / No Action',
    description: 'If Yes is selected, the TV performs an action like tuning to a channel.',
  },
  {
    id: 'ANY_BUTTON',
    title: 'Automatic Action',
    description: 'An action like tuning to a channel is automatically performed when the reminder is acknowledged.',
  },
  {
    id: 'AUTOMATIC',
    title: '15 Second Automatic Action',
    description: 'After 15 seconds, the TV performs an action like tuning to a channel.',
  },
];

export const sendToOptions: readonly (Option<number> & { value: string })[] = [
  { id: 0, name: 'All Residents', value: 'ALL_RESIDENTS' },
  { id: 1, name: 'All Apartments', value: 'ALL_ROOMS' },
];

export const reportSendToOptions: readonly (Option<number> & { value: string })[] = [
  { id: 1, name: 'All Admins', value: 'ALL_ADMINS' },
  { id: 2, name: 'All Staff', value: 'ALL_STAFF' },
];

export const intervalOptions: readonly (Option<number> & { value: number })[] = [
  { id: 1, name: '30 minutes after', value: 30 },
  { id: 2, name: '1 hour after', value: 60 },
  { id: 3, name: '1.5 hours after', value: 90 },
  { id: 4, name: '2 hours after', value: 120 },
];

/** The entries that head the filter lists. */
export const filterDefaults = {
  notification: [{ id: 'All Notifications', name: 'All Notifications', category: 'All Notifications' }],
  group: [{ id: 'All Groups', name: 'All Groups', category: 'All Groups' }],
};

/** A call in one of these can still be answered. */
export const incomingCallProgressStatuses: readonly string[] = ['', 'started', 'initializing', 'connecting', 'ringing'];

// What the state document of a TV box reports of its smart plug, its remote and its board
export const MSP_STATUS: Texts = { 0: 'Not Configured', 1: 'Online', 2: 'Fallback', 3: 'Disconnected' };

/** For smart plugs of the model "BT". */
export const MSP_BT_STATUS: Texts = { 0: 'Not Configured', 1: 'Connected', 2: 'Fallback', 3: 'Disconnected' };

export const REMOTE_STATE: Texts = {
  0: 'Idle',
  1: 'Scan',
  2: 'Pairing...',
  3: 'Paired, disconnected',
  4: 'Configure',
  5: 'Connected',
  6: 'Unpaired',
  7: 'OTA',
};

export const REMOTE_MODEL: Texts = {
  0: 'Unknown',
  1: 'Q2',
  2: 'V5',
  3: 'V5.1',
  4: 'Pellam',
  5: 'Generic',
  6: 'V5.1.1',
  7: 'ZorvekProto',
  8: 'ZorvekZK1',
  9: 'ZorvekZK2',
};

export const BOARD_MODEL: Texts = { K3: 'V5', K4: 'V5.1', K5: 'Zorvek', Zorvek: 'Zorvek' };

/** The key names are the app's, the values the servers': they cross over at SIMPLIFIED_PASSIVE. */
export const USAGE_MODE = {
  ALL: 'ALL_FEATURES',
  PASSIVE: 'PASSIVE',
  SIMPLIFIED_PASSIVE: 'SIMPLIFIED_PASSIVE_OLD',
  SIX_BUTTON_PASSIVE_MODE: 'SIMPLIFIED_PASSIVE',
} as const;

/** The modules of a community whose own list can't be loaded. */
export const basePackageFeatures: readonly string[] = [
  'Resident',
  'Room',
  'Group',
  'Community',
  'Announcement',
  'VideoCall',
  'RemoteRemote',
  'CommunityFavs',
  'RoomFavs',
  'ResidentFavs',
];

export const facilitySettingsOptions = [
  { id: 'switch_community', name: 'Switch Community', pic_key: 'switch_community' },
  { id: 'edit_community', name: 'Edit Community', pic_key: 'edit' },
] as const;

export const userAccountSettingOption = [
  { id: 'manage_account', name: 'Manage Account', pic_key: 'black_gear' },
  { id: 'logout', name: 'Log Out', pic_key: 'logout', textColor: 'magenta_5' },
] as const;

/** Why a photo is missing, by the reason that the server reports. */
export const camMsgs: Readonly<Record<'dailyCheckIn' | 'activityFeed', Texts>> = {
  dailyCheckIn: {
    web_cam_off: 'The camera was not connected at time of check-in.',
    on_going_video_call: 'Video call was active at time of check-in, so no photo was taken.',
    web_cam_in_use: 'The camera was in use at time of check-in, so no photo was taken.',
    '': '',
  },
  activityFeed: {
    web_cam_off: 'The webcam was not connected when this event happened.',
    on_going_video_call: 'A photo could not be taken because there was an ongoing video call when this event happened.',
    web_cam_in_use: 'The camera was in use when this event happened.',
    media_deleted: 'This photo was deleted.',
    media_expired: 'Photos for this day have expired.',
    drop_in_active: 'A photo could not be taken because someone was using Drop In when this event happened.',
    '': '',
  },
};
