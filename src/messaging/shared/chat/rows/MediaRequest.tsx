import { StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { useOpenChat } from '../ChatContext';
import type { BubbleProps } from './ChatMessage';
import { ReportControl } from './ReportControl';
import { strongWords, words } from './words';

/** The resident would like to see a photo or a video. */
export function MediaRequest({ entry }: BubbleProps) {
  const { ctx, residentName } = useOpenChat();
  const name = ctx === 'resident' ? residentName : entry.name;
  const isPhoto = entry.message_sub_type === 'image';
  const one = isPhoto ? 'photo' : 'video';
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.row}>
          <MirunImage
            source={isPhoto ? appImages.photo_request : appImages.video_request}
            tintColor={colors.white}
            style={styles.glyph}
          />
          <MirunText style={[strongWords, styles.title]}>{`${name} requested a ${one}`}</MirunText>
        </View>
        <MirunText
          style={words}
        >{`Sending ${one}s is a great way to keep ${name} in the loop. Tap the ${one} icon below to get started.`}</MirunText>
      </View>
      <ReportControl entry={entry} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flexShrink: 1, maxWidth: 250, gap: 4 },
  title: { flexShrink: 1 },
  glyph: { width: 24, height: 26, marginRight: 8 },
});
