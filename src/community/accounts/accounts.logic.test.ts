import { accountsOf } from './accounts.logic';

test('who is administrator and staff at once is listed once; other accounts, and remains of one, are in no list', () => {
  const account = (email: string, ...access_levels: string[]) => ({ access_levels, user_detail: { email } });
  const accounts = accountsOf([
    account('ann@example.com', 'manager'),
    account('bob@example.com', 'staff'),
    account('eva@example.com', 'staff', 'manager'),
    account('guest@example.com', 'guest'),
    { access_levels: null, user_detail: { email: 'gone@example.com' } },
  ]);
  expect(accounts).toEqual({
    admins: [{ user: { email: 'ann@example.com' } }, { user: { email: 'eva@example.com' } }],
    staff: [{ user: { email: 'bob@example.com' } }],
  });
});
