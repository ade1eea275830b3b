import { defineArea } from '@/core/routes/area';

/** The administration of a community, and its apartments. */
export const community = defineArea({
  name: 'community',
  screens: [
    'FACILITY_PREFS',
    'FACILITY_PREFS_INDEX',

    // Accounts and invitations
    'COMMUNITY_CONTACTS_SCREEN',
    'FACILITY_LINKED_ACCOUNTS_DETAILS',

    // Do not disturb

    // Care settings

    // The community's own details

    // Apartments and community spaces
  ],
  load: () => import('./community.screens'),
});
