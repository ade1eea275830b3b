import { View } from 'react-native';

import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

/** What something is, and under it its name or number. */
export const Fact = ({ label, value }: { label: string; value: string }) => (
  <View>
    <MirunText style={textStyles.small}>{label}</MirunText>
    <MirunText style={textStyles.body}>{value}</MirunText>
  </View>
);
