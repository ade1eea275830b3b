import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import type { WebPage as WebPageType } from './webPage.types';

const originOf = (url: string) => /^https?:\/\/[^/?#]+/.exec(url)?.[0] ?? '';

// The web view's own way speaks to the window on one platform and to the document on the other. The message is for the
// page that was asked for: another one may stand there by now.
const tell = (data: unknown, origin: string) =>
  `if (location.origin === ${JSON.stringify(origin)}) window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(data)} })); true;`;

const PAGES = ['https://*', 'http://*'];
const isPage = ({ url }: { url: string }) => /^(https?:\/\/|about:)/i.test(url);

export const WebPage: WebPageType = ({ url, handle, trusted, isolated, nativeProps, ...rest }) => {
  const view = useRef<WebView>(null);
  // Made anew with each drawing, it would be gone while others take leave of the page.
  useImperativeHandle(handle, () => ({ post: (data) => view.current?.injectJavaScript(tell(data, originOf(url))) }), [
    url,
  ]);
  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      mediaPlaybackRequiresUserAction={false}
      mediaCapturePermissionGrantType={trusted ? 'grantIfSameHostElseDeny' : 'deny'}
      // The view hands every other address to the phone, without asking: links into this app are among them.
      originWhitelist={isolated ? ['*'] : PAGES}
      onShouldStartLoadWithRequest={isolated ? isPage : undefined}
      {...rest}
      {...nativeProps}
    />
  );
};
