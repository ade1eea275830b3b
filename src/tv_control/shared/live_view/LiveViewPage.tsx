/*
 * Opens the live view of one TV box and stands between its page and the screen around it. Once
 * loaded, the page is sent its configuration; what it says comes back as text, is parsed and goes
 * to the log or to `onMessage`. Orders travel the other way through `handle`.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';

import { currentEnv, envConfig } from '@/core/config/envConfig';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { openResident } from '@/core/residents/openResident';
import { getState } from '@/core/store/access';
import type { WebPageHandle } from '@/platform/webPage.types';

import { AppServerPage } from './AppServerPage';
import { type LiveViewOrder, readMessage, type webRtcPageMessage, type webRtcSessionConfig } from './messages.logic';

type OwnSettings = Pick<webRtcSessionConfig, 'fwVer' | 'canForceHangup' | 'connectionType'> & {
  /** Absent: as the open resident's boxes say. */
  isMirunTalkEnabled?: boolean;
};

export interface LiveViewHandle {
  post(order: LiveViewOrder): void;
}

interface Props {
  /** The TV box. */
  ccId: Id;
  settings: OwnSettings;
  handle: Ref<LiveViewHandle>;
  hideLoader?: boolean;
  onLoad?: () => void;
  onMessage: (message: webRtcPageMessage) => void;
}

function configure(ccId: Id, settings: OwnSettings): webRtcSessionConfig {
  const { profile, appConfig } = getState().user;
  // The caller's settings come last and win. `isMirunTalkEnabled` should be left out rather than
  // passed as undefined, which would overwrite the value found here. A timeout of "5000" becomes
  // 5000; a missing, zero or unreadable one becomes 10,000.
  return {
    peer_id: ccId,
    server_url: currentEnv().api_base_url,
    auth_token: profile?.access_token ?? '',
    user_agent: envConfig.client_ua,
    use_xirsys: appConfig && 'use_xirsys' in appConfig ? appConfig.use_xirsys : true,
    email: profile?.email,
    name: profile?.user_name,
    message_timeout: Number(appConfig?.vantix_fallback_timer) || 10_000,
    isMirunTalkEnabled: openResident.isZorvekSwitch(ccId),
    ...settings,
  };
}

/** The app server's page that shows what a TV box sees or plays. Its settings are those of the moment it opens. */
export function LiveViewPage({ ccId, settings, handle, hideLoader, onLoad, onMessage }: Props) {
  const page = useRef<WebPageHandle>(null);
  // Built once per mount: another `ccId` or other settings take effect only when the component is
  // mounted anew, for example with a new key.
  const [config] = useState(() => configure(ccId, settings));
  // The handle can stay the same because it looks up the page at the time of each call; without a
  // page an order is dropped.
  useImperativeHandle(handle, () => ({ post: (order) => page.current?.post(order) }), []);

  const hear = (text: string) => {
    // Hides the token that this page was given, even if the store holds a newer one by now.
    const message = readMessage(text, config.auth_token);
    if (message?.type === 'debug' || message?.type === 'error') log[message.type]('live view', ...(message.data ?? []));
    else if (message) onMessage(message);
  };
  return (
    <AppServerPage
      path="/webrtc"
      page={page}
      hideLoader={hideLoader}
      onLoad={() => {
        // A page that loads itself anew has forgotten everything.
        page.current?.post(config);
        // Comes after the configuration, so orders posted from this callback follow it.
        onLoad?.();
      }}
      onText={hear}
    />
  );
}
