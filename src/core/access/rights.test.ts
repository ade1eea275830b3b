import { canInviteAdmins, canManageCommunity } from './rights';

type User = Parameters<typeof canManageCommunity>[0];

const user = (role: string, roleConfig: User['roleConfig'] = {}): User => ({
  profile: { role } as User['profile'],
  roleConfig,
  selectedCommunityId: '12',
});
const administrator = user('manager', null);
const staff = user('staff', { resident_preferences: true });
const trusted = user('staff', { facility_settings: true });
const family = user('relative', { facility_settings: true });

const rights = {
  'opens the community’s administration': canManageCommunity,
  'opens that of another community': (who: User) => canManageCommunity(who, '13'),
  'makes administrators': canInviteAdmins,
};

test.each<[keyof typeof rights, administrator: boolean, staff: boolean, trusted: boolean, family: boolean]>([
  ['opens the community’s administration', true, false, true, false],
  ['opens that of another community', false, false, false, false],
  ['makes administrators', true, false, false, false],
])('who %s', (right, ...expected) =>
  expect([administrator, staff, trusted, family].map((who) => rights[right](who))).toEqual(expected),
);

test('before the role’s permissions have come, nobody is sent away', () => {
  expect(canManageCommunity(user('staff', null))).toBeUndefined();
});
