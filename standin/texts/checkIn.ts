/*
 * Holds the texts, choices and example check-ins for the Daily Check-In and the Wellness Check.
 * The example times are worked out once, when the module loads, and don't move on afterwards, so
 * the examples grow older while the process runs. `sample` fills in an ordinary check-in, and the
 * entries of `daily_checkin_tests` change only what sets each case apart.
 */
import { minutesAgo, wallClock } from '../world/clock';

const reason = (id: string, name: string) => ({ id, name });

/**
 * Both clearing lists put their own 'fine' in front of these. An id is unique only within its
 * list: 'away' and 'other' also occur in `daily_checkin_reasons`, under other names. The example
 * cleared by a contact repeats the text of 'talked' by hand, so change the two together.
 */
const cleared = [
  reason('talked', 'I talked to them'),
  reason('visited', 'I saw them in person'),
  reason('away', 'They’re away from home'),
  reason('other', 'Other'),
];

/**
 * The examples are all placed around this moment. If the module loads at 12:00, it is 10:25, and
 * the contact's clearing, 70 minutes before loading, falls at 10:50, after it.
 */
const alertTime = minutesAgo(95);
/**
 * The resident's answer comes before the alert time: 9:07 when that is 10:25.
 */
const answered = wallClock(alertTime.minus({ minutes: 78 }));

/**
 * `fields` is spread last, so it replaces any default, but only at the top level: a new `picture`
 * must bring both of its addresses. Without `fields`, yesterday's check-in counts as answered and
 * today's has no `cleared_at`. With an alert time of 10:25, the last answer was yesterday at 9:05,
 * and the next run is tomorrow at 10:25. An undefined `status` drops out when the object is turned
 * into JSON.
 */
const sample = (id: number, title: string, status: string | undefined, fields = {}) => ({
  id,
  title,
  status,
  last_checkin_date: wallClock(alertTime.minus({ minutes: 80, days: 1 })),
  notify: true,
  previous_exec_status: 'RESIDENT_ACKNOWLEDGED',
  last_exec_time: wallClock(alertTime),
  last_exec_time_utc: wallClock(alertTime.toUTC()),
  next_exec_time: wallClock(alertTime.plus({ days: 1 })),
  alert: 120,
  photo_ack: false,
  photo_status: '',
  picture: { url: '', thumbnail_url: '' },
  dci_owner_email: 'home@example.com',
  created_by_name: 'Claire Ellis',
  ...fields,
});

/** Daily Check-In and Wellness Check. */
export const checkInTexts: Record<string, unknown> = {
  daily_checkin_info: {
    title: 'Good morning, ${RESIDENT_NAME}!',
    message: 'Press the button to let your family know you’re up.',
    photo_message: 'Press the button to send your family a photo.',
    button: 'I’m Up',
    photoIncludeOptions: [
      { id: 'notInclude', name: 'Without a photo', desc: 'One press of the remote is all it takes.' },
      {
        id: 'include',
        name: 'With a photo',
        desc: 'You’ll see a smile along with the check-in.',
        disclaimer:
          'When ${RESIDENT_NAME} presses the button, the camera on the TV takes one photo and sends it to you.',
        disclaimer_confirm: 'Please ask first whether that’s all right.',
      },
    ],
  },
  start_alert_time_info: [
    'The Daily Check-In appears on the TV at the start time, as soon as the TV is on.',
    'Pressing “+” on the remote answers it. If nobody has by the alert time, we’ll let you know.',
  ],
  start_alert_time_more_info: [
    'Choose a start time when your loved one is usually up.',
    'Leave at least an hour before the alert time, so that nobody feels rushed.',
    'An answer before the start time counts too.',
  ],
  contact_visibility_info: {},
  alert_update_interval_info: [
    'While a check-in is open, we remind your contacts at this interval.',
    'The reminders stop as soon as your loved one answers or a contact clears the check-in.',
  ],
  alert_interval_options: [
    [30, '30 minutes'],
    [60, '1 hour'],
    [120, '2 hours'],
    [240, '4 hours'],
  ].map(([id, name]) => ({ id, name })),
  whats_daily_checkin: [
    'Every morning, a friendly message appears on your loved one’s TV.',
    'IMG:a',
    'One press of the remote, and you know that the day has started well.',
    'If nobody answers by the time you choose, we’ll let you and your family know, so that someone can call or stop by.',
  ],
  daily_checkin_reasons: [
    reason('not_needed', 'We’re in touch every day anyway'),
    reason('forgets', '${RESIDENT_NAME} forgets to answer'),
    reason('bothers', '${RESIDENT_NAME} doesn’t like it'),
    reason('alerts', 'Too many alerts'),
    reason('away', '${RESIDENT_NAME} is away for a while'),
    reason('other', 'Another reason'),
  ],
  daily_checkin_tests: [
    sample(1, 'Just turned on', undefined, { last_checkin_date: '', previous_exec_status: '' }),
    sample(2, 'Waiting', 'FIRST_ALERT_NOTIFIED'),
    sample(3, 'Overdue', 'NOTIFIED'),
    sample(4, 'Answered with the remote', 'RESIDENT_ACKNOWLEDGED', {
      cleared_at: answered,
      cleared_by: { name: 'Joan Ellis' },
    }),
    sample(5, 'Cleared by a contact', 'ADMIN_ACKNOWLEDGED', {
      cleared_at: wallClock(minutesAgo(70)),
      cleared_by: { name: 'Claire Ellis' },
      message: 'I talked to them',
    }),
    sample(6, 'Answered with a photo', 'RESIDENT_ACKNOWLEDGED', {
      cleared_at: answered,
      cleared_by: { name: 'Joan Ellis' },
      photo_ack: true,
      photo_status: 'captured',
      picture: { url: '/pictures/joan-ellis.svg', thumbnail_url: '/pictures/joan-ellis.svg' },
    }),
    sample(7, 'Answered, but the camera was off', 'RESIDENT_ACKNOWLEDGED', {
      cleared_at: answered,
      photo_ack: true,
      photo_status: 'web_cam_off',
    }),
    sample(8, 'Waiting, yesterday’s expired', 'FIRST_ALERT_NOTIFIED', { previous_exec_status: 'NOTIFIED' }),
    sample(9, 'Overdue, yesterday’s expired, owned by another', 'ACKNOWLEDGED', {
      previous_exec_status: 'NOTIFIED',
      dci_owner_email: 'ben@example.com',
    }),
  ],
  clear_daily_checkin_reasons: [reason('fine', '${RESIDENT_NAME} is fine'), ...cleared],
  clear_wellness_reasons: [reason('fine', 'All is well'), ...cleared],
};
