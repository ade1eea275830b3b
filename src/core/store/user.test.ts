import { ccFwPermSelector, user, type UserState, userActions } from './user';

test.each([
  [{ min_version: '2.9.0' }, 'v2.10.0', true],
  [{ min_version: '2.9.0' }, '2.3', false],
  [{ min_version: '2.9.0' }, '', false],
  [{ min_version: '1.0', max_version: '2.3.0' }, '2.3.0', true],
  [{ min_version: '1.0', max_version: '2.3.0' }, '2.3.0-1', false],
  [{}, '0.1', true],
  [{ min_version: '2.3' }, '02.3', true],
])('the gate %j for firmware "%s" is %s', (gate, version, allowed) => {
  const state: UserState = { ...user.initial, ccFwConfig: { drop_in: gate } };
  expect(ccFwPermSelector(state, 'drop_in', version)).toBe(allowed);
  expect(ccFwPermSelector(user.initial, 'drop_in', version)).toBe(false);
});

test('the role follows the selected community, whose id may come as a number', () => {
  const facilities = [{ id: '5', name: 'Maple Court', roles: ['staff', 'admin'] }];
  const signedIn = user.reducer(
    { ...user.initial, profile: { id: '1', role: 'admin', facilities } },
    { type: 'start' },
  );
  expect(user.reducer(signedIn, userActions.setSelectedCommunityId(5 as never)).profile?.role).toBe('staff');
  expect(user.reducer(signedIn, userActions.setSelectedCommunityId('9')).profile?.role).toBeUndefined();
});
