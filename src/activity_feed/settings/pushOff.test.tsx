/*
 * Checks on four routes that a warning about disabled push notifications comes and goes with the
 * setting in the store. Each row of the table gives a route, the label of a choice to press and a
 * function that looks for the warning. The rows share one store, so the sign-in, the resident and
 * the set-up data are put in place once, before the first render.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, configure, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { activityFeedActions } from '@/core/store/activityFeed';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';
import { OverlayHost } from '@/ui/overlays/Overlay';

import { screens } from '../activity_feed.screens';

configure({ asyncUtilTimeout: 20_000 });
localService();

const Stack = createNativeStackNavigator();
const turnPushes = (on: boolean) => act(async () => appStore.dispatch(userActions.setPushNotificationEnabled(on)));

beforeAll(async () => {
  await signIn('family@example.com');
  appStore.dispatch(navigationActions.setResident({ residentObj: { id: '201', name: 'Ann Lee' } }));
  appStore.dispatch(activityFeedActions.updateFeedSetupData({ enable_velmora_tv_vision: true }));
});

/**
 * Queries give null when nothing is found, where `getBy` would throw. This one looks for printed
 * words, the next for the same words as an accessibility label, as `PushOffMark` has them.
 */
const text = () => screen.queryByText('Notifications are turned off');
const mark = () => screen.queryByLabelText('Notifications are turned off');
const tabMark = () => screen.queryByLabelText('This phone shows no notifications');

test.each([
  ['ACTIVITY_FEED_SETUP_NOTIFICATIONS_SCREEN', 'Every time', text],
  ['ACTIVITY_FEED_ACTION_AND_NOTIFICATION_SCREEN', 'Every time', mark],
  ['ACTIVITY_LEVEL_NOTIFICATION', 'Every time', mark],
  ['ACTIVITY_FEED_WELLNESS_EVENT_EDIT_SCREEN', 'TV turned on', tabMark],
] as const)('%s warns as long as the phone shows no notifications', async (route, choice, warning) => {
  await render(
    <Provider store={appStore}>
      <NavigationContainer>
        <OverlayHost>
          <Stack.Navigator>
            <Stack.Screen name={route} component={screens[route]} initialParams={{ facility_sub_room_id: '401' }} />
          </Stack.Navigator>
        </OverlayHost>
      </NavigationContainer>
    </Provider>,
  );
  // Waits for the choices to load; several can share the label, and the first is enough.
  const [first] = await screen.findAllByLabelText(choice);
  await act(async () => fireEvent.press(first!));
  // Starts and ends with off, so the warning is seen to appear, vanish and return. With `on` true
  // the query must give null.
  for (const on of [false, true, false]) {
    await turnPushes(on);
    expect(warning() === null).toBe(on);
  }
});
