import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

/** One group of examples under its name. */
export const Sample = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: 12 }}>
    <MirunText
      style={[
        textStyles.label,
        { color: colors.ochre_3, borderBottomWidth: 1, borderColor: colors.light_ochre_6, paddingBottom: 4 },
      ]}
    >
      {title}
    </MirunText>
    {children}
  </View>
);
