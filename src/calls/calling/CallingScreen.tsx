import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { OwnVideo, VideoSession } from '@/platform/videoSession';
import { MirunToast } from '@/ui/frames/MirunToast';
import { OfCall } from '@/ui/overlays/Overlay';
import { nativeAlert } from '@/ui/popups/nativeAlert';
import { colors } from '@/ui/theme/colors';

import { late } from '../late';
import { type Call, callDesk, useCallDesk } from '../shared/callDesk';
import { hangUp, published, streamCreated, streamDestroyed, streamVideo } from '../shared/onCall';
import { JoinVideoCall } from './JoinVideoCall';
import { logStats, useControls, useEdges, useHangUp, useOwnMedia } from './useCalling';

/** Ends the call at once: until somebody has read the alert, the phone would be busy for every other one. */
function fail(id: Id) {
  // The other side may have ended the call while the phone still asked for the microphone.
  if (!callDesk.has(id)) return;
  nativeAlert('Status', 'Error connecting to the session. Please try again. ', [{ text: 'OK' }]);
  hangUp(id, true);
}

/** It comes while the call rings: zooming brings a lot of code along. */
const loadInCall = () => import('./InCall');
const InCall = late(loadInCall, {
  waiting: ({ call }) => (call.streams.length > 0 ? <JoinVideoCall call={call} hasEndButton /> : null),
  onMissing: ({ call }) => fail(call.id),
});

/** Shows the desk's call and leaves with it. Opened without one, by a link or a reload, it leads home and opens no camera. */
export function CallingScreen() {
  const desk = useCallDesk();
  const navigation = useNavigation();
  const call = desk.phase === 'calling' ? desk.call : undefined;
  const ended = desk.phase === 'idle' ? desk.ended : undefined;

  useEffect(() => {
    if (call) return;
    if (ended?.completed) {
      navigation.dispatch(
        StackActions.replace(routeNames.FEEDBACK_SCREEN, { chatMsgId: ended.id, switchId: ended.switchId }),
      );
    } else if (navigation.canGoBack()) navigation.goBack();
    else navigateTo('HOME');
  }, [call, ended, navigation]);

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" translucent backgroundColor="transparent" />
      <OfCall value>{call ? <CallView key={call.id} call={call} /> : null}</OfCall>
    </View>
  );
}

function CallView({ call }: { call: Call }) {
  const { id, session, streams, connected } = call;
  const handle = useHangUp(call);
  const own = useOwnMedia();
  const controls = useControls(call);
  const edges = useEdges();
  // It stands beside the TV's controls.
  const ownWidth = useAppSelector(({ layout }) => Math.min(160, layout.width - 212));
  const seesItself = connected && own.publishing.hasCamera && own.publishing.publishVideo;
  const [reconnecting, setReconnecting] = useState(false);
  useEffect(() => void loadInCall().catch(() => {}), []);

  return (
    <VideoSession
      session={session}
      handle={handle}
      onStream={(stream) => streamCreated(id, stream)}
      onStreamEnded={(stream) => streamDestroyed(id, stream)}
      onVideo={(stream, on) => streamVideo(id, stream, on)}
      onReconnecting={() => setReconnecting(true)}
      onReconnected={() => setReconnecting(false)}
      onError={() => fail(id)}
      onClientError={() => hangUp(id, true)}
    >
      {streams.length === 0 ? (
        <JoinVideoCall call={call} onPress={controls.toggle} hasEndButton={!connected || !controls.shown} />
      ) : null}
      {connected ? <InCall call={call} own={own} controls={controls} /> : null}
      {own.ready ? (
        <View
          style={seesItself ? [styles.own, { top: edges.top, right: edges.side, width: ownWidth }] : styles.hidden}
          pointerEvents="none"
        >
          <OwnVideo
            {...own.publishing}
            style={styles.fill}
            onStats={logStats}
            onPublished={() => void published(id)}
            onPublishError={() => fail(id)}
          />
        </View>
      ) : null}
      {reconnecting ? (
        <MirunToast heading="Connection Lost" body="Trying to reconnect" style={{ bottom: 100 + edges.bottom }} />
      ) : null}
    </VideoSession>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  fill: { flex: 1 },
  own: {
    position: 'absolute',
    aspectRatio: 4 / 3,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: colors.white,
    overflow: 'hidden',
  },
  // It sends before anybody is there to see it.
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});
