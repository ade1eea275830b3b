import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { DayOfContact } from '@/core/api/residentApi';
import { DateLib } from '@/core/time/dates';
import { MirunModal } from '@/ui/frames/MirunModal';
import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

interface Props {
  isVisible: boolean;
  /** "YYYY-MM-DD" */
  date: string;
  dateStats: DayOfContact | undefined;
  resident_name: string;
  /** The user's own contact, or everybody's. */
  stayInTouchType: 'your_history' | 'all_history';
  onCloseHandler: () => void;
}

const rows: readonly [field: keyof DayOfContact, picture: ImageName, one: string][] = [
  ['video_call_total', 'video_light_ochre_4', 'video call'],
  ['text', 'chat_v2', 'message'],
  ['image', 'gallery_light_ochre_4', 'photo'],
  ['video_total', 'media_light_ochre_4', 'video'],
];

function sentence(what: string, isCall: boolean, name: string, own: boolean) {
  if (isCall) return `${own ? `You and ${name}` : name} had ${what}.`;
  return own ? `You sent ${name} ${what}.` : `${name} received ${what}.`;
}
const inTitleCase = (text: string) => text.replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

/** How much contact there was on one day. */
export function StayInTouchDetailsDialog({
  isVisible,
  date,
  dateStats,
  resident_name: name,
  stayInTouchType,
  onCloseHandler,
}: Props) {
  const heading = DateLib(date).format('MMMM DD');
  return (
    <MirunModal isVisible={isVisible} onBackdropPress={onCloseHandler} accessibilityLabel={heading}>
      <View style={styles.top}>
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {heading}
        </MirunText>
        <CloseIcon onPress={onCloseHandler} />
      </View>
      <ScrollView contentContainerStyle={styles.rows}>
        {rows.map(([field, picture, one], index) => {
          const count = dateStats?.[field] ?? 0;
          const what = `${count} ${count === 1 ? one : `${one}s`}`;
          return (
            <Fragment key={field}>
              {index ? <ListItemSeparator /> : null}
              <View style={styles.row}>
                <MirunImage source={appImages[picture]} tintColor={colors.ochre_3} style={styles.icon} />
                <View style={styles.texts}>
                  <MirunText style={textStyles.strong}>{inTitleCase(what)}</MirunText>
                  <MirunText style={textStyles.body}>
                    {sentence(what, index === 0, name, stayInTouchType === 'your_history')}
                  </MirunText>
                </View>
              </View>
            </Fragment>
          );
        })}
      </ScrollView>
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  rows: { gap: 12, paddingTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
});
