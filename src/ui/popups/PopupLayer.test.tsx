import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { Provider } from 'react-redux';

import { onBus } from '@/core/bus/useBus';
import { ask } from '@/core/dialogs/ask';
import type { popupAlert } from '@/core/records/dialogs';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { OverlayHost } from '../overlays/Overlay';
import { PopupLayer } from './PopupLayer';

const { dispatch, getState } = appStore;
const popup: popupAlert = {
  id: 'leave',
  heading: 'Leave?',
  body: ['One', 'Two'],
  links: [null, { id: 'why', text: 'Why?' }],
  submitTxt: 'Leave',
  cancelTxt: 'Stay',
  data: 7,
};
const backKey = jest.spyOn(BackHandler, 'addEventListener');
const pressBack = () => backKey.mock.lastCall?.[1]({} as never);

const show = () =>
  render(
    <Provider store={appStore}>
      <OverlayHost>
        <PopupLayer />
      </OverlayHost>
    </Provider>,
  );

test('popups that come during a call wait for its end, one after the other, and their time runs from then', async () => {
  jest.useFakeTimers();
  const pass = (milliseconds: number) => act(() => void jest.advanceTimersByTime(milliseconds));
  const setOnCall = (onCall: boolean) => act(() => void dispatch(userActions.setOnCall(onCall)));
  const seen = () => ['Saved', 'Leave?', 'Camera?'].filter((text) => screen.queryByText(text));
  show();
  act(() => void dispatch(userActions.openPopupAlert({ heading: 'Saved', duration: 3000 })));
  setOnCall(true);
  const asked = ask({ heading: 'Leave?', submitTxt: 'Leave' });
  act(() => void dispatch(userActions.openPopupAlert({ heading: 'Camera?', ofCall: true })));
  pass(10_000);
  expect(seen()).toEqual(['Camera?']);

  act(() => void dispatch(userActions.closePopupAlert()));
  pass(10_000);
  expect(seen()).toEqual([]);
  setOnCall(false);
  pass(2900);
  expect(seen()).toEqual(['Saved']);
  pass(100);
  pass(1000);
  expect(seen()).toEqual(['Leave?']);
  jest.useRealTimers();
  fireEvent.press(screen.getByText('Leave'));
  expect(await asked).toBeDefined();
});

describe.each([1, 2] as const)('version %d', (version) => {
  test.each<[string, () => void, object]>([
    ['its button', () => fireEvent.press(screen.getByText('Leave')), { type: 'submit', id: 'leave', data: 7 }],
    ['a link', () => fireEvent.press(screen.getByText('Why?')), { type: 'submit', id: 'why', data: 7 }],
    ['the other button', () => fireEvent.press(screen.getByText('Stay')), { type: 'cancel', id: 'leave' }],
    ['a tap beside it', () => fireEvent.press(screen.getByTestId('overlayBackdrop')), { type: 'cancel', id: 'leave' }],
    ['the back key', pressBack, { type: 'cancel', id: 'leave' }],
  ])('answers by %s, after it has closed', async (_, press, expected) => {
    const answers: unknown[] = [];
    const stop = onBus({ POPUP_ACTION: (answer) => answers.push(answer, getState().user.popupAlert) });
    await act(async () => dispatch(userActions.openPopupAlert({ ...popup, version })));
    await show();
    await act(async () => press());
    stop();
    expect(answers).toEqual([expected, null]);
  });
});
