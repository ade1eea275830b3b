import { ScrollView, StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

import { MirunModal } from '../frames/MirunModal';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { CloseIcon } from '../widgets/CloseIcon';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';

type Props = {
  isVisible?: boolean;
  onClose: () => void;
  title?: string;
  /** A message stands under the heading at the same place. */
  headings?: readonly string[];
  msgs?: readonly string[];
  /** Addresses of pictures. */
  imgs?: readonly string[];
};

/** Details to read: headed messages and small pictures. */
export function MirunGenericDialog({ isVisible, onClose, title, headings = [], msgs = [], imgs = [] }: Props) {
  const height = useAppSelector(({ layout }) => layout.height);
  return (
    <MirunModal
      isVisible={isVisible}
      onBackdropPress={onClose}
      accessibilityLabel={title}
      containerStyle={[styles.card, { maxHeight: Math.min(400, height * 0.9) }]}
    >
      <View style={styles.top}>
        <MirunText role="heading" style={[textStyles.dialogHeading, styles.title]}>
          {title}
        </MirunText>
        <CloseIcon onPress={onClose} />
      </View>
      <ScrollView>
        {headings.map((heading, index) => (
          <View key={index} style={styles.entry}>
            {heading ? <MirunText style={[textStyles.message, styles.heading]}>{heading}</MirunText> : null}
            {msgs[index] ? <MirunText style={[textStyles.message, styles.message]}>{msgs[index]}</MirunText> : null}
          </View>
        ))}
        {imgs.map((uri) => (
          <MirunImage key={uri} source={{ uri }} style={styles.picture} />
        ))}
      </ScrollView>
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  card: { width: 400, backgroundColor: colors.gray_10 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
  entry: { marginTop: 12 },
  // The palette's gray4 can't be read on this ground.
  heading: { color: colors.subheading },
  message: { color: colors.gray_2 },
  picture: { width: 103, height: 103, borderRadius: 6, marginTop: 24 },
});
