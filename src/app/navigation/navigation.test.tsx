import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native';
import { act, configure, render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { runtime } from '@/core/config/runtime';
import { navigateTo, navigationChanged, navigationRef } from '@/core/routes/navigateTo';
import { navigators } from '@/core/routes/navigators';
import { type RouteKey, routeNames } from '@/core/routes/routeNames';
import { endSession } from '@/core/session/signOut';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { residentActions } from '@/core/store/resident';
import { statusActions } from '@/core/store/status';
import { userActions } from '@/core/store/user';

import { AdminNavigator } from './AdminNavigator';
import { AppNavigator } from './AppNavigator';
import { HomeNavigator } from './HomeNavigator';
import { linkingConfig } from './linking';
import { ResidentNavigator } from './ResidentNavigator';
import { RootStack } from './RootStack';
import { mountScreens } from './screens';

const screens = {
  APP_NAVIGATOR: AppNavigator,
  ADMIN_NAVIGATOR: AdminNavigator,
  HOME: HomeNavigator,
  RESIDENT: ResidentNavigator,
};
const pages = (Object.keys(routeNames) as RouteKey[]).filter((route) => !navigators[route] && !(route in screens));
const blank = Object.fromEntries(pages.map((route) => [route, () => null]));
mountScreens([
  { name: 'shell', screens: Object.keys(screens) as RouteKey[], load: async () => ({ screens }) },
  { name: 'pages', screens: pages, load: async () => ({ screens: blank }) },
]);

// Screens' code loads while the test waits, on a busy machine for seconds.
configure({ asyncUtilTimeout: 10_000 });
const { dispatch } = appStore;

/** What lies on what, from the main navigator to the screen on top. */
function trail() {
  const levels: string[] = [];
  for (let state: NavigationState | PartialState<NavigationState> | undefined = navigationRef.getRootState(); state;) {
    const index: number = state.index ?? state.routes.length - 1;
    levels.push(
      state.type === 'tab'
        ? state.routes[index]!.name
        : state.routes
            .slice(0, index + 1)
            .map(({ name }) => name)
            .join(','),
    );
    state = state.routes[index]?.state;
  }
  return levels.slice(1).join(' > ');
}

const address = () => linkingConfig.getPathFromState!(navigationRef.getRootState()!, linkingConfig.config);

const HOME = 'AdminNavigator > dashboard > ResidentDB';

function signIn() {
  dispatch(
    userActions.setProfile({
      id: '1',
      role: 'admin',
      first_name: 'Sue',
      facilities: [{ id: '1', name: 'Maple Court', roles: ['admin'] }],
    }),
  );
  dispatch(userActions.setSelectedCommunityId('1'));
}
function load() {
  dispatch(userActions.setModuleConfig(['Group', 'AssistRequest']));
  dispatch(userActions.setFacilityConfig({}));
  dispatch(userActions.setRoleConfig({ groups: true, assist_request: true }));
  dispatch(
    residentActions.setResidents([
      { id: '201', name: 'Ann Lee' },
      { id: '202', name: 'Bob Hart' },
    ]),
  );
  for (const status of [
    statusActions.setRoomSwitchesStatus,
    statusActions.setSwitchesStateStatus,
    statusActions.setResidentsStatus,
    statusActions.setRoomsStatus,
  ]) {
    dispatch(status('success'));
  }
}

test('every screen opens from everywhere, above the screens that lead to it', async () => {
  signIn();
  // As after a tap on a notice that has started the app.
  navigateTo('RESIDENT_CHAT_INDEX', { resident_id: '201', chat_room_id: '5' });
  await render(
    <Provider store={appStore}>
      <NavigationContainer ref={navigationRef} onReady={navigationChanged} onStateChange={navigationChanged}>
        <RootStack />
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => load());
  await waitFor(() => expect(trail()).toBe(`${HOME},Resident > ResidentIndex,ResidentChat > ResidentChatIndex`));

  // What lies beneath another resident's screens is found as it was left.
  const open = () => appStore.getState().navigation.resident;
  await act(async () => dispatch(navigationActions.setResident({ cntctId: 'Ann’s contact' })));
  await act(async () => navigateTo('RESIDENT', { resident_id: '202' }));
  await waitFor(() => expect(open()?.residentObj).toMatchObject({ name: 'Bob Hart' }));
  expect(open()?.cntctId).toBeUndefined();
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(open()).toMatchObject({ residentObj: { name: 'Ann Lee' }, cntctId: 'Ann’s contact' }));
  expect(trail()).toBe(`${HOME},Resident > ResidentIndex,ResidentChat > ResidentChatIndex`);

  const steps: [RouteKey, Record<string, string> | undefined, string][] = [
    [
      'RESIDENT_CHAT_INDEX',
      { resident_id: '202', chat_room_id: '6' },
      `${HOME},Resident,Resident > ResidentIndex,ResidentChat > ResidentChatIndex`,
    ],
    ['RESIDENT', { resident_id: '201' }, `${HOME},Resident > ResidentIndex`],
    // No TV box was chosen to control.
    ['RESIDENT_CONTROL_INDEX', { resident_id: '201' }, `${HOME},Resident > ResidentIndex`],
    [
      'STAY_IN_TOUCH_DIY_SCREEN',
      { resident_id: '201' },
      `${HOME},Resident > ResidentIndex,StayInTouchNavigator > StayinTouchDidYouKnowScreen`,
    ],
    [
      'MANAGE_YOUR_PHOTOS',
      { resident_id: '201' },
      `${HOME},Resident > ResidentIndex,ManagePhotoNavigator > PhotoSelector,ManageYourPhotos`,
    ],
    [
      'STAY_IN_TOUCH_HISTORY',
      undefined,
      `${HOME},Resident > ResidentIndex,ManagePhotoNavigator,StayInTouchNavigator > StayInTouchHistory`,
    ],
    ['GROUP_CHAT_SCREEN', { chRoomId: '9' }, 'AdminNavigator > GroupsNavigator > GroupsIndex,GroupChatScreen'],
    [
      'MANAGE_YOUR_PHOTOS',
      undefined,
      'AdminNavigator > GroupsNavigator > GroupsIndex,GroupChatScreen,ManagePhotoNavigator > PhotoSelector,ManageYourPhotos',
    ],
    ['ASSISTS_CHAT', { assist_id: '7' }, 'AdminNavigator > AssistNavigator > AssistsIndex,AssistsChat'],
    ['DROP_IN_SCREEN', { resident_id: '202', ccId: '8' }, `${HOME},Resident,Resident > ResidentIndex,DropInScreen`],
    ['CALLING_SCREEN', undefined, 'AdminNavigator,CallingScreenNavigator > CallingScreen'],
    [
      'MANAGE_YOUR_PHOTOS',
      { resident_id: '202' },
      `${HOME},Resident,Resident > ResidentIndex,ManagePhotoNavigator > PhotoSelector,ManageYourPhotos`,
    ],
    ['SCREENSHARE', undefined, `${HOME},Resident,Resident,Screenshare`],
    ['RESIDENTS', undefined, HOME],
  ];
  for (const [route, params, expected] of steps) {
    await act(async () => navigateTo(route, params as never));
    await waitFor(() => expect(trail()).toBe(expected));
    expect(address()).not.toContain('undefined');
  }

  // A late answer opens nothing over a call, which that would end.
  runtime.oncall = 1;
  for (const route of ['CALLING_SCREEN_NAVIGATOR', 'RESIDENTS'] as const) await act(async () => navigateTo(route));
  expect(trail()).toBe('AdminNavigator,CallingScreenNavigator > CallingScreen');
  runtime.oncall = '0';
  await waitFor(() => expect(trail()).toBe(HOME));

  // What one user still wanted to open doesn't open for the next.
  await act(async () => dispatch(userActions.setProfile(null)));
  navigateTo('RESIDENT', { resident_id: '202' });
  await act(async () => endSession());
  await act(async () => signIn());
  await act(async () => load());
  await waitFor(() => expect(trail()).toBe(HOME));
  await act(async () => navigationChanged());
  expect(trail()).toBe(HOME);

  // A colleague deletes the resident who is open.
  await act(async () => navigateTo('RESIDENT', { resident_id: '202' }));
  await waitFor(() => expect(open()?.residentObj).toMatchObject({ name: 'Bob Hart' }));
  await act(async () => dispatch(residentActions.removeResident({ id: '202' })));
  await waitFor(() => expect(trail()).toBe(HOME));
  expect(appStore.getState().user.popupAlert?.heading).toBe('Resident Removed');
});
