import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { getZone } from './community';
import { currentTimeInTimeZone, getTimeInTimeZone, getTimeInTimeZoneFromFormat } from './communityTime';
import { DateLib } from './dates';
import { readingNow } from './readingNow';

const select = (id: string) => appStore.dispatch(userActions.setSelectedCommunityId(id));

beforeAll(() => {
  const facilities = [
    { id: '7', name: 'Elm Court', zone: 'PST', time_zone: 'America/Los_Angeles', roles: ['admin'] },
    { id: '8', name: 'Birch House', zone: 'CET', time_zone: 'Europe/Berlin', roles: ['staff'] },
    { id: '10', name: 'Pine Row', zone: 'XST', time_zone: 'America/Nowhere', roles: ['staff'] },
  ];
  appStore.dispatch(userActions.setProfile({ id: '1', facilities }));
});
beforeEach(() => select('8'));
afterEach(() => jest.useRealTimers());

it.each([
  ['', { tz: 'PST', tzone: 'America/Los_Angeles' }],
  ['8', { tz: 'CET', tzone: 'Europe/Berlin' }],
  ['9', { tz: undefined, tzone: undefined }],
])('finds the zone of the community "%s"', (id, zone) => {
  select(id);
  expect(getZone()).toEqual(zone);
});

it('labels times with the zone, quoted for either library', () => {
  expect(DateLib('2024-05-01T10:30:00').formatTZ('hh:mm A TZ')).toBe('10:30 AM (CET)');
  expect(getTimeInTimeZone('2024-05-01T10:30:00').formatTZ('h:mm a TZ, MMM dd')).toBe('10:30 AM (CET), May 01');
  select('9');
  expect(DateLib('2024-05-01T10:30:00').formatTZ('hh:mm A TZ')).toBe('10:30 AM');
});

it('shows nothing for a text that is no date', () =>
  expect([DateLib('soon').format('MMM DD'), getTimeInTimeZone('soon').formatTZ('h:mm a TZ')]).toEqual(['', '']));

it.each([
  ['wall-clock time before the clocks change', '2024-03-31T01:30:00', '2024-03-31T01:30:00+01:00'],
  ['wall-clock time after it', '2024-03-31T03:30:00', '2024-03-31T03:30:00+02:00'],
  ['an instant in winter', '2024-03-31T00:30:00Z', '2024-03-31T01:30:00+01:00'],
  ['an instant in summer', '2024-03-31T01:30:00Z', '2024-03-31T03:30:00+02:00'],
])('reads in the community: %s', (_, text, result) => {
  expect(getTimeInTimeZone(text).toISO({ suppressMilliseconds: true })).toBe(result);
});

it('reads a bare clock time as today in the community', () => {
  jest.useFakeTimers({ now: new Date('2024-05-01T23:10:00Z') });
  expect(currentTimeInTimeZone().toISODate()).toBe('2024-05-02');
  expect(getTimeInTimeZoneFromFormat('07:15', 'HH:mm').toISO()).toBe('2024-05-02T07:15:00.000+02:00');
});

it.each([
  ['where the TVs stand', '8', '2024-05-02T00:10:00'],
  ['on this phone where no community is selected', '9', '2024-05-01T18:10:00'],
  ['on this phone when it doesn’t know the zone', '10', '2024-05-01T18:10:00'],
])('the clock is read %s', (_, community, reading) => {
  jest.useFakeTimers({ now: new Date('2024-05-01T22:10:00Z') });
  select(community);
  expect(readingNow()).toBe(reading);
  expect(currentTimeInTimeZone().toFormat("yyyy-MM-dd'T'HH:mm:ss")).toBe(reading);
});
