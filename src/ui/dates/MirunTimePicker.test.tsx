import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/appStore';
import { communityIn } from '@/testing/community';

import { MirunTimePicker } from './MirunTimePicker';

const onDone = jest.fn();
const picker = () => (
  <Provider store={appStore}>
    <MirunTimePicker visible testID="wheel" onDone={onDone} />
  </Provider>
);
const choose = (time: string) =>
  fireEvent(screen.getByTestId('wheel'), 'valueChange', {}, new Date(`2026-03-10T${time}:00Z`));

test('what is chosen stays while the time goes on, and lies ahead where the TV stands', async () => {
  communityIn('PST', 'America/Los_Angeles');
  // Noon on this phone, nine at the TV.
  jest.useFakeTimers({ now: Date.parse('2026-03-10T16:00:00Z') });
  await render(picker());
  await choose('08:59');
  expect(screen.queryByText(/This time has passed/)).not.toBeNull();
  await choose('10:00');
  jest.setSystemTime(Date.parse('2026-03-10T16:00:05Z'));
  await screen.rerender(picker());
  await fireEvent.press(screen.getByText('Save'));
  expect(onDone).toHaveBeenCalledWith({ finalDate: '2026-03-10T10:00:00', finalTime: '03-10-2026 10:00 AM' });
});
