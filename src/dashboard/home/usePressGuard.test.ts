import { renderHook } from '@testing-library/react-native';
import type { View } from 'react-native';

import { usePressGuard } from './usePressGuard';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/** Where the buttons stand one after the other; in a browser, a covered page has no width. */
const covered = { top: 0, width: 0 };
const at = (top: number) => ({ top, width: 358 });

test.each([
  ['a late card has just pushed the page down', [at(200), at(420)], 100, true],
  ['the person has had time to see it', [at(200), at(420)], 600, false],
  ['the buttons are still under the finger', [at(200), at(206)], 100, false],
  ['the page is back from under a call', [at(200), covered, at(200)], 10, false],
])('a touch when %s', async (_, places, later, mistaken) => {
  const { result } = await renderHook(usePressGuard);
  const { anchor, page, mayBeMistaken } = result.current;
  for (const { top, width } of places) {
    anchor.current = { measure: (tell) => tell(0, top, width, 0, 0, 0) } as View;
    page.onLayout();
  }
  jest.advanceTimersByTime(later);
  page.onStartShouldSetResponderCapture();
  jest.advanceTimersByTime(1000);
  expect(mayBeMistaken()).toBe(mistaken);
});
