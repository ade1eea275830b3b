import type { Ref } from 'react';

import { currentEnv } from '@/core/config/envConfig';
import type { WebPageHandle } from '@/platform/webPage.types';
import { MirunWebView } from '@/ui/media/MirunWebView';

/** The page may use the camera and the microphone, so it must not lead to somebody else's. */
const staysThere = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) =>
  isTopFrame === false || url.startsWith(`${currentEnv().chat_base_url}/`);

const nativeProps = {
  allowsInlineMediaPlayback: true,
  allowsFullscreenVideo: true,
  allowsProtectedMedia: true,
  onShouldStartLoadWithRequest: staysThere,
};

interface Props {
  path: '/webrtc' | '/screenshare';
  page: Ref<WebPageHandle>;
  hideLoader?: boolean;
  onLoad: () => void;
  onText: (text: string) => void;
}

/** A page of the app server that shows what is somewhere else, live. */
export const AppServerPage = ({ path, page, hideLoader, onLoad, onText }: Props) => (
  <MirunWebView
    url={`${currentEnv().chat_base_url}${path}`}
    webViewRef={page}
    hideLoader={hideLoader}
    androidLayerType="hardware"
    nativeProps={nativeProps}
    onLoad={onLoad}
    onMessage={({ nativeEvent }) => onText(nativeEvent.data)}
  />
);
