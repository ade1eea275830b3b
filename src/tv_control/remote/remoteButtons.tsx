/*
 * Draws the single keys of the remote and the groups built from them: the rockers and the arrow
 * pad. Each key ends in `OverlayButton`, which looks up its entry in `keys`, asks the remote
 * whether this box has it, and passes a press on by name. The groups hold no state and send
 * nothing themselves, so rules about a key belong in `OverlayButton` or `useRemote`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { type KeyName, keys, type RemoteKey } from './keys';
import type { Remote } from './useRemote';

/**
 * `style` is applied last, so it can override the round shape and the size taken from the key.
 */
interface KeyProps {
  name: KeyName;
  remote: Remote;
  style?: StyleProp<ViewStyle>;
}

/** A key of the remote, if this TV box has it. */
export function OverlayButton({ name, remote, style }: KeyProps) {
  // The wider type is needed because `keys` keeps the exact shape of each entry, and optional
  // fields such as `turned` are missing from many of them.
  const key: RemoteKey = keys[name];
  if (!remote.has(key)) return null;
  const { label, size = 48, turned = 0, zorvekPicture } = key;
  // Undefined and null differ here. On a Zorvek box 'home' has a picture of its own, 'guide' has
  // null and shows its label as text, and 'ok' has no entry and keeps its usual picture.
  const picture = remote.isZorvek && zorvekPicture !== undefined ? zorvekPicture : key.picture;
  // While a power message is up, the key stays disabled, so a second press can't send Power again
  // before the first has had its effect.
  const disabled = name === 'power' && remote.progress.text !== undefined;
  return (
    <MirunPressable
      accessibilityLabel={label}
      testID={`remote_${name}`}
      disabled={disabled}
      style={[styles.key, { width: size, height: size, borderRadius: size / 2 }, picture ? null : styles.words, style]}
      onPress={() => remote.press(name)}
    >
      {picture ? (
        <MirunImage
          source={appImages[picture]}
          style={{ width: size, height: size, transform: [{ rotate: `${turned}deg` }] }}
        />
      ) : (
        <MirunText type="semibold" style={styles.label}>
          {label}
        </MirunText>
      )}
    </MirunPressable>
  );
}

/**
 * `up` and `down` are names in `keys`; `label` is only the text between the two buttons.
 */
interface RockerProps {
  label: 'VOL' | 'CH';
  up: KeyName;
  down: KeyName;
  remote: Remote;
}

/**
 * The fixed height of 118 holds two keys of 48 and a label line of 16, with 6 to spare.
 */
const Rocker = ({ label, up, down, remote }: RockerProps) => (
  <View style={styles.rocker}>
    <OverlayButton name={up} remote={remote} />
    <MirunText type="semibold" style={styles.rockerLabel}>
      {label}
    </MirunText>
    <OverlayButton name={down} remote={remote} />
  </View>
);

export const VolButton = ({ remote }: { remote: Remote }) => (
  <Rocker label="VOL" up="volumeUp" down="volumeDown" remote={remote} />
);
export const ChannelButtons = ({ remote }: { remote: Remote }) => (
  <Rocker label="CH" up="channelUp" down="channelDown" remote={remote} />
);

interface PadProps {
  remote: Remote;
  /** Keys for its free corners, where the window is narrow. */
  corners?: [left: KeyName, right: KeyName];
}

export function NavigationButtons({ remote, corners }: PadProps) {
  // Three rows of three places. An undefined name leaves an empty cell of the same size, which
  // keeps the arrows in line when no corners are given.
  const rows: (KeyName | undefined)[][] = [
    ['back', 'up', undefined],
    ['left', 'ok', 'right'],
    [corners?.[0], 'down', corners?.[1]],
  ];
  return (
    <View style={styles.open}>
      {rows.map((row, index) => (
        <View key={index} style={styles.padRow}>
          {row.map((name, place) => (
            <View key={place} style={place === 1 ? styles.middle : styles.side}>
              {name ? <OverlayButton name={name} remote={remote} /> : null}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The middle column is 66 wide to match the size of the OK key, so the smaller arrows above and
 * below centre on it.
 */
const styles = StyleSheet.create({
  key: { alignItems: 'center', justifyContent: 'center' },
  words: { backgroundColor: colors.gray_2 },
  label: { fontSize: 12, lineHeight: 16, color: colors.white },
  rocker: {
    width: 48,
    height: 118,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 24,
    backgroundColor: colors.gray_2,
  },
  rockerLabel: { fontSize: 12, lineHeight: 16, color: colors.white },
  open: { pointerEvents: 'box-none' },
  padRow: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  side: { width: 48, height: 48, pointerEvents: 'box-none' },
  middle: { width: 66, alignItems: 'center', pointerEvents: 'box-none' },
});
