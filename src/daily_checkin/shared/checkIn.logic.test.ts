/*
 * Checks the functions of checkIn.logic with one invented check-in: the wording of overdue times,
 * the moment a state becomes outdated, and the blocks of the card for each state and mode. The
 * fixtures checkIn and run are shared, and the cases lay their own status over run before
 * latestState merges the two. Blocks are flattened to strings for comparison, so wording and order
 * are covered, but not which pieces stand out.
 */
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { communityIn } from '@/testing/community';

import { cardBlocks, convertMinutesToHMOverDue, isOutdated, latestState } from './checkIn.logic';

// The community's time zone has to be set before the cases run, because the expected texts are in
// its time.
beforeAll(() => void communityIn('EST', 'America/New_York'));

/**
 * An alert of 120 minutes puts the start two hours before the alert time: a run at 10:00 starts at
 * 08:00, which the texts further down rely on.
 */
const checkIn = {
  id: 7,
  alert: 120,
  photo_ack: true,
  created_by_name: 'Claire',
  next_exec_time: '2026-03-11T10:00:00-04:00',
};
/**
 * Both fields mean the same moment. last_exec_time is the community's wall clock, 10:00 in spite
 * of its Z, while last_exec_time_utc is real UTC: 14:00, or 10:00 in New York at four hours
 * behind.
 */
const run = { reminder_id: 7, last_exec_time: '2026-03-10T10:00:00Z', last_exec_time_utc: '2026-03-10T14:00:00Z' };

// The blanks are part of the expected text. With 60 minutes the empty minutes part leaves three of
// them between "hr" and "overdue".
it.each([
  [0, '  overdue'],
  [1, ' 1 min  overdue'],
  [60, '1 hr   overdue'],
  [90, '1 hr  30 mins  overdue'],
  [125, '2 hrs  5 mins  overdue'],
])('says how long %i minutes are', (minutes, text) => {
  // The extra 30 seconds show that a minute counts only once it is complete: 0 minutes and a half
  // still give no number.
  expect(
    convertMinutesToHMOverDue(
      run.last_exec_time_utc,
      new Date(Date.parse(run.last_exec_time_utc) + minutes * 60_000 + 30_000),
    ),
  ).toBe(text);
});

// A minute on either side of each limit. A waiting check-in changes at its alert time, 10:00; an
// answered one holds until the next start, which is 10:00 on the next day less 120 minutes, so
// 08:00.
it.each([
  ['FIRST_ALERT_NOTIFIED', '2026-03-10T09:59', false],
  ['FIRST_ALERT_NOTIFIED', '2026-03-10T10:01', true],
  ['RESIDENT_ACKNOWLEDGED', '2026-03-11T07:59', false],
  ['RESIDENT_ACKNOWLEDGED', '2026-03-11T08:01', true],
])('%s at %s must have changed: %s', (status, now, outdated) =>
  expect(isOutdated(latestState(checkIn, [{ ...run, status }]), getTimeInTimeZone(now))).toBe(outdated),
);

/**
 * "before" is the status of the run preceding the newest one, and "photo" the photo_status of the
 * newest.
 */
type Case = [
  what: string,
  status: string | undefined,
  mode: 'compact' | 'summary' | 'expanded',
  around: { offline?: true; before?: string; photo?: string },
  blocks: string[],
];

/**
 * The part in brackets isn't shown on the card: the comparison at the end appends the support
 * topic of a line that way.
 */
const offline = 'VelmoraTV control center is offline. Checking in from the TV is not possible. [offline]';
const start = '08:00 AM (EST), Mar 10';
const alert = '10:00 AM (EST), Mar 10';
const expired = 'The previous alert beginning 10:00 AM (EST), Mar 09 expired and was not cleared.';
const last = 'Last check-in: 08:42 AM (EST), Mar 09';
const next = 'Next check-in starts: 08:00 AM (EST), Mar 11';
const remote = `• Mom has not used the VelmoraTV remote since ${start}`;
const tv = '• The TV should have turned on, played a chime, and showed the Check-In message at 10:00 AM (EST).';
const message = '• The Check-In message has not been dismissed from the TV.';
const cleared = 'Cleared  09:10 AM (EST), Mar 10 by Mom';

