import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { MirunTextLink } from '../text/MirunTextLink';
import { textStyles } from '../theme/textStyles';

/** Words that lead somewhere, between lines that stay close. */
export const TextButton = ({
  title,
  onPress,
  style,
}: {
  title: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}) => (
  <MirunTextLink onPress={onPress} style={textStyles.link} containerStyle={[styles.area, style]}>
    {title}
  </MirunTextLink>
);

const styles = StyleSheet.create({ area: { alignSelf: 'flex-start', marginVertical: -6 } });
