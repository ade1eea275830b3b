/** The community's own call options; the app configuration says which option each flag stands for. */
export const callFlags: Record<string, string> = {
  calls_to_admin: 'TO_ADMIN',
  calls_to_staff: 'TO_STAFF',
  calls_to_resident: 'TO_RESIDENT',
  calls_to_family: 'TO_FAMILY',
  calls_from_admin: 'FROM_ADMIN',
  calls_from_staff: 'FROM_STAFF',
  calls_from_resident: 'FROM_RESIDENT',
  calls_from_family: 'FROM_FAMILY',
};

const EVERYONE = [
  'VideoCall',
  'AutoconnectVideoCall',
  'Chat',
  'Family',
  'Reminder',
  'RemoteRemote',
  'ResidentFavs',
  'Resident',
  'Room',
  'Community',
];
const STAFFED = [
  'ToAdminVideoCall',
  'AdminToResidentMessage',
  'ResidentResidentVideoCall',
  'GlobalReminder',
  'GlobalWellnessCheck',
  'Announcement',
  'Broadcast',
  'AssistRequest',
  'Group',
  'Event',
  'Communication',
  'RoomFavs',
  'CommunityFavs',
];

/** A senior-living community with its own staff, and a community of families who have the service at home. */
export const packages = {
  staffed: {
    modules: [...EVERYONE, ...STAFFED],
    flags: {
      show_dth_setup: false,
      show_reminders: true,
      show_events: true,
      show_wellness_trigger: true,
      show_broadcast: true,
      show_ugc_controls: true,
      show_drop_in: false,
      show_control_phone: false,
      mirun_talk: false,
    },
  },
  atHome: {
    modules: EVERYONE,
    flags: {
      show_dth_setup: true,
      show_reminders: true,
      show_events: false,
      show_wellness_trigger: false,
      show_broadcast: false,
      show_ugc_controls: true,
      show_drop_in: true,
      show_control_phone: true,
      mirun_talk: true,
    },
  },
};
