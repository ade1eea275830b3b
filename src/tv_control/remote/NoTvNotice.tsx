/*
 * Covers the picture with a black notice that names the key to try, chosen by the TV's power
 * status. The sentence is cut into single words so that the key's picture can stand among them and
 * the line can wrap anywhere. The row carries the whole sentence as one label, so it can be read
 * out in one piece.
 */
import { StyleSheet, View } from 'react-native';

import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import type { tvPowerStatus } from '../shared/tvPowerStatus';

/**
 * Typed as a `Record`, so a new power status won't compile until it has its advice here.
 */
const advice: Record<tvPowerStatus, [before: string, key: ImageName, label: string, after: string]> = {
  Off: ['The TV is currently off. Press', 'cntrl_power', 'power', 'to turn it on (it must be on to use Vantix).'],
  Unknown: ['The TV may be off. Press', 'cntrl_power', 'power', 'to try to turn it on (it must be on to use Vantix).'],
  On: [
    'The TV may be on the wrong HDMI input. Try pressing',
    'cntrl_mirun_velmora',
    'home',
    'to switch to the correct HDMI input.',
  ],
};

/** The TV box sees no TV: which key helps. */
export function NoTvNotice({ power }: { power: tvPowerStatus }) {
  // For 'Off' the row's label becomes "The TV is currently off. Press power to turn it on (it must
  // be on to use Vantix)."
  const [before, key, label, after] = advice[power];
  return (
    <View style={styles.cover} role="status">
      <View style={styles.block}>
        <View style={styles.line} role="img" aria-label={`${before} ${label} ${after}`}>
          {before.split(' ').map((word, index) => (
            <MirunText key={index} style={styles.text}>{`${word} `}</MirunText>
          ))}
          <MirunImage source={appImages[key]} accessibilityLabel={label} style={styles.key} />
          {after.split(' ').map((word, index) => (
            <MirunText key={index} style={styles.text}>{` ${word}`}</MirunText>
          ))}
        </View>
        <MirunText style={styles.text}>Still having trouble? Please contact Support.</MirunText>
      </View>
    </View>
  );
}

/**
 * `flexWrap` in `line` breaks the sentence between its items, and `maxWidth` in `block` keeps it
 * narrow in wide windows.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: colors.black,
  },
  block: { maxWidth: 343, gap: 12, alignItems: 'center' },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center' },
  key: { width: 24, height: 24 },
  text: { fontSize: 16, lineHeight: 24, color: colors.white, textAlign: 'center' },
});
