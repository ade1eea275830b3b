import { byAccount } from './contacts.logic';

test('an account with several residents is listed once, with the rights of each link', () => {
  const emily = { id: '9', name: 'Emily' };
  const link = (uuid: string, admin: boolean) => ({ uuid, admin, user: emily });
  const accounts = byAccount([
    { resident: { id: '1', name: 'Ann' }, relatives: [link('a', true), link('a2', true)] },
    { resident: { id: '2', name: 'Bob' }, relatives: null },
    { resident: null, relatives: [link('gone', true)] },
    { resident: { id: '3', name: 'Eva' }, relatives: [link('e', false)] },
  ]);
  expect(accounts).toMatchObject([
    {
      uuid: 'a',
      user: emily,
      residents: [
        { id: '1', uuid: 'a', admin: true },
        { id: '3', uuid: 'e', admin: false },
      ],
    },
  ]);
});
