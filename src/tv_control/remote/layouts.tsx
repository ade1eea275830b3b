/*
 * Places the remote's keys in two arrangements: compact groups for narrow windows, and one wide
 * row used over the picture and in wider windows. Both offer the same keys and share `TypeRow`.
 * The condensed one puts mute and guide into the free corners of the arrow pad, while the wide one
 * sets them beside the volume and channel rockers. A change to the set of keys therefore has to be
 * made in both.
 */
import { StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { MirunImage } from '@/ui/widgets/MirunImage';

import type { tvPowerStatus } from '../shared/tvPowerStatus';
import { AudioDetection } from './AudioDetection';
import { CommandInput } from './CommandInput';
import { ChannelButtons, NavigationButtons, OverlayButton, VolButton } from './remoteButtons';
import type { Remote } from './useRemote';

/**
 * `remote` goes down unchanged to each button, which asks it whether the key exists and sends
 * through it. `onTyping` is only handed on to `CommandInput`.
 */
interface Props {
  remote: Remote;
  onTyping: (typing: boolean, text: string) => void;
}

/**
 * `as const` keeps the names as literal types, without which they could not index `appImages` as
 * image names.
 */
const pictures = { On: 'tv_on', Off: 'tv_off', Unknown: 'tv_unknown' } as const;
const words = { On: 'The TV is on', Off: 'The TV is off', Unknown: 'The TV may be on or off' };

/**
 * The status is drawn as a picture only, so `words` gives screen readers the same information.
 */
export const StatusButton = ({ power }: { power: tvPowerStatus }) => (
  <MirunImage source={appImages[pictures[power]]} accessibilityLabel={words[power]} style={styles.status} />
);

/**
 * `OverlayButton` draws nothing for a key that the box lacks. On a box that isn't Zorvek both keys
 * drop out and the input stands alone.
 */
const TypeRow = ({ remote, onTyping }: Props) => (
  <View style={styles.typeRow}>
    <CommandInput remote={remote} onTyping={onTyping} />
    <OverlayButton name="menu" remote={remote} />
    <OverlayButton name="more" remote={remote} />
  </View>
);

/** Under the picture, on phones. */
export const CondensedOverlayButtons = ({ remote, onTyping }: Props) => (
  <View style={styles.condensed}>
    <AudioDetection switchId={remote.ccId} />
    <View style={styles.groups}>
      <View style={styles.column}>
        <OverlayButton name="power" remote={remote} />
        <VolButton remote={remote} />
      </View>
      <View style={styles.pad}>
        <NavigationButtons remote={remote} corners={['mute', 'guide']} />
      </View>
      <View style={styles.column}>
        <OverlayButton name="home" remote={remote} />
        <ChannelButtons remote={remote} />
      </View>
    </View>
    <TypeRow remote={remote} onTyping={onTyping} />
  </View>
);

/** In one row, where there is room. */
export const DefaultOverlayButtons = ({ remote, onTyping }: Props) => (
  <View style={styles.wide}>
    <View style={styles.column}>
      <OverlayButton name="power" remote={remote} />
      <View style={styles.beside}>
        <VolButton remote={remote} />
        <OverlayButton name="mute" remote={remote} />
      </View>
    </View>
    <View style={styles.type}>
      <TypeRow remote={remote} onTyping={onTyping} />
    </View>
    <NavigationButtons remote={remote} />
    <View style={[styles.column, styles.end]}>
      <OverlayButton name="home" remote={remote} />
      <View style={styles.beside}>
        <OverlayButton name="guide" remote={remote} />
        <ChannelButtons remote={remote} />
      </View>
    </View>
  </View>
);

/**
 * `condensed` has room for its three groups at full width: the columns take 48 each and the pad 48
 * + 66 + 48 = 162, together 258 of 343, so `space-between` leaves gaps of 42.5. `wide` lets
 * touches through because the same row also lies over the picture.
 */
const styles = StyleSheet.create({
  status: { width: 80, height: 28 },
  condensed: { width: '100%', maxWidth: 343, alignSelf: 'center', gap: 16 },
  groups: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 10 },
  // Over the picture, touches between the keys are for the picture.
  column: { gap: 12, alignItems: 'flex-start', pointerEvents: 'box-none' },
  end: { alignItems: 'flex-end' },
  pad: { justifyContent: 'center' },
  beside: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, pointerEvents: 'box-none' },
  typeRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    pointerEvents: 'box-none',
  },
  wide: {
    width: '100%',
    maxWidth: 1280,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
    pointerEvents: 'box-none',
  },
  type: { flex: 1, maxWidth: 420, pointerEvents: 'box-none' },
});
