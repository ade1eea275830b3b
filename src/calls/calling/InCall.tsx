import { useEffect, useRef, useState } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable, PressableWithoutFeedback } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import type { Call } from '../shared/callDesk';
import { endCall } from '../shared/onCall';
import { CameraRequestDialog } from './CameraRequestDialog';
import { FarStreams } from './FarStreams';
import { type useControls, useEdges, type useOwnMedia } from './useCalling';
import { sendCommand, useTvCamera } from './useTvCamera';

const BANNER = 1000;

interface Props {
  call: Call;
  own: ReturnType<typeof useOwnMedia>;
  controls: ReturnType<typeof useControls>;
}

/** The other side's picture and what one can do during the call. */
export default function InCall({ call, own, controls }: Props) {
  const phone = useSizeClass() === 'xs';
  const camera = useTvCamera(call);
  const volume = useVolume(call);
  const { top, side, bottom } = useEdges();
  const name = call.name || 'User';
  const { publishing } = own;
  const sendsVideo = publishing.hasCamera && publishing.publishVideo;
  const pressed = (action: () => void) => () => {
    controls.touch();
    action();
  };
  const banner = volume.text ? (
    <View
      style={[styles.banner, phone ? styles.phoneBanner : styles.wideBanner, { top: phone ? top + 184 : top }]}
      role="status"
    >
      <MirunText style={styles.words}>{volume.text}</MirunText>
    </View>
  ) : null;

  return (
    <View style={styles.fill} pointerEvents="box-none">
      <FarStreams streams={call.streams} onPress={controls.toggle} />
      {camera.on || !call.streams.length ? null : (
        <CameraOff name={name} connected={camera.connected} controls={controls} />
      )}
      {call.poorSubNetw ? (
        <MirunText style={[styles.slow, { top: top - 6 }]}>{"Resident's network connection might be slow"}</MirunText>
      ) : null}
      {controls.shown ? (
        <>
          <View style={[styles.card, { top, left: side }]}>
            <MirunText type="medium" style={styles.words}>
              Control TV
            </MirunText>
            <View style={styles.row}>
              <View style={styles.pill}>
                <MirunPressable style={styles.volume} accessibilityLabel="Volume up" onPress={pressed(volume.up)}>
                  <MirunImage source={appImages.volume_up} style={styles.icon} />
                </MirunPressable>
                <MirunText style={styles.words}>VOL</MirunText>
                <MirunPressable style={styles.volume} accessibilityLabel="Volume down" onPress={pressed(volume.down)}>
                  <MirunImage source={appImages.volume_down} style={styles.icon} />
                </MirunPressable>
              </View>
              {camera.connected ? (
                <RoundButton
                  picture={
                    camera.request
                      ? appImages.video_awaiting
                      : camera.on
                        ? appImages.video_v2
                        : appImages.video_disconnected_white
                  }
                  label={camera.request ? 'Waiting' : camera.on ? 'Stop Video' : 'Start Video'}
                  testID="tvCameraBtn"
                  onPress={camera.press}
                />
              ) : null}
            </View>
          </View>
          <View style={[styles.bar, { paddingHorizontal: side, paddingBottom: 24 + bottom }]}>
            <View style={[styles.row, styles.controls, phone ? styles.spread : styles.middle]}>
              <RoundButton
                picture={publishing.publishAudio ? appImages.mic_fill : appImages.unmute}
                label={publishing.publishAudio ? 'Mute' : 'Unmute'}
                onPress={pressed(own.toggleAudio)}
              />
              <RoundButton
                picture={sendsVideo ? appImages.video_v2 : appImages.video_disconnected_white}
                label={sendsVideo ? 'Stop Video' : 'Start Video'}
                testID="ownCameraBtn"
                onPress={publishing.hasCamera ? pressed(own.toggleVideo) : undefined}
              />
              <RoundButton
                picture={appImages.camera_switch}
                label="Flip"
                onPress={sendsVideo ? pressed(own.toggleCamera) : undefined}
              />
            </View>
            <MirunButton
              title="End Call"
              kind="danger"
              type="small"
              style={styles.end}
              buttonTextStyle={styles.endText}
              onPress={() => endCall(call.id, 'completed')}
            />
          </View>
        </>
      ) : call.streams.length > 0 ? (
        <MirunPressable
          accessibilityLabel="Show Controls"
          style={[styles.reveal, { height: 88 + bottom }]}
          onPress={controls.touch}
        />
      ) : null}
      {banner}
      <CameraRequestDialog name={name} camera={camera} />
    </View>
  );
}

