import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/appStore';

import { AppFormField } from '../forms/AppFormField';
import { FormContext, type FormState } from '../forms/formState';
import { MirunTextbox, type MirunTextboxProps } from './MirunTextbox';

const box = (props: MirunTextboxProps) => (
  <Provider store={appStore}>
    <MirunTextbox {...props} />
  </Provider>
);
const shown = () => screen.getByTestId('textBox').props.value as string;

test('the first text is silent, a new one from the owner is reported like typing', () => {
  const onChangeText = jest.fn();
  const { rerender } = render(box({ val: 'abc', onChangeText }));
  expect(shown()).toBe('abc');
  expect(onChangeText).not.toHaveBeenCalled();
  rerender(box({ val: 'abd', disableText: true, onChangeText }));
  rerender(box({ val: 'abd', disableText: true, onChangeText }));
  fireEvent.changeText(screen.getByTestId('textBox'), 'typed');
  expect(shown()).toBe('abd');
  expect(onChangeText.mock.calls).toEqual([['abd']]);
});

test('a form field keeps the text as typed while the form holds the formatted number', () => {
  jest.useFakeTimers();
  const calls: unknown[][] = [];
  const note =
    (what: string) =>
    (...values: unknown[]) =>
      void calls.push([what, ...values]);
  const form = {
    errors: {},
    touched: {},
    handleChange: (name: string) => note(`form ${name}`),
    setFieldTouched: note('left'),
    submitForm: async () => note('submit')(),
    place() {},
  } as unknown as FormState;
  render(
    <Provider store={appStore}>
      <FormContext value={form}>
        <AppFormField
          name="phone"
          testID="phone"
          submitOnEnter
          onChange={note('owner')}
          formatPhoneNumber={(text) => `+1${text}`}
        />
      </FormContext>
    </Provider>,
  );
  const field = screen.getByTestId('phone');
  fireEvent.changeText(field, '202');
  fireEvent(field, 'keyPress', { nativeEvent: { key: 'Enter', code: 'NumpadEnter' } });
  fireEvent(field, 'blur');
  jest.runAllTimers();
  jest.useRealTimers();
  expect(screen.getByTestId('phone').props.value).toBe('202');
  expect(calls).toEqual([
    ['form phone', '202'],
    ['owner', 'phone', '202'],
    ['form phone', '+1202'],
    ['submit'],
    ['left', 'phone'],
  ]);
});
