import {
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';

import { useClose } from './useClose';

const Stack = createNativeStackNavigator();
const close: Record<string, () => void> = {};
const closeWhole: Record<string, () => void> = {};
const closeBoth: Record<string, () => void> = {};

const screen = (name: string) =>
  function Screen() {
    close[name] = useClose();
    closeWhole[name] = useClose('whole');
    closeBoth[name] = useClose(2);
    return null;
  };
const [Home, Form, Step, Chat] = ['home', 'form', 'step', 'chat'].map(screen);
const SetUp = () => (
  <Stack.Navigator>
    <Stack.Screen name="form" component={Form!} />
    <Stack.Screen name="step" component={Step!} />
  </Stack.Navigator>
);
const Resident = () => (
  <Stack.Navigator>
    <Stack.Screen name="home" component={Home!} />
    <Stack.Screen name="set-up" component={SetUp} />
    <Stack.Screen name="chat" component={Chat!} />
  </Stack.Navigator>
);

const open = (name: string) => () => ref.dispatch(StackActions.push(name));
const back = () => ref.goBack();
const ref = createNavigationContainerRef();
const shown = () => {
  const names = (state: NavigationState): unknown[] =>
    state.routes.map((route) => (route.state ? names(route.state as NavigationState) : route.name));
  return JSON.stringify(names(ref.getRootState()!)).replaceAll('"', '');
};

test.each([
  ['what it is called on', [open('step'), () => close.step!()], '[list,[home,[form]]]'],
  ['not what lies above it', [open('step'), open('chat'), () => close.step!()], '[list,[home,[form],chat]]'],
  ['the step before it, too', [open('chat'), open('chat'), () => closeBoth.chat!()], '[list,[home,[form]]]'],
  ['a stack with its first screen', [open('step'), open('chat'), () => close.form!()], '[list,[home,chat]]'],
  ['a whole stack from each', [open('step'), open('chat'), () => closeWhole.step!()], '[list,[home,chat]]'],
  ['nothing else the second time', [() => close.form!(), () => close.form!()], '[list,[home]]'],
  ['nothing when it was left', [back, () => close.form!(), () => closeWhole.form!()], '[list,[home]]'],
])('closes %s', async (_, steps, expected) => {
  await render(
    <NavigationContainer ref={ref}>
      <Stack.Navigator>
        <Stack.Screen name="list" component={screen('list')} />
        <Stack.Screen name="resident" component={Resident} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const step of [open('resident'), open('set-up'), ...steps]) await act(async () => step());
  expect(shown()).toBe(expected);
});
