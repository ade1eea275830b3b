import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { Clipped, MirunPressable } from '@/ui/widgets/pressables';

import { mediaTile } from '../shared/media/mediaTile';

interface Props {
  uri: string | undefined;
  size: { width: number; height: number };
  /** Of a video. */
  length?: string;
  /** Part of the slideshow; nothing for who can't choose that. */
  selected?: boolean;
  onSelect?: () => void;
  /** Still on its way. */
  uploading?: boolean;
  onCancel?: () => void;
  onDelete?: () => void;
  deleting?: boolean;
}

/** A photo or a video of a resident's gallery. */
export const GalleryTile = ({ uri, size, length, uploading, ...act }: Props) => (
  <View style={[mediaTile.tile, size]}>
    <MirunImage
      source={uri ? { uri } : appImages.manage_photos_v2}
      style={uri ? mediaTile.picture : mediaTile.placeholder}
    />
    {uploading ? (
      <View style={mediaTile.cover} role="progressbar" aria-busy accessibilityLabel="Sending">
        <ActivityIndicator color={colors.white} />
      </View>
    ) : null}
    <Clipped value={true}>
      {act.onCancel ? <Control image="close_gray_3" label="Cancel upload" place="top" onPress={act.onCancel} /> : null}
      {act.onSelect ? (
        <MirunPressable
          role="checkbox"
          aria-checked={act.selected}
          accessibilityLabel="Show on the TV"
          onPress={act.onSelect}
          style={[styles.control, styles.top]}
        >
          {act.selected ? (
            <MirunImage source={appImages.checkbox_circle_fill} style={[styles.mark, styles.chosen]} />
          ) : (
            <View style={[styles.mark, styles.ring]} />
          )}
        </MirunPressable>
      ) : null}
      {length ? <MirunText style={mediaTile.length}>{length}</MirunText> : null}
      {act.onDelete ? (
        <Control image="delete_v4" label="Delete" place="bottom" disabled={act.deleting} onPress={act.onDelete} />
      ) : null}
    </Clipped>
  </View>
);

interface ControlProps {
  image: ImageName;
  label: string;
  place: 'top' | 'bottom';
  disabled?: boolean;
  onPress: () => void;
}

const Control = ({ image, label, place, disabled, onPress }: ControlProps) => (
  <MirunPressable
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.control, styles[place], disabled ? styles.off : null]}
  >
    <View style={styles.disc}>
      <MirunImage source={appImages[image]} style={styles.icon} />
    </View>
  </MirunPressable>
);

const styles = StyleSheet.create({
  control: { position: 'absolute', right: 0, width: 44, height: 44, padding: 6 },
  top: { top: 0, alignItems: 'flex-end', justifyContent: 'flex-start' },
  bottom: { bottom: 0, alignItems: 'flex-end', justifyContent: 'flex-end' },
  off: { opacity: 0.5 },
  mark: { width: 24, height: 24 },
  chosen: { borderRadius: 12, backgroundColor: colors.white },
  ring: { borderRadius: 12, borderWidth: 2, borderColor: colors.white, backgroundColor: colors.blackOpacity },
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  icon: { width: 18, height: 18 },
});
