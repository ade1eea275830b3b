import '@/core/store/appStore';
import { reportSendToOptions } from '@/core/config/options';
import { editsOf } from '@/core/forms/editsOf';
import { newReminder, type NewReminder } from '@/core/records/reminderDraft';

import { requestOf } from './draft.logic';
import { type Parts, partsOf, requestIn } from './parts.logic';

const [admins, staff] = reportSendToOptions;
type Fields = Partial<NewReminder>;

test.each<[string, NewReminder['type'], opened: Fields, colleague: Fields, mine: Fields]>([
  [
    'its start and its end',
    'public_reminder',
    { repeat: 'Every Day', repeatEndDateTime: '2026-05-01T09:00:00' },
    { repeatEndDateTime: '2026-04-01T09:00:00' },
    { startDateTime: '2026-04-15T09:00:00' },
  ],
  [
    'who gets its reports',
    'wellness',
    { selectedSendToOptions: [admins!, staff!] },
    { selectedSendToOptions: [staff!] },
    { selectedSendToOptions: [admins!] },
  ],
])('of a reminder, %s are saved as they were checked here', async (_, type, opened, colleague, mine) => {
  const draft = { ...newReminder(type, false), startDateTime: '2026-03-01T09:00:00', ...opened };
  const written = (changes: Fields) => requestOf({ ...draft, ...changes }, { communityId: '1' });
  const now = partsOf(written({ ...colleague, title: 'Coffee' }));
  const edits = editsOf<Parts>(partsOf(written({})), async () => ({ ok: true, data: now }));
  const send = jest.fn(async (_request: object) => ({ ok: true as const, data: {} }));
  await edits.saveWhole(partsOf(written(mine)), (whole) => send(requestIn(whole, written(mine))));
  // The order of the fields counts too.
  expect(Object.entries(send.mock.calls[0]![0])).toEqual(Object.entries({ ...written(mine), label: 'Coffee' }));
});
