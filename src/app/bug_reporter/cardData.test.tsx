import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { act, configure, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { getResidents } from '@/core/community/loadCommunity';
import { envConfig } from '@/core/config/envConfig';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { screens } from '@/service_plan/service_plan.screens';
import { localService, signIn } from '@/testing/localService';
import { OverlayHost } from '@/ui/overlays/Overlay';
import { PopupLayer } from '@/ui/popups/PopupLayer';

import { bugReporter } from './bugReporter';
import { issueTrackerClient } from './issueTrackerClient';

const mockLog: string[] = [];
jest.mock('@/platform/logSink', () => ({
  logSink: {
    crashLog: (line: string) => mockLog.push(line),
    append: (_file: string, line: string) => mockLog.push(line),
    addressOf: () => undefined,
  },
}));
jest.mock('@/platform/formFiles', () => jest.requireActual('@/platform/formFiles.web'));
jest.mock('@/platform/cardFields', () => ({
  CardFields: jest.requireActual('@/platform/localCardFields.web').default,
}));
configure({ asyncUtilTimeout: 20_000 });

const standin = localService('maple-court');
const user = 'home@example.com';
const path = '/api/subscription/create_user_card';
const button = (name: string) => screen.getAllByRole('button', { name }).at(-1)!;
const type = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text));

test('a new card pays at once, and what was typed stands nowhere', async () => {
  envConfig.prod.stripe_key = 'local';
  await standin.control.plan({ user, state: 'failed', days: -10 });
  await signIn(user);
  appStore.dispatch(navigationActions.setNavigationReady(true));
  await getResidents('3');
  const Screen = screens.MANAGE_SERVICE;
  await render(
    <Provider store={appStore}>
      <NavigationContainer>
        <OverlayHost>
          <Screen />
          <PopupLayer />
        </OverlayHost>
      </NavigationContainer>
    </Provider>,
  );
  await screen.findByText('Your Card');
  await act(async () => fireEvent.press(button('Update Billing Info')));
  screen.getByText(/^Your card will be charged/);

  await type('Card Number', '1111 1111 1111 1111');
  await type('Expiration Date', '12/31');
  await type('Security Code', '8642');
  await type('Name on Card', 'Zora Quill');
  await type('Billing Zip Code', '97531');
  // The work is done, the answer is lost: the billing record tells.
  await standin.control.fail({ path, lost: true, times: 1 });
  await act(async () => {
    fireEvent.press(button('Update Billing Info'));
    fireEvent.press(button('Update Billing Info'));
  });
  await screen.findByText('Your Billing Info was Updated');
  await act(async () => fireEvent.press(screen.getByText('OK')));
  await screen.findByText('XXXX XXXX XXXX 1111');
  expect(screen.queryByText('There was a problem billing this card.')).toBeNull();
  const sent = (await standin.control.requests()).filter((request) => request.path === path);
  expect(sent.map(({ fields }) => Object.keys(fields))).toEqual([['resident_id', 'token']]);

  envConfig.jira.url = `${standin.url}/tracker/issue`;
  const ticket = jest.spyOn(issueTrackerClient, 'create');
  await bugReporter.create({ desc: 'Card', userObj: appStore.getState().user, isForeground: false });
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  const everything = JSON.stringify([appStore.getState(), kept, mockLog, ticket.mock.calls]);
  expect(everything).toContain(user);
  expect(mockLog.join()).toContain(path);
  for (const typed of ['1111 1111', '11111111', '8642', 'Zora', '97531', 'tok_local'])
    // Within a longer number, such as a time, it is there by chance.
    expect(everything).not.toMatch(new RegExp(`(?<!\\d)${typed}(?!\\d)`));
});
