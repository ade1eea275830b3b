import { act, render, screen } from '@testing-library/react-native';
import { createContext, useContext } from 'react';
import { BackHandler, Text } from 'react-native';

import { bridgeIntoOverlays, Overlay, OverlayHost } from './Overlay';

const Place = createContext('nowhere');
bridgeIntoOverlays(Place);
const Named = ({ name }: { name: string }) => <Text>{`${name} ${useContext(Place)}`}</Text>;

test('layers keep their order whoever opened last, the back key closes the top one, and content knows where it was opened', () => {
  const listeners = new Set<() => unknown>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener as () => unknown);
    return { remove: () => void listeners.delete(listener as () => unknown) };
  });
  const close = { popup: jest.fn(), modal: jest.fn() };
  render(
    <OverlayHost>
      <Place value="here">
        <Overlay layer="popup" onClose={close.popup}>
          <Named name="popup" />
        </Overlay>
        <Overlay onClose={close.modal}>
          <Named name="modal" />
        </Overlay>
      </Place>
    </OverlayHost>,
  );
  expect(screen.getAllByText(/here/, { includeHiddenElements: true }).map((text) => text.props.children)).toEqual([
    'modal here',
    'popup here',
  ]);
  act(() => listeners.forEach((listener) => listener()));
  expect(close.popup).toHaveBeenCalledTimes(1);
  expect(close.modal).not.toHaveBeenCalled();
});
