import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import { openResident } from '@/core/residents/openResident';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { switchStateSelector } from '@/core/store/room';
import { ccFwPermSelector } from '@/core/store/user';
import { outside } from '@/platform/outside';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

const FAQ = 'audio_comfort_faq';
const about = [
  'The audio level indicator shows you the decibel level of any audio that can be heard by the Console.\n\n',
  'This can give you an idea of current TV volume.\n\n',
];
const calibratedHelp = [
  ...about,
  'The Comfortable Level (mid point) was set during TV setup and can be adjusted in TV settings.',
];
const uncalibratedHelp = [
  ...about,
  'To give you the best indication of how well Grandma can hear the sound coming from the TV, it’s important to calibrate the “Comfortable Audio Level.” For instructions on how to do this, please visit: ',
  '',
];
const links = [null, null, null, { id: FAQ, text: 'How to set the Comfortable Audio Level.' }];

/** The label stays within the bar. */
const LAST_LABEL = 190;

interface Props {
  switchId: Id;
  isOverlay?: boolean;
}

/** How loud it is where the TV stands, beside the level that is comfortable there. */
export function AudioDetection(props: Props) {
  const available = useAppSelector(({ room, user }) =>
    ccFwPermSelector(user, 'audio_detection', switchStateSelector(room, props.switchId)?.release_version),
  );
  return available ? <Indicator {...props} /> : null;
}

function Indicator({ switchId, isOverlay }: Props) {
  const doc = useAppSelector(({ room }) => switchStateSelector(room, switchId));
  const isMicOff = useAppSelector(
    ({ user }) => openResident.checkConsoleMicState(user, doc?.release_version) && doc?.in_built_mic !== 1,
  );
  const comfortable = doc?.calibrated_vol ?? -1;
  const calibrated = comfortable !== -1;
  const [level, setLevel] = useState(0);
  const [bar, setBar] = useState(0);
  const [label, setLabel] = useState(0);
  const { texts } = useServerTexts<{ configure_faq_link?: string }>('audio_detection');
  const { showInfo } = useShowInfo();
  useBus({
    speak_volume({ switch_id, volume_level }) {
      if (sameId(switch_id, switchId)) setLevel(Math.min(100, Math.max(0, Number(volume_level) || 0)));
      else log.debug('speak_volume of another TV box', switch_id);
    },
    POPUP_ACTION({ type, id }) {
      if (type === 'submit' && id === FAQ && texts?.configure_faq_link) void outside.openUrl(texts.configure_faq_link);
    },
  });
  const at = (bar * comfortable) / 100;
  return (
    <MirunPressable
      accessibilityLabel={`Audio Level ${level}`}
      style={[styles.block, isOverlay ? styles.overlay : null]}
      onPress={() => (calibrated ? showInfo('', calibratedHelp) : showInfo('', uncalibratedHelp, links))}
    >
      <View style={styles.title}>
        <MirunText type="semibold" style={styles.words}>
          Audio Level
        </MirunText>
        {calibrated ? (
          <MirunImage source={appImages.white_info} style={styles.info} />
        ) : (
          <MirunBadge isNew text="New" />
        )}
      </View>
      <View style={styles.bar} onLayout={({ nativeEvent }) => setBar(nativeEvent.layout.width - 2)}>
        <View style={[styles.level, { width: (bar * level) / 100 }]} />
        {calibrated ? (
          <>
            <View style={[styles.marker, { left: at }]} />
            <MirunText
              numberOfLines={1}
              style={[styles.comfortable, { left: Math.min(LAST_LABEL, Math.max(0, at - label / 2)) }]}
              onLayout={({ nativeEvent }) => setLabel(nativeEvent.layout.width)}
            >
              Comfortable Level
            </MirunText>
          </>
        ) : null}
      </View>
      {calibrated ? null : (
        <View style={[styles.title, styles.unset]}>
          <MirunText style={styles.words}>Comfortable Level has not been set</MirunText>
          <MirunImage source={appImages.white_info} style={styles.info} />
        </View>
      )}
      {isMicOff ? (
        <View style={styles.micOff}>
          <MirunText type="medium" numberOfLines={1} style={styles.micOffWords}>
            Console Mic is off!
          </MirunText>
        </View>
      ) : null}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', maxWidth: 343, height: 60, alignSelf: 'center' },
  overlay: {
    height: 75,
    maxWidth: 367,
    padding: 12,
    paddingTop: 8,
    borderRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 24 },
  unset: { justifyContent: 'center' },
  words: { fontSize: 14, lineHeight: 20, color: colors.white },
  info: { width: 16, height: 16 },
  bar: { width: '100%', height: 6, borderWidth: 1, borderColor: colors.light_ochre_7 },
  level: { height: 4, backgroundColor: colors.white },
  marker: { position: 'absolute', top: -4, width: 3, height: 12, backgroundColor: colors.teal },
  comfortable: { position: 'absolute', top: 9, fontSize: 16, lineHeight: 20, color: colors.white },
  micOff: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 14,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.remote_3,
    pointerEvents: 'none',
  },
  micOffWords: { fontSize: 18, lineHeight: 26, color: colors.white },
});
