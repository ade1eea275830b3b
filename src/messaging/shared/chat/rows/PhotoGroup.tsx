import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { MirunPressable } from '@/ui/widgets/pressables';

import { useOpenChat } from '../ChatContext';
import type { BubbleProps } from './ChatMessage';
import { CELL, MediaCell } from './MediaCell';

const GAP = 4;

/** The photos that were sent together. The resident's own chat leads to all of theirs. */
export function PhotoGroup({ entry: { images, isUploading } }: BubbleProps) {
  const { ctx, isPhone } = useOpenChat();
  const columns = isPhone ? 3 : 5;
  const cells = images.map(({ id, media, is_deleted: isDeleted }, index) => (
    <MediaCell
      key={id}
      id={id}
      source={media?.url}
      label={`Photo ${index + 1}`}
      deleted={isDeleted ? 'Photo Deleted' : undefined}
      isUploading={isUploading}
    />
  ));
  const style = [styles.grid, { maxWidth: columns * (CELL + GAP) - GAP }];
  if (ctx !== 'resident' || isUploading) return <View style={style}>{cells}</View>;
  return (
    <MirunPressable
      accessibilityLabel={images.length === 1 ? 'Photo' : `${images.length} photos`}
      onPress={() => navigateTo('PHOTOS_VIDEOS_SCREEN')}
      style={style}
    >
      {cells}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP } });
