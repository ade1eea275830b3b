import { defineArea } from '@/core/routes/area';

/** The administration of a community, and its apartments. */
export const community = defineArea({
  name: 'community',
  screens: [
    'FACILITY_PREFS',
    'FACILITY_PREFS_INDEX',

    // Accounts and invitations
    'FACILITY_PREFS_MANAGEMENT_ACCOUNTS',
    'COMMUNITY_ADMINS_SCREEN',
    'ADMIN_INVITE_SCREEN',
    'COMMUNITY_CONTACTS_SCREEN',
    'FACILITY_LINKED_ACCOUNTS_DETAILS',
    'COMM_INVITE_RES_SELECT_SCREEN',
    'COMM_INVITE_EMAIL_SCREEN',

    // Do not disturb
    'FACILITY_PREFS_DND',
    'FACILITY_PREFS_DND_CALLS_PREF',

    // Care settings
    'MANAGE_CARE_SETTINGS',

    // The community's own details
    'EDIT_COMMUNITY_SCREEN',
    'COMMUNITY_FILTER_SCREEN',

    // Apartments and community spaces
    'ROOMS',
    'ROOM_INDEX',
    'EDIT_APARTMENT_NAVIGATOR',
    'EDIT_APARTMENT_INDEX',
    'APARTMENT_SELECT_RESIDENT',
    'FACILITY_PREFS_ADD_APARTMENT',
    'EDIT_RESIDENT_APARTMENT_INDEX',
    'FACILITY_PREFS_ADD_ROOM_INDEX',
    'EDIT_ROOM_INDEX',
    'EDIT_ROOM_ROOM_TYPE',
    'ROOM_COMM_SPACE_NOTIF_PREFS',
  ],
  load: () => import('./community.screens'),
});
