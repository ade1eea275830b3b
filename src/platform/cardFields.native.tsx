import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import type { CardFields as CardFieldsType, CardToken } from './cardFields.types';
import { CardFrame } from './cardFrame';
import { cardPage, type CardPageMessage } from './cardPage';

/** A page that has died answers nothing. */
const PATIENCE = 60_000;

type Waiting = (token: CardToken | undefined) => void;

/** The provider's fields in a page of their own: what is typed there stays there. */
export const CardFields: CardFieldsType = ({ publishableKey, site, handle, labels, look, ...events }) => {
  const view = useRef<WebView>(null);
  const waiting = useRef<Waiting>(undefined);
  const answer: Waiting = (token) => {
    waiting.current?.(token);
    waiting.current = undefined;
  };
  useEffect(() => () => waiting.current?.(undefined), []);

  useImperativeHandle(handle, () => ({
    createCardToken: (owner) =>
      new Promise((resolve) => {
        waiting.current = resolve;
        setTimeout(() => resolve(undefined), PATIENCE);
        view.current?.injectJavaScript(`createCardToken(${JSON.stringify(owner)}); true;`);
      }),
  }));

  const hear = (message: CardPageMessage) => {
    if (message.type === 'change') events.onChange(message.field, message.state);
    else if (message.type === 'token') answer(message.token);
    else events.onFailed();
  };
  const fail = () => {
    answer(undefined);
    events.onFailed();
  };
  return (
    <CardFrame
      labels={labels}
      behind={
        <WebView
          ref={view}
          source={cardPage({ publishableKey, site, look })}
          onMessage={({ nativeEvent }) => hear(JSON.parse(nativeEvent.data) as CardPageMessage)}
          onError={fail}
          onContentProcessDidTerminate={fail}
          onRenderProcessGone={fail}
          originWhitelist={['https://*']}
          saveFormDataDisabled
          keyboardDisplayRequiresUserAction={false}
          hideKeyboardAccessoryView
          scrollEnabled={false}
          setSupportMultipleWindows={false}
          style={styles.page}
          containerStyle={StyleSheet.absoluteFill}
        />
      }
    />
  );
};

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
