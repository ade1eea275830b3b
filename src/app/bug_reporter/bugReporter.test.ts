import { envConfig } from '@/core/config/envConfig';
import { systemAlert } from '@/platform/systemAlert';
import { localService } from '@/testing/localService';

import { bugReporter } from './bugReporter';
import { ticketOf, userForTicket } from './ticket.logic';

jest.mock('@/platform/systemAlert', () => ({ systemAlert: jest.fn() }));
const standin = localService();
const told = () => jest.mocked(systemAlert!).mock.lastCall?.[1];

test.each([
  ['a\r\nb\nc', 'app', 'a b c'],
  ['#QA late', 'qa', ' late'],
  ['#Qa late', 'app', '#Qa late'],
  ['x'.repeat(300), 'app', 'x'.repeat(250)],
  [undefined, 'app', ''],
])('%j goes to "%s"', (desc, project, summary) => {
  const { fields } = ticketOf({
    desc,
    projects: { beta: 'app', qa: 'qa' },
    component: '',
    version: '1',
    environment: 'prod',
    facts: [{ a: 1 }],
  });
  expect(fields).toMatchObject({ project: { key: project }, summary });
  expect(fields.description.endsWith('{"a":1}')).toBe(true);
});

test('the user’s record goes without secrets', () => {
  const profile = { id: '1', access_token: 'SECRET', communities: [{ auth_token: 'SECRET', profile_picture: {} }] };
  expect(userForTicket({ profile, appConfig: {}, filtersConfig: {}, errorMessagesConfig: {} })).toEqual({
    profile: { id: '1', communities: [{}] },
  });
});

test('without a relay it says that it can’t send; a relay that fails makes no ticket, a missing log doesn’t undo one', async () => {
  envConfig.jira.url = '';
  expect(await bugReporter.create({ desc: 'Late' })).toBeUndefined();
  expect(told()).toContain('can’t send bug reports');

  envConfig.jira.url = `${standin.url}/tracker/issue`;
  await standin.control.fail({ path: '/tracker/issue', status: 503, times: 1 });
  expect(await bugReporter.create({ desc: 'Late' })).toBeUndefined();
  expect(told()).toBe('Error submitting the bug. Please try again.');
  expect(await bugReporter.create({ desc: 'Late' })).toEqual({ ok: true, data: { key: 'APP-1' } });
  expect(told()).toBe('Error attaching log file. Please try later. Bug: APP-1');

  jest.mocked(systemAlert!).mockClear();
  expect(await bugReporter.create({ desc: 'Bad call', isForeground: false })).toMatchObject({ data: { key: 'APP-2' } });
  expect(systemAlert).not.toHaveBeenCalled();
});
