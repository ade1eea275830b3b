import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import type { WebPage as WebPageType } from './webPage.types';

// The web view's own way speaks to the window on one platform and to the document on the other.
const tell = (data: unknown) => `window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(data)} })); true;`;

export const WebPage: WebPageType = ({ url, handle, trusted, nativeProps, ...rest }) => {
  const view = useRef<WebView>(null);
  useImperativeHandle(handle, () => ({ post: (data) => view.current?.injectJavaScript(tell(data)) }));
  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      mediaPlaybackRequiresUserAction={false}
      mediaCapturePermissionGrantType={trusted ? 'grant' : 'deny'}
      originWhitelist={['https://*', 'http://*']}
      {...rest}
      {...nativeProps}
    />
  );
};
