import { createRateLimit } from './rateLimit';

it('lets no more through than the limit until the next minute begins', () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockReturnValue();
  const admit = createRateLimit(2);
  admit();
  admit();
  expect(admit).toThrow('Rate limit exceeded');
  jest.advanceTimersByTime(60_000);
  expect(admit).not.toThrow();
  jest.useRealTimers();
});
