/**
 * Supplies wording and choice lists about contacts, permissions and community settings, built once
 * on loading. Each relation turns into an object whose id equals its label, so 'Mom' yields { id:
 * 'Mom', name: 'Mom' }; rewording a label therefore changes the id as well, and list order is
 * kept. Readers of revoke_permission must handle two shapes of text: a plain string where admin is
 * false, and an object keyed dci_owner or mirun_dci_owner where admin is true. The ${...} markers
 * stand in single quotes and so remain literal text for later replacement.
 */
const relations = [
  'Mom',
  'Dad',
  'Grandma',
  'Grandpa',
  'Parents',
  'Grandparents',
  'Aunt',
  'Uncle',
  'Spouse',
  'Sibling',
  'Friend',
  'Other',
];

/** Contacts, assist tiles and the community's settings. */
export const peopleTexts: Record<string, unknown> = {
  revoke_permission: {
    body: [
      { text: '${linkedRelativeEmail} can no longer invite or remove contacts of ${residentName}.', admin: false },
      { text: 'They stay connected and can still call and message.', admin: false },
      {
        text: {
          dci_owner: 'They also own the Daily Check-In of ${residentName}. You will own it from now on.',
          mirun_dci_owner:
            'They also own the Daily Check-In of ${residentName}. It pauses until another admin turns it on.',
        },
        admin: true,
      },
    ],
  },
  primary_admin_info: {
    title: 'Primary Admin',
    desc: 'The Primary Admin set up VelmoraTV and looks after the service plan. Their permissions can’t be changed here.',
  },
  resident_relations: relations.map((name) => ({ id: name, name })),
  invite_contact_text: {
    heading: 'Who else would like to stay in touch with #{RESIDENT_NAME}? We’ll send them an email.',
    is_user_admin: 'Should this person be a Contact Admin for #{RESIDENT_NAME}?',
    admin_access: 'Contact Admins can invite and remove contacts, and choose what each contact can do.',
    access_to_features: 'You can change this later in Contacts.',
  },
  assist_tile_types: [
    { type: 'Mirun', title: 'VelmoraTV', description: 'Your staff answers the requests here in the app.' },
    { type: 'Tels', title: 'TELS', description: 'Requests become work orders in TELS.' },
  ],
  facility_prefs: {
    dndPrefs: [
      { id: 'admins', name: 'Administrators', value: 'ADMIN' },
      { id: 'staff', name: 'Staff', value: 'STAFF' },
      { id: 'residents', name: 'Residents', value: 'RESIDENT' },
      { id: 'family', name: 'Family', value: 'FAMILY', permission: { module: 'Family' } },
    ],
  },
};