it.each<Case>([
  ['waiting', 'FIRST_ALERT_NOTIFIED', 'compact', {}, []],
  ['waiting', 'FIRST_ALERT_NOTIFIED', 'summary', {}, [`Check-In started: ${start}`, `Alert starts: ${alert}`]],
  [
    'waiting, offline',
    'FIRST_ALERT_NOTIFIED',
    'expanded',
    { offline: true },
    [
      offline,
      'separator',
      `Check-in started: ${start}`,
      `Alert starts: ${alert}`,
      'clear',
      'separator',
      last,
      'history',
      'footer',
    ],
  ],
  [
    'waiting after an unanswered one',
    'FIRST_ALERT_NOTIFIED',
    'expanded',
    { before: 'NOTIFIED' },
    [
      expired,
      'separator',
      `Today’s Check-in started: ${start}`,
      `Today’s Alert starts: ${alert}`,
      'clear',
      'separator',
      last,
      'history',
      'footer',
    ],
  ],
  [
    'answered, camera off',
    'RESIDENT_ACKNOWLEDGED',
    'compact',
    { photo: 'web_cam_off' },
    [cleared, 'The camera was not connected at time of check-in.'],
  ],
  ['answered', 'RESIDENT_ACKNOWLEDGED', 'summary', {}, [cleared, 'Tap “more” to see photo.']],
  [
    'answered, camera off',
    'RESIDENT_ACKNOWLEDGED',
    'expanded',
    { photo: 'web_cam_off' },
    [cleared, 'The camera was not connected at time of check-in. [web_cam]', 'separator', next, 'history', 'footer'],
  ],
  ['overdue', 'ACKNOWLEDGED', 'summary', {}, [remote]],
  ['overdue', 'NOTIFIED', 'expanded', {}, [remote, tv, message, 'clear', 'separator', last, 'history', 'footer']],
  [
    'overdue, offline',
    'NOTIFIED',
    'expanded',
    { offline: true, before: 'NOTIFIED' },
    [offline, `Alert Started: ${alert}`, remote, tv, message, 'clear', 'separator', expired, last, 'history', 'footer'],
  ],
  ['just turned on', undefined, 'summary', {}, ['Daily check-in was turned on by Claire.']],
  [
    'just turned on',
    undefined,
    'expanded',
    {},
    ['Daily check-in was turned on by Claire.', 'separator', next, 'history', 'footer'],
  ],
])('%s (%s), %s', (_, status, mode, { offline: isOffline = false, before, photo }, blocks) => {
  // Only the resident's answer gets a time of clearing. It is wall-clock time like last_exec_time,
  // so 09:10 appears unchanged in the expected text.
  const cleared_at = status === 'RESIDENT_ACKNOWLEDGED' ? '2026-03-10T09:10:00Z' : null;
  const newest = { ...run, status, cleared_at, ...(photo && { photo_status: photo, picture: { thumbnail_url: '' } }) };
  // Without a status there are no runs at all, as for a check-in that was just turned on. An
  // earlier run is put second, since latestState expects the newest first.
  const state = latestState(checkIn, status ? [newest, ...(before ? [{ reminder_id: 7, status: before }] : [])] : []);
  const shown = cardBlocks(state, {
    name: 'Mom',
    offline: isOffline,
    lastCheckIn: '2026-03-09T08:42:00Z',
    mode,
    phone: false,
    small: false,
  });
  expect(
    shown.map((block) =>
      typeof block === 'string'
        ? block
        : block.line.map((piece) => (typeof piece === 'string' ? piece : piece.text)).join('') +
          (block.support ? ` [${block.support}]` : ''),
    ),
  ).toEqual(blocks);
});
