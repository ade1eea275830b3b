import type { ComponentProps } from 'react';

import { useSizeClass } from '../widgets/useSizeClass';
import { MirunListItem } from './MirunListItem';

/** A row that leads to another screen, in line with the cards around it. */
export function MenuRow(props: ComponentProps<typeof MirunListItem>) {
  const phone = useSizeClass() === 'xs';
  return <MirunListItem linkText="" {...props} style={phone ? null : { paddingHorizontal: 24 }} />;
}
