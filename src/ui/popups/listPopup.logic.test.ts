import type { ListPopupItem } from '@/core/records/dialogs';

import { showsTitle, visibleItems, type Viewer } from './listPopup.logic';

const viewer = (given: Partial<Viewer> = {}): Viewer => ({
  communities: 2,
  primaryAdmin: false,
  contactAdmin: false,
  managesCommunity: false,
  facilityConfig: {},
  roleConfig: {},
  moduleConfig: ['Chat'],
  ...given,
});
const dth = { facilityConfig: { show_dth_setup: { show: true } } };
const items: ListPopupItem[] = [
  { id: 'switch_community' },
  { id: 'empty' },
  { id: 'edit_community' },
  { id: 'owner', primary_admin: true },
  { id: 'contacts', contact_admin: true },
  { id: 'dth', is_dth: true },
  { id: 'chat', permission: { module: 'Chat' } },
  { id: 'events', permission: { module: 'Event' } },
];

test.each<[string, Partial<Viewer>, string]>([
  ['several communities', {}, 'switch_community empty chat'],
  ['one community', { communities: 1 }, 'chat'],
  ['an owner', { primaryAdmin: true, contactAdmin: true }, 'switch_community empty owner contacts chat'],
  ['the administration', { managesCommunity: true }, 'switch_community empty edit_community chat'],
  ['the DTH set-up', dth, 'switch_community empty dth chat'],
])('rows with %s', (_, given, shown) => {
  expect(
    visibleItems(items, viewer(given))
      .map(({ id }) => id)
      .join(' '),
  ).toBe(shown);
});

test.each([
  ['mobileAccountSetting', 1, false],
  ['mobileAccountSetting', 2, true],
  ['feedSettings', 1, true],
])('%s with %d communities: title %s', (menu, communities, shown) => {
  expect(showsTitle(menu, viewer({ ...dth, communities }))).toBe(shown);
});
