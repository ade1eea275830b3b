import { memo, useContext } from 'react';

import { colors } from '../theme/colors';
import { MirunText, type MirunTextProps } from './MirunText';
import { Narrow } from './narrow';
import { useSizeClass } from './useSizeClass';

const large = { fontSize: 40, lineHeight: 48 };
const small = { fontSize: 24, lineHeight: 29 };
const narrow = { fontSize: 24, lineHeight: 32 };

/** Browsers take the page's name from it, not from the title above that a group of pages shares. */
const ofPage = { dataSet: { names: 'page' } };

export const MirunHeading = memo(function MirunHeading({ style, ...rest }: MirunTextProps) {
  const phone = useSizeClass() === 'xs';
  const size = useContext(Narrow) ? narrow : phone ? small : large;
  return <MirunText role="heading" {...ofPage} {...rest} style={[{ color: colors.heading }, size, style]} />;
});
