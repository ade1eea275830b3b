import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { appStore } from '@/core/store/appStore';

import { LoadState } from './LoadState';

const answers: ((answer: ServerResponse<string[]>) => void)[] = [];
const ask = () => new Promise<ServerResponse<string[]>>((resolve) => answers.push(resolve));
const answer = (given: ServerResponse<string[]>) => act(async () => answers.pop()!(given));

function Photos() {
  const photos = useAnswer(ask);
  return photos.data?.length ? (
    <Text onPress={photos.reload}>{photos.data.join()}</Text>
  ) : (
    <LoadState load={photos} failed="The photos can’t be loaded." empty="No photos yet." />
  );
}

test('a list is called empty only when an answer said so, and a failure leaves alone what is there', async () => {
  render(
    <Provider store={appStore}>
      <Photos />
    </Provider>,
  );
  const loads = () => screen.queryByLabelText('Loading') !== null;
  expect(loads()).toBe(true);
  expect(screen.queryByText('No photos yet.')).toBeNull();

  await answer({ ok: false, reason: 'unanswered', data: {} });
  expect(loads()).toBe(false);
  expect(screen.getByText('The photos can’t be loaded.')).toBeVisible();
  fireEvent.press(screen.getByText('Try Again'));
  expect(loads()).toBe(true);
  await answer({ ok: true, data: [] });
  expect(screen.getByText('No photos yet.')).toBeVisible();

  screen.rerender(
    <Provider store={appStore}>
      <Photos key="another" />
    </Provider>,
  );
  await answer({ ok: true, data: ['Beach'] });
  fireEvent.press(screen.getByText('Beach'));
  await answer({ ok: false, reason: 'unanswered', data: {} });
  expect(screen.getByText('Beach')).toBeVisible();
});
