import type { Relative } from '@/core/records/residents';

import { accountName, contactOrder, permissionRow, revokeLines } from './contacts.logic';

const contact = (name: string, email: string, more: Partial<Relative> = {}): Relative => ({
  uuid: email,
  admin: false,
  user: { name, email, confirmed_at: '2025-01-01' },
  ...more,
});
const pending = (email: string) => contact('', email, { user: { email, confirmed_at: null } });

test('administrators come first, the invited last, and the user before all', () => {
  const contacts = [
    pending('z@x.org'),
    contact('Carl 10', 'c10@x.org'),
    contact('Carl 2', 'c2@x.org'),
    pending('a@x.org'),
    contact('Zoe', 'zoe@x.org', { admin: true }),
    contact('Neither', 'n@x.org', { admin: undefined }),
  ];
  const emails = (search: string, own?: string) => contactOrder(contacts, search, own).map(({ user }) => user.email);
  expect(emails('')).toEqual(['zoe@x.org', 'c2@x.org', 'c10@x.org', 'a@x.org', 'z@x.org']);
  expect(emails('', 'c10@x.org')[0]).toBe('c10@x.org');
  expect(emails('CARL')).toEqual(['c2@x.org', 'c10@x.org']);
  expect(accountName({ first_name: 'Ann', last_name: '', email: 'ann.lee@x.org' })).toBe('ann.lee');
});

const all = { community: true, resident: true, autoConnect: true, passive: false };
test.each([
  ['allow_video_call', true, { ...all, community: false }, { on: false, disabled: true, note: 'community' }],
  ['allow_video_call', true, { ...all, resident: false }, { on: false, disabled: true, note: 'resident' }],
  ['allow_video_call', true, all, { on: true }],
  ['allow_auto_connect', true, { ...all, autoConnect: false }, undefined],
  ['allow_auto_connect', true, all, { on: true }],
  ['allow_auto_connect', false, all, { on: false, disabled: true, note: 'needsCalls' }],
  ['allow_auto_connect', false, { ...all, passive: true }, { on: true, dimmed: 'subtitle' }],
  ['control_tv', false, { ...all, community: false }, { on: true }],
])('%s while calls are %p: %#', (key, mayCall, rights, row) => {
  const entry = { key, title: '', value: true };
  const shown = permissionRow(entry, [{ key: 'allow_video_call', title: '', value: mayCall }], rights);
  if (row) expect(shown).toMatchObject(row);
  else expect(shown).toBeUndefined();
});

test('only the primary administrator hears what else is lost; a placeholder is filled once', () => {
  const texts = [
    { text: '${residentName}: ${residentName}', admin: false as const },
    { text: { dci_owner: 'owner', mirun_dci_owner: 'dth' }, admin: true as const },
  ];
  const names = { residentName: 'Ann', linkedRelativeEmail: '' };
  expect(revokeLines(texts, false, 'dci_owner', names)).toEqual(['Ann: ${residentName}']);
  expect(revokeLines(texts, true, 'mirun_dci_owner', names)[1]).toBe('dth');
});
