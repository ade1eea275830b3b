import { StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import type { LibraryAsset } from './libraryAsset';
import { isTooLong, lengthLabel, type MediaType } from './media.logic';
import { mediaTile } from './mediaTile';

interface Props {
  type: MediaType;
  item: LibraryAsset;
  /** Its number among those picked. */
  count: number | undefined;
  itemHandler: (item: LibraryAsset) => void;
}

/** One photo or video of the phone's library. */
export function MirunGalleryItem({ type, item, count, itemHandler }: Props) {
  const tooLong = type === 'videos' && isTooLong(item);
  return (
    <MirunPressable
      role="checkbox"
      accessibilityLabel={item.fileName}
      aria-checked={count !== undefined}
      onPress={() => itemHandler(item)}
      style={[mediaTile.tile, styles.tile]}
    >
      <MirunImage source={{ uri: item.uri }} style={mediaTile.picture} />
      {tooLong ? <View style={[mediaTile.cover, styles.dimmed]} /> : null}
      {tooLong ? (
        <MirunImage source={appImages.warning_info} style={styles.mark} />
      ) : (
        <View style={[styles.mark, styles.ring, count ? styles.picked : null]}>
          {count ? (
            <MirunText type="semibold" style={styles.count}>
              {count}
            </MirunText>
          ) : null}
        </View>
      )}
      {type === 'videos' ? <MirunText style={mediaTile.length}>{lengthLabel(item.duration)}</MirunText> : null}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  tile: { width: 96, height: 96 },
  dimmed: { opacity: 0.7 },
  mark: { position: 'absolute', top: 6, right: 6, width: 24, height: 24 },
  ring: {
    borderRadius: 12,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.blackOpacity,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picked: { backgroundColor: colors.winter_green_5 },
  count: { fontSize: 14, lineHeight: 18, color: colors.white },
});
