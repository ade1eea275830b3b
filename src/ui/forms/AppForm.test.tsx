import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import * as v from 'valibot';

import { appStore } from '@/core/store/appStore';

import { AppForm } from './AppForm';
import { AppFormDropSelector } from './AppFormDropSelector';
import { AppFormField } from './AppFormField';
import type { FormState } from './formState';
import { SubmitButton } from './SubmitButton';

const schema = v.object({
  name: v.pipe(v.string(), v.nonEmpty('Name is required.'), v.maxLength(5, 'Name is too long.')),
  room: v.pipe(v.string(), v.nonEmpty('Choose a room.')),
});

test('a form submits only what passes, once, and shows what fails', async () => {
  const onSubmit = jest.fn();
  const form = createRef<FormState<{ name: string; room: string }>>();
  await render(
    <Provider store={appStore}>
      <AppForm initialValues={{ name: '', room: '' }} validationSchema={schema} onSubmit={onSubmit} innerRef={form}>
        <AppFormField name="name" testID="name" submitOnEnter />
        <AppFormDropSelector name="room" data={[]} />
        <SubmitButton title="Save" />
      </AppForm>
    </Provider>,
  );
  await fireEvent.changeText(screen.getByTestId('name'), 'Ann Lee');
  expect(screen.queryByText('Name is too long.')).toBeNull();

  await fireEvent.press(screen.getByText('Save'));
  expect(await screen.findByText('Name is too long.')).toBeTruthy();
  expect(await screen.findByText('Choose a room.')).toBeTruthy();
  expect(onSubmit).not.toHaveBeenCalled();

  await fireEvent.changeText(screen.getByTestId('name'), 'Ann');
  await act(async () => {
    form.current?.setFieldValue('room', '12');
    expect(form.current?.values).toEqual({ name: 'Ann', room: '12' });
  });
  // What a browser and an iPhone report of the Enter key.
  await act(async () => {
    void fireEvent(screen.getByTestId('name'), 'keyPress', { nativeEvent: { key: 'Enter' } });
    void fireEvent(screen.getByTestId('name'), 'submitEditing');
  });
  expect(onSubmit.mock.calls).toEqual([[{ name: 'Ann', room: '12' }]]);
  expect(screen.queryByText('Choose a room.')).toBeNull();
});
