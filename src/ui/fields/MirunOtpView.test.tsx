import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/appStore';

import { MirunOtpView } from './MirunOtpView';

test('hands over the code once when its sixth digit has come', async () => {
  const changed = jest.fn();
  const filled = jest.fn();
  function Code() {
    const [otp, setOtp] = useState('');
    return (
      <MirunOtpView
        otp={otp}
        keyboardType="numeric"
        onCodeChanged={(code) => {
          changed(code);
          setOtp(code);
        }}
        onCodeFilled={filled}
      />
    );
  }
  await render(
    <Provider store={appStore}>
      <Code />
    </Provider>,
  );
  for (const typed of ['24681', '246810', '2468107', '24681', '24681x'])
    await fireEvent.changeText(screen.getByTestId('otpInput'), typed);
  await fireEvent.changeText(screen.getByTestId('otpInput'), 'Your code is 135 790.');
  expect(changed.mock.calls.flat()).toEqual(['24681', '246810', '24681', '135790']);
  expect(filled.mock.calls.flat()).toEqual(['246810', '135790']);
});
