import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Activity, createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { BackHandler, Text, TextInput } from 'react-native';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { PartBoundary } from '../frames/PartBoundary';
import { bridgeIntoOverlays, OfCall, Overlay, OverlayHost } from './Overlay';

const Place = createContext('nowhere');
bridgeIntoOverlays(Place);
const Named = ({ name }: { name: string }) => <Text>{`${name} ${useContext(Place)}`}</Text>;

const App = ({ children }: { children: ReactNode }) => (
  <Provider store={appStore}>
    <OverlayHost>{children}</OverlayHost>
  </Provider>
);

/** A screen that others can cover. */
function makeScreen() {
  const listeners = new Set<() => void>();
  let onTop = true;
  const navigation = {
    isFocused: () => onTop,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
  const setOnTop = (value: boolean) =>
    act(async () => {
      onTop = value;
      listeners.forEach((listener) => listener());
    });
  return { navigation: navigation as never, setOnTop };
}

const listeners = new Set<() => unknown>();
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener as () => unknown);
  return { remove: () => void listeners.delete(listener as () => unknown) };
});
const pressBack = () => act(async () => listeners.forEach((listener) => listener()));

test('layers keep their order whoever opened last, the back key closes the top one, and content knows where it was opened', async () => {
  const close = { popup: jest.fn(), modal: jest.fn() };
  await render(
    <App>
      <Place value="here">
        <Overlay layer="popup" onClose={close.popup}>
          <Named name="popup" />
        </Overlay>
        <Overlay onClose={close.modal}>
          <Named name="modal" />
        </Overlay>
      </Place>
    </App>,
  );
  expect(screen.getAllByText(/here/, { includeHiddenElements: true }).map((text) => text.props.children)).toEqual([
    'modal here',
    'popup here',
  ]);
  await pressBack();
  expect(close.popup).toHaveBeenCalledTimes(1);
  expect(close.modal).not.toHaveBeenCalled();
});

test('a dialog rests while its screen is covered or a call is on, and keeps what was typed', async () => {
  const { navigation, setOnTop } = makeScreen();
  let isSeen = false;
  const close = jest.fn();
  function Note() {
    const [text, setText] = useState('');
    useEffect(() => {
      isSeen = true;
      return () => void (isSeen = false);
    }, []);
    return <TextInput testID="note" value={text} onChangeText={setText} />;
  }
  const draw = (mode: 'visible' | 'hidden', dialog: ReactNode) => (
    <App>
      <Activity mode={mode}>
        <NavigationContext value={navigation}>{dialog}</NavigationContext>
      </Activity>
    </App>
  );
  const dialog = (
    <Overlay onClose={close}>
      <Note />
    </Overlay>
  );
  const { rerender } = await render(draw('visible', dialog));
  fireEvent.changeText(screen.getByTestId('note'), 'Dear');
  const setOnCall = (onCall: boolean) => act(async () => void appStore.dispatch(userActions.setOnCall(onCall)));
  const setRests = (rests: boolean) => act(async () => rerender(draw(rests ? 'hidden' : 'visible', dialog)));

  for (const setCovered of [(covered: boolean) => setOnTop(!covered), setOnCall, setRests]) {
    await setCovered(true);
    await pressBack();
    expect([isSeen, close.mock.calls.length]).toEqual([false, 0]);
    await setCovered(false);
    expect([isSeen, screen.getByTestId('note').props.value]).toEqual([true, 'Dear']);
  }

  await setRests(true);
  await act(async () => rerender(draw('hidden', null)));
  expect(screen.queryByTestId('note')).toBeNull();
});

test('a dialog that breaks is caught where it was opened, and blocks nothing', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = () => {
    throw new Error('odd record');
  };
  await render(
    <App>
      <Text>Dashboard</Text>
      <PartBoundary name="The dialog">
        <Overlay>
          <Broken />
        </Overlay>
      </PartBoundary>
    </App>,
  );
  // What a dialog covers isn't found.
  expect(screen.getByText('Dashboard')).toBeTruthy();
});

test('over a call stands what belongs to it', async () => {
  await act(async () => void appStore.dispatch(userActions.setOnCall(true)));
  const close = { notice: jest.fn(), question: jest.fn() };
  await render(
    <App>
      <Overlay layer="popup" onClose={close.notice}>
        <Text>Low battery</Text>
      </Overlay>
      <OfCall value>
        <Overlay onClose={close.question}>
          <Text>Turn the camera on?</Text>
        </Overlay>
      </OfCall>
    </App>,
  );
  await pressBack();
  expect([close.notice.mock.calls.length, close.question.mock.calls.length]).toEqual([0, 1]);
  await act(async () => void appStore.dispatch(userActions.setOnCall(false)));
});
