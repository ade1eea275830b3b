import { saveTyped } from './saveTyped';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('no save overtakes another, the newest text is saved last, and what was just typed is saved on leaving', async () => {
  const sent: string[] = [];
  const answers: (() => void)[] = [];
  const form = saveTyped((text: string) => {
    sent.push(text);
    return new Promise<void>((answer) => answers.push(answer));
  });

  form.change('1');
  form.change('10');
  expect(sent).toEqual([]);
  jest.advanceTimersByTime(500);
  expect(sent).toEqual(['10']);

  form.change('10B');
  jest.advanceTimersByTime(500);
  form.change('103');
  form.flush();
  form.flush();
  expect(sent).toEqual(['10']);
  answers[0]!();
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent).toEqual(['10', '103']);
});