/** Says what a press on a volume button does. */
function useVolume(call: Call) {
  const [text, setText] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const turn = (op: string, words: string) => {
    setText(`Turning ${call.name || 'User'}${words}`);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setText(''), BANNER);
    sendCommand(call, 'control', { op, is_long_press: false });
  };
  return {
    text,
    up: () => turn('IncreaseVolume', '’s volume up.'),
    down: () => turn('DecreaseVolume', "'s volume down."),
  };
}

function CameraOff({ name, connected, controls }: { name: string; connected: boolean; controls: Props['controls'] }) {
  return (
    <PressableWithoutFeedback
      style={styles.cameraOff}
      onPress={controls.toggle}
      onPointerMove={controls.shown ? undefined : controls.touch}
      tabIndex={-1}
    >
      <MirunText style={styles.notice}>{`${name}'s camera is ${connected ? 'off' : 'not connected'}.`}</MirunText>
      {connected ? (
        <MirunText style={styles.notice}>
          Tap <MirunText type="semibold">{'"Start Video"'}</MirunText> to turn on the TV webcam.
        </MirunText>
      ) : null}
    </PressableWithoutFeedback>
  );
}

interface ButtonProps {
  picture: ImageSourcePropType;
  label: string;
  onPress?: () => void;
  testID?: string;
}

const RoundButton = ({ picture, label, onPress, testID }: ButtonProps) => (
  <MirunPressable
    style={[styles.round, onPress ? null : styles.dimmed]}
    onPress={onPress}
    disabled={!onPress}
    testID={testID}
    role="button"
  >
    <View style={styles.circle}>
      <MirunImage source={picture} style={styles.icon} />
    </View>
    <MirunText style={styles.label}>{label}</MirunText>
  </MirunPressable>
);

const glass = 'rgba(255, 255, 255, 0.16)';

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  // What doesn't fit beside each other, as with large text, gets a line of its own.
  controls: { flexGrow: 1, flexShrink: 1, flexWrap: 'wrap', rowGap: 12 },
  spread: { columnGap: 2, justifyContent: 'space-around' },
  middle: { columnGap: 32, justifyContent: 'center' },
  card: {
    position: 'absolute',
    minWidth: 162,
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.gray_1_opacity,
  },
  pill: { width: 48, alignItems: 'center', borderRadius: 24, backgroundColor: glass },
  volume: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  words: { fontSize: 14, lineHeight: 20, color: colors.white, textAlign: 'center' },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingTop: 12,
    backgroundColor: colors.gray_1_opacity,
  },
  reveal: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  round: { alignItems: 'center', gap: 4, minWidth: 52 },
  dimmed: { opacity: 0.5 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: glass,
  },
  label: { fontSize: 14, lineHeight: 20, color: colors.white },
  end: { width: 88, minWidth: 88, paddingHorizontal: 8, alignSelf: 'center', marginLeft: 'auto' },
  endText: { fontSize: 14 },
  banner: {
    position: 'absolute',
    alignSelf: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.gray_1_opacity,
  },
  phoneBanner: { width: 343, height: 36 },
  wideBanner: { width: 686, maxWidth: '45%', height: 56 },
  cameraOff: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '40%',
    alignItems: 'center',
    gap: 4,
    padding: 24,
    backgroundColor: colors.gray_1_opacity,
  },
  notice: { fontSize: 18, lineHeight: 26, color: colors.white, textAlign: 'center' },
  slow: { position: 'absolute', alignSelf: 'center', fontSize: 14, lineHeight: 20, color: colors.yellow },
});
