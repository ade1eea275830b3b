import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { WeekCalendar } from './WeekCalendar';

test('the week goes on at midnight on a screen that stays open, and when the phone is taken up again', async () => {
  jest.useFakeTimers({ now: new Date('2026-03-10T23:59:30') });
  await render(
    <Provider store={appStore}>
      <WeekCalendar markedDates={[]} onDayPress={() => {}} />
    </Provider>,
  );
  expect(screen.queryByLabelText('Wednesday, March 11')).toBeNull();
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(screen.getByLabelText('Wednesday, March 11')).toBeVisible();
  expect(screen.queryByLabelText('Wednesday, March 4')).toBeNull();

  const look = (visibility: string) =>
    act(async () => void appStore.dispatch(userActions.updateAppVisibilityState(visibility)));
  await look('background');
  jest.setSystemTime(new Date('2026-03-12T08:00:00'));
  await look('active');
  await act(async () => jest.advanceTimersByTime(0));
  expect(screen.getByLabelText('Thursday, March 12')).toBeVisible();
});
