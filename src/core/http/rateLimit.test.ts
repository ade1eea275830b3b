import { createClient } from './createClient';
import { createRateLimit } from './rateLimit';

it('lets no more through than the limit until the next minute begins', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockReturnValue();
  const admit = createRateLimit(2);
  admit();
  admit();
  expect(admit).toThrow('Rate limit exceeded');
  const { send } = createClient({ baseURL: '', admit });
  expect(await send({ method: 'post', path: 'any' })).toMatchObject({ ok: false, reason: 'notSent' });
  jest.advanceTimersByTime(60_000);
  expect(admit).not.toThrow();
  jest.useRealTimers();
});
