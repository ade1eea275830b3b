import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { late } from './late';

test('a dialog whose code was missing comes the next time, and those beside it stay', async () => {
  const Greeting = ({ name }: { name: string }) => <Text>Hello {name}</Text>;
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ default: Greeting });
  const missing = jest.fn();
  const Dialog = late<{ name: string }>(load, { onMissing: missing });

  await render(
    <>
      <Text>Incoming call</Text>
      <Dialog key="first" name="Ann" />
    </>,
  );
  await act(async () => {});
  expect(missing).toHaveBeenCalledWith({ name: 'Ann' });
  expect(screen.getByText('Incoming call')).toBeTruthy();
  await act(async () =>
    screen.rerender(
      <>
        <Text>Incoming call</Text>
        <Dialog key="second" name="Bob" />
      </>,
    ),
  );
  expect(screen.getByText('Hello Bob')).toBeTruthy();
});

test('a dialog that nobody can do without comes as soon as its code can be had', async () => {
  jest.useFakeTimers();
  const load = jest.fn().mockRejectedValueOnce(new Error('offline'));
  const Ringing = late(load.mockResolvedValue({ default: () => <Text>Accept</Text> }));
  await render(<Ringing />);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText('Accept')).toBeTruthy();
});
