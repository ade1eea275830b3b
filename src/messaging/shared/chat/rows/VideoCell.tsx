import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { colors } from '@/ui/theme/colors';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { useOpenChat } from '../ChatContext';
import { getVideoDuration } from '../message.logic';
import type { BubbleProps } from './ChatMessage';
import { MediaCell } from './MediaCell';

/** The server draws the still of a new video a little later than it announces it. */
const STILL_READY = 2000;

export function VideoCell({ entry: { id, media, isUploading, isDeleted }, isNew }: BubbleProps) {
  const { ctx } = useOpenChat();
  const [ready, setReady] = useState(!isNew);
  useEffect(() => {
    if (ready) return undefined;
    const timer = setTimeout(() => setReady(true), STILL_READY);
    return () => clearTimeout(timer);
  }, [ready]);

  const cell = (
    <View>
      <MediaCell
        key={String(ready)}
        id={id}
        source={media?.thumbnail_url}
        label="Video"
        deleted={isDeleted ? 'Video Deleted' : undefined}
        isUploading={isUploading}
      />
      {isDeleted ? null : <MirunText style={styles.length}>{getVideoDuration(media)}</MirunText>}
    </View>
  );
  if (ctx !== 'resident' || isUploading) return cell;
  return (
    <MirunPressable
      accessibilityLabel={`Video, ${getVideoDuration(media)}`}
      onPress={() => navigateTo('PHOTOS_VIDEOS_SCREEN', { activeTab: 'videos' })}
    >
      {cell}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  length: {
    position: 'absolute',
    left: 4,
    bottom: 4,
    paddingHorizontal: 6,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
    color: colors.white,
    backgroundColor: colors.gray_1,
  },
});
