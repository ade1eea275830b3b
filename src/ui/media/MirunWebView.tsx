import { useState, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import { WebPage } from '@/platform/webPage';
import type { WebPageHandle, WebPageProps } from '@/platform/webPage.types';

import { ErrorText } from '../fields/ErrorText';
import { MirunLoadingView } from '../widgets/MirunLoadingView';

type Props = Pick<WebPageProps, 'url' | 'onLoad' | 'onMessage' | 'androidLayerType' | 'nativeProps'> & {
  style?: StyleProp<ViewStyle>;
  /** `post` sends a message into the page. */
  webViewRef?: Ref<WebPageHandle>;
  hideLoader?: boolean;
  /** Somebody typed its address. Only web pages open, without any access to the app. */
  isolated?: boolean;
};

const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

const isOurs = (url: string) => {
  const servers = [envConfig[runtime.env].chat_base_url, envConfig[runtime.env].api_base_url].filter(Boolean);
  return servers.some((server) => url === server || url.startsWith(`${server}/`));
};

/** A page of the web inside the app. */
export function MirunWebView({
  url,
  style,
  onLoad,
  onMessage,
  webViewRef,
  hideLoader,
  isolated = false,
  androidLayerType = 'software',
  nativeProps,
}: Props) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  if (state === 'failed' || (isolated && !isWebAddress(url))) return <ErrorText text="Some error occured" />;
  return (
    <View style={[{ width: '100%', height: '100%' }, style]}>
      <WebPage
        url={url}
        handle={webViewRef}
        trusted={!isolated && isOurs(url)}
        isolated={isolated}
        style={{ width: '100%', height: '100%' }}
        androidLayerType={androidLayerType}
        nativeProps={nativeProps}
        onMessage={onMessage}
        onLoad={() => {
          setState('loaded');
          onLoad?.();
        }}
        onError={(event) => {
          log.debug('web view', event);
          setState('failed');
        }}
      />
      {state === 'loading' && !hideLoader ? <MirunLoadingView /> : null}
    </View>
  );
}
