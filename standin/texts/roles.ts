/**
 * Maps a role name to the features it may use and to the filter and sort lists it gets. Three
 * permission lists feed byRole, which both exported functions consult: permissionsOf turns the
 * matching list into true/false flags, and filtersOf decides between the full set of lists and an
 * empty object. Everything except those flags is built once on loading and shared between calls.
 */
const STAFF = [
  'assist_request',
  'reminders',
  'events',
  'groups',
  'communications',
  'send_special_announcement',
  'broadcast',
  'show_wellness_trigger',
  'reminder_analytics',
  'resident_preferences',
  'resident_edit',
  'resident_contacts',
  'manage_favorites',
  'private_reminders',
  'find_remote',
];
/**
 * Administrators get the 15 staff permissions plus these three, 18 in total. Because of the
 * spread, a name added to STAFF reaches administrators too.
 */
const ADMINISTRATOR = [...STAFF, 'facility_settings', 'room_preferences', 'apt_remote_config'];
/**
 * Listed separately instead of extending STAFF: four names overlap with it, such as find_remote,
 * and the other four, such as daily_checkin, are granted to no other role.
 */
const FAMILY = [
  'resident_nickname_edit',
  'resident_contacts',
  'manage_favorites',
  'private_reminders',
  'find_remote',
  'activity_feed',
  'daily_checkin',
  'stay_in_touch',
];

/**
 * Three roles point at the same ADMINISTRATOR array, so they can't differ without a list of their
 * own. A role added here also receives the filters from filtersOf, which excludes only relative.
 */
const byRole: Record<string, string[]> = {
  admin: ADMINISTRATOR,
  manager: ADMINISTRATOR,
  cms_admin: ADMINISTRATOR,
  staff: STAFF,
  relative: FAMILY,
};
/**
 * The Set drops the four names that both lists contain: 18 + 8 - 4 leaves 22. STAFF needs no
 * mention because ADMINISTRATOR already includes it.
 */
const all = new Set([...ADMINISTRATOR, ...FAMILY]);

/**
 * Returns a new object on each call, so a caller may change its copy. For 'staff' it holds 22
 * keys, 15 true and 7 false; for 'relative', 8 true and 14 false.
 */
export const permissionsOf = (role: string) => {
  // Role names are matched exactly, including case: 'Staff' finds nothing here.
  const granted = byRole[role];
  // Walking the full set rather than the granted list gives a refused permission an explicit
  // false. A role without a list, such as 'guest', gets {}, where each permission reads as
  // undefined instead.
  return granted ? Object.fromEntries([...all].map((name) => [name, granted.includes(name)])) : {};
};

/**
 * Turns { Daily: 'Daily' } into [{ id: 'Daily', name: 'Daily' }]. Options keep the order in which
 * they are written, but integer-like keys such as '2' would move to the front.
 */
const choices = (names: Record<string, string>) => Object.entries(names).map(([id, name]) => ({ id, name }));
/**
 * Starts with an empty children list, new for each call. rest is spread last, so it can add a
 * field such as permission or override a default above it.
 */
const filledByApp = (id: string, name: string, rest = {}) => ({
  id,
  name,
  children: [],
  multiselect: true,
  sticky: true,
  ...rest,
});

/**
 * The permission, includes and excludes fields are plain data that this module passes on without
 * evaluating. An entry without multiselect, such as Recurrence, leaves that field undefined rather
 * than false.
 */
const filters = {
  resident_filter_config: [
    {
      id: 'Apartment Type',
      name: 'Apartment Type',
      children: choices({ Resident: 'Apartments', Community: 'Community Spaces' }),
    },
    {
      id: 'Status',
      name: 'Status',
      multiselect: true,
      children: [
        { id: 'misscall', name: 'Missed Calls' },
        { id: 'missmsg', name: 'Unread Messages' },
        { id: 'Open Wellness Check', name: 'Open Wellness Check', permission: { module: 'GlobalWellnessCheck' } },
      ],
    },
    {
      id: 'systemissues',
      name: 'TV and Console',
      multiselect: true,
      children: choices({
        tvon: 'TV On',
        tvoff: 'TV Off',
        'TV Unknown': 'TV Power Unknown',
        offline: 'Console Offline',
        lowbattery: 'Low Remote Battery',
        remotedisconnected: 'Remote Disconnected',
        cameradisconnected: 'Camera Disconnected',
        mspdisconnected: 'Smart Plug Disconnected',
        mspfallback: 'Smart Plug Fallback',
        mspnotcallibrated: 'Smart Plug Not Calibrated',
        mspnotconfigured: 'Smart Plug Not Configured',
        controlcentersetup: 'Console in Setup',
      }),
    },
    {
      id: 'location_status',
      name: 'Apartment Status',
      multiselect: true,
      children: choices({
        apartment_occupied: 'Occupied',
        apartment_unoccupied: 'Empty',
        control_center_installed: 'Console Installed',
        no_control_center_installed: 'No Console Installed',
      }),
    },
    filledByApp('publicGroups', 'Public Groups', { permission: { module: 'Group' } }),
    filledByApp('privateGroups', 'Private Groups', { permission: { module: 'Group' } }),
    filledByApp('careSettings', 'Care Settings', { permission: { module: 'Group' } }),
    filledByApp('Assist Requests', 'Assist Requests', { permission: { module: 'AssistRequest' } }),
  ],
  reminder_filter_config: [
    { id: 'All Notifications', name: 'All Notifications' },
    { id: 'Recurrence', name: 'Recurrence', children: choices({ Daily: 'Daily', Weekly: 'Weekly' }) },
  ],
  reminder_sort_config: choices({
    execution_time: 'Next Up',
    title: 'Title',
    desc: 'Description',
    time: 'Time of Day',
    recent: 'Recently Added',
  }),
  assist_req_sort_config: [
    { id: 'updated_date', name: 'Last Updated' },
    { id: 'opened_date', name: 'Date Opened' },
    { id: 'resident', name: 'Resident', excludes: ['resident'] },
    { id: 'assigned', name: 'Assigned To', includes: ['assigned'] },
    { id: 'room_number', name: 'Apartment', excludes: ['resident', 'resolved'] },
    { id: 'resolved_date', name: 'Date Resolved', includes: ['resolved'] },
  ],
  assist_req_filter_config: [filledByApp('assist_requests', 'Assist Requests')],
  resolved_assist_req_filter_config: [
    filledByApp('resolved_by', 'Resolved By'),
    filledByApp('categories', 'Categories'),
    filledByApp('assist_requests', 'Assist Requests'),
  ],
  resident_assist_req_filter_config: [
    filledByApp('assigned_to', 'Assigned To'),
    filledByApp('assist_requests', 'Assist Requests'),
  ],
  group_filter_config: choices({ 'All Groups': 'All Groups', 'Unread Chat': 'Unread Chat' }),
  communication_sort_config: choices({
    DINING: 'Dining',
    CALENDAR: 'Calendar',
    PHOTOS: 'Photos',
    ARCHIVE: 'Archive',
    WEB_FAVOURITES: 'Web Pages',
  }),
  communications_api_items: [
    { id: 'grove', name: 'Grove', external_type: 'grove' },
    { id: 'emenu', name: 'eMenu Choice', external_type: 'emenu' },
  ],
};

/**
 * Hands the same filters object to each qualifying role, so a caller that modifies it changes it
 * for the others. 'relative' and an unlisted role such as 'guest' get a new {}, where looking up a
 * list gives undefined.
 */
export const filtersOf = (role: string) => (role in byRole && role !== 'relative' ? filters : {});
