import { type AccessRecords, allows } from './allows';
import { isCommunityAdmin, isRelative, isUserAnAdmin } from './roles';

const none: AccessRecords = { facilityConfig: null, roleConfig: null, moduleConfig: null };
const loaded: AccessRecords = {
  facilityConfig: { show_drop_in: { show: true }, show_dth_setup: { show: false } },
  roleConfig: { broadcast: true, billing: false },
  moduleConfig: ['Group', 'Reminder'],
};

it.each([
  [undefined, none, true],
  [{}, none, true],
  [{ xtra: null }, none, true],
  [{ xtra: false, module: 'Group' }, loaded, false],
  [{ facility: 'show_drop_in' }, none, false],
  [{ facility: 'show_drop_in' }, loaded, true],
  [{ facility: 'show_dth_setup' }, loaded, false],
  [{ role: 'broadcast' }, none, false],
  [{ role: 'broadcast' }, loaded, true],
  [{ role: 'billing' }, loaded, false],
  [{ module: 'Chat' }, loaded, false],
  [{ modules: ['Chat', 'Group'] }, loaded, true],
  [{ modules: [] }, loaded, false],
  [{ role: 'broadcast', module: 'Chat' }, loaded, false],
])('%j: %#', (permission, records, allowed) => expect(allows(permission, records)).toBe(allowed));

it.each([
  ['Manager', true, true, false],
  ['CMS_ADMIN', true, true, false],
  ['Staff', true, false, false],
  ['Relative', false, false, true],
  ['RELATIVE', false, false, false],
  [undefined, false, false, false],
])('the role %s: staff %s, administrator %s, relative %s', (role, staff, administrator, relative) => {
  expect([isUserAnAdmin(role), isCommunityAdmin(role), isRelative(role)]).toEqual([staff, administrator, relative]);
});
