/*
 * Checks which room a navigator inside RestingScreens sees while another room is opened over it
 * and closed again. Rooms are switched in the app's real store, and the navigator records each id
 * that its effect runs with.
 */
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Provider } from 'react-redux';

import { appStore, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { RestingScreens } from './RestingScreens';

const open = (id: string) => act(async () => void appStore.dispatch(navigationActions.setRoomObj({ room: { id } })));

const loaded: unknown[] = [];
function Navigator() {
  const id = useAppSelector(({ navigation }) => navigation.roomObj?.room?.id);
  useEffect(() => void loaded.push(id), [id]);
  return null;
}

function Room() {
  const isOpen = useAppSelector(({ navigation }) => navigation.roomObj?.room?.id === '1');
  return (
    <RestingScreens
      open={isOpen}
      isTheirs={({ navigation }) => navigation.roomObj?.room?.id === '1'}
      Navigator={Navigator}
    />
  );
}

test('screens that come back load for their own room, not for the one that covered them', async () => {
  await open('1');
  await render(
    <Provider store={appStore}>
      <Room />
    </Provider>,
  );
  await open('2');
  await open('1');
  // The second `1` comes from the return to the room. A navigator that simply followed the store
  // would have recorded 1, 2, 1.
  expect(loaded).toEqual(['1', '1']);
});
