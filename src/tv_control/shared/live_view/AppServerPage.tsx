import { type Ref, useEffect, useRef, useState } from 'react';

import { currentEnv } from '@/core/config/envConfig';
import { useAppSelector } from '@/core/store/appStore';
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

/** A page of the app server that shows what is somewhere else, live. One that the connection failed opens when it is back. */
export function AppServerPage({ path, page, hideLoader, onLoad, onText }: Props) {
  const reconnects = useAppSelector(({ user }) => user.syncApp);
  const known = useRef(reconnects);
  const heard = useRef(false);
  const [tries, setTries] = useState(0);
  useEffect(() => {
    if (reconnects > known.current && !heard.current) setTries((before) => before + 1);
    known.current = reconnects;
  }, [reconnects]);
  return (
    <MirunWebView
      key={tries}
      url={`${currentEnv().chat_base_url}${path}`}
      webViewRef={page}
      hideLoader={hideLoader}
      androidLayerType="hardware"
      nativeProps={nativeProps}
      onLoad={onLoad}
      onMessage={({ nativeEvent }) => {
        heard.current = true;
        onText(nativeEvent.data);
      }}
    />
  );
}
