import { renderHook } from '@testing-library/react-native';
import type { View } from 'react-native';

import { dispatch, getState } from '@/core/store/access';
import { openPopups, userActions } from '@/core/store/user';

import { useSteadyPage } from './useSteadyPage';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  dispatch(userActions.closePopupAlert());
});

/** Where the buttons stand one after the other; in a browser, a covered page has no width. */
const covered = { top: 0, width: 0 };
const at = (top: number) => ({ top, width: 358 });

test.each([
  ['a late card has just pushed the page down', [at(200), at(420)], 100, 1],
  ['the person has had time to see it', [at(200), at(420)], 600, 0],
  ['the buttons are still under the finger', [at(200), at(206)], 100, 0],
  ['the page is back from under a call', [at(200), covered, at(200)], 10, 0],
])('a touch when %s', async (_, places, later, questions) => {
  const { result } = await renderHook(useSteadyPage);
  const { anchor, page, isMeant } = result.current;
  for (const { top, width } of places) {
    anchor.current = { measure: (tell) => tell(0, top, width, 0, 0, 0) } as View;
    page.onLayout();
  }
  jest.advanceTimersByTime(later);
  page.onStartShouldSetResponderCapture();
  jest.advanceTimersByTime(1000);
  void isMeant({ heading: 'Call Ann Lee?', submitTxt: 'Video Call' });
  expect(openPopups(getState())).toHaveLength(questions);
});
