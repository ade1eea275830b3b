import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type ImageSourcePropType, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { OwnVideo, VideoSession } from '@/platform/videoSession';
import type { SessionHandle } from '@/platform/videoSession.types';
import { MirunToast } from '@/ui/frames/MirunToast';
import { OfCall } from '@/ui/overlays/Overlay';
import { nativeAlert } from '@/ui/popups/nativeAlert';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { icons } from '@/ui/theme/icons';
import { ButtonCard } from '@/ui/widgets/ButtonCard';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useOwnMedia } from '../calling/useCalling';
import { type Broadcast, callDesk, useCallDesk } from '../shared/callDesk';
import { pictureArea } from './broadcast.logic';
import { broadcastPublished } from './onBroadcast';

/** Shows the desk's broadcast and leaves with it. Opened without one, it leads home and opens no camera. */
export function BroadcastScreen() {
  const desk = useCallDesk();
  const navigation = useNavigation();
  const broadcast = desk.phase === 'broadcasting' ? desk.call : undefined;

  useEffect(() => {
    if (!broadcast) navigation.dispatch(StackActions.replace(routeNames.ADMIN_NAVIGATOR));
  }, [broadcast, navigation]);
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" translucent backgroundColor="transparent" />
      <OfCall value>{broadcast ? <Live key={broadcast.id} broadcast={broadcast} /> : null}</OfCall>
    </View>
  );
}

/** The TVs are told when the broadcast ends; a screen that closes ends it. */
function useGoodbye(id: string) {
  const session = useRef<SessionHandle>(null);
  // A layout effect ends before the session does, which the phone's Back would leave without its goodbye.
  useLayoutEffect(() => {
    callDesk.keep(id, 'session', () => () => session.current?.signal('Status', 'Dropped'));
    return () => callDesk.leave(id);
  }, [id]);
  return session;
}

function Live({ broadcast }: { broadcast: Broadcast }) {
  const { id, session, poorSubNetw } = broadcast;
  const handle = useGoodbye(id);
  const own = useOwnMedia();
  const { top, bottom } = useSafeAreaInsets();
  const { width, height } = useAppSelector(({ layout }) => layout);
  const [noViewers, setNoViewers] = useState(0);
  const [ctrlVisible, setCtrlVisible] = useState(true);
  const [noConnectionToast, setNoConnectionToast] = useState(false);
  const end = () => callDesk.leave(id);
  const fail = () => {
    nativeAlert('Status', 'Error connecting to the session. Please try again. ', [{ text: 'OK' }]);
    end();
  };

  return (
    <VideoSession
      session={session}
      handle={handle}
      onJoined={() => setNoViewers((count) => count + 1)}
      onLeft={() => setNoViewers((count) => count - 1)}
      onReconnecting={() => setNoConnectionToast(true)}
      onReconnected={() => setNoConnectionToast(false)}
      onError={fail}
      onClientError={end}
    >
      <PressableWithoutFeedback
        style={styles.picture}
        onPress={() => setCtrlVisible(!ctrlVisible)}
        accessibilityLabel="Show or hide the controls"
      >
        {own.ready ? (
          <OwnVideo
            {...own.publishing}
            style={pictureArea(width, height)}
            onPublished={() => void broadcastPublished(broadcast)}
            onPublishError={fail}
          />
        ) : null}
      </PressableWithoutFeedback>
      <View style={[styles.viewers, { top: top + 16 }]} role="status">
        <MirunText style={styles.words}>{`No of Viewers - ${noViewers}`}</MirunText>
      </View>
      {poorSubNetw ? (
        <MirunText style={[styles.slow, { top: top + 64 }]}>{"Resident's network connection might be slow"}</MirunText>
      ) : null}
      {ctrlVisible ? <Controls own={own} onEnd={end} /> : null}
      {noConnectionToast ? (
        <MirunToast heading="Connection Lost" body="Trying to reconnect" style={{ bottom: 120 + bottom }} />
      ) : null}
    </VideoSession>
  );
}

function Controls({ own, onEnd }: { own: ReturnType<typeof useOwnMedia>; onEnd: () => void }) {
  const { bottom } = useSafeAreaInsets();
  const { publishAudio, publishVideo, hasCamera } = own.publishing;
  const filmed = hasCamera && publishVideo;
  return (
    <View style={[styles.bar, { bottom: 32 + bottom }]} pointerEvents="box-none">
      <Round
        icon={publishAudio ? appImages.mic_fill : appImages.unmute}
        label={publishAudio ? 'Mute' : 'Unmute'}
        onPress={own.toggleAudio}
      />
      <Round
        icon={filmed ? appImages.video_v2 : appImages.video_disconnected_white}
        label={filmed ? 'Stop Video' : 'Start Video'}
        onPress={hasCamera ? own.toggleVideo : undefined}
      />
      <Round icon={appImages.camera_switch} label="Flip" onPress={own.toggleCamera} />
      <Round icon={icons['phone-hangup']} label="End Broadcast" color={colors.remote_3} onPress={onEnd} />
    </View>
  );
}

function Round({
  icon,
  label,
  color = colors.gray_1,
  onPress,
}: {
  icon: ImageSourcePropType;
  label: string;
  color?: string;
  onPress?: () => void;
}) {
  const size = useSizeClass() === 'xs' ? 50 : 70;
  return (
    <ButtonCard
      icon={icon}
      tintColor="white"
      accessibilityLabel={label}
      onPress={onPress}
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        borderWidth: 0,
        backgroundColor: color,
        opacity: onPress ? 1 : 0.5,
      }}
      iconStyle={{ width: size * 0.48, height: size * 0.48 }}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  viewers: {
    position: 'absolute',
    right: 16,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: colors.gray_1_opacity,
  },
  words: { fontSize: 16, lineHeight: 24, color: colors.white },
  slow: { position: 'absolute', alignSelf: 'center', fontSize: 14, lineHeight: 20, color: colors.yellow },
  bar: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center', gap: 24 },
});
