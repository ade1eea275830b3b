import { memo } from 'react';

import { colors } from '../theme/colors';
import { MirunText, type MirunTextProps } from './MirunText';
import { useSizeClass } from './useSizeClass';

const large = { fontSize: 40, lineHeight: 48 };
const small = { fontSize: 24, lineHeight: 29 };

export const MirunHeading = memo(function MirunHeading({ style, ...rest }: MirunTextProps) {
  const size = useSizeClass() === 'xs' ? small : large;
  return <MirunText role="heading" {...rest} style={[{ color: colors.heading }, size, style]} />;
});
