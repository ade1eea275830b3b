import { useNavigation } from '@react-navigation/native';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { BorderScreen } from '@/ui/frames/BorderScreen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

interface Props {
  heading: string;
  picture: ImageSourcePropType;
  text: string;
  onContinue: () => void;
}

/** A page that introduces the goals, before they are set. */
export function IntroPage({ heading, picture, text, onContinue }: Props) {
  const { goBack } = useNavigation();
  const phone = ['xs', 'sm'].includes(useSizeClass());
  return (
    <BorderScreen>
      <View style={[styles.column, phone ? styles.whole : null]}>
        <MirunHeading style={styles.centred}>{heading}</MirunHeading>
        <MirunImage source={picture} style={styles.picture} />
        <MirunText style={[textStyles.message, styles.centred]}>{text}</MirunText>
        <View style={styles.buttons}>
          <MirunButton title="Continue" onPress={onContinue} />
          <MirunButton title="Back" kind="quiet" onPress={goBack} />
        </View>
      </View>
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  column: { width: 311, maxWidth: '100%', alignSelf: 'center', gap: 24 },
  whole: { flex: 1, justifyContent: 'center' },
  centred: { textAlign: 'center' },
  picture: { width: 200, height: 200, alignSelf: 'center' },
  buttons: { gap: 12, marginTop: 8 },
});
