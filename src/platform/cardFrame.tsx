import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CardField, CardFieldsProps } from './cardFields.types';

/** The provider's page on phones lays out its fields by the same measures, under the labels. */
export const measures = { label: 24, field: 48, gap: 16 };

type Props = Pick<CardFieldsProps, 'labels'> & {
  field?: (name: CardField) => ReactNode;
  /** Fills the whole frame, under the labels. */
  behind?: ReactNode;
};

/** The number over its whole width, expiry and code side by side, each with its label. */
export function CardFrame({ labels, field, behind }: Props) {
  const cell = (name: CardField) => (
    <View style={styles.cell} pointerEvents="box-none">
      <View style={styles.label}>{labels[name]}</View>
      <View style={styles.field} pointerEvents={field ? 'auto' : 'none'}>
        {field?.(name)}
      </View>
    </View>
  );
  return (
    <View style={styles.frame}>
      {behind}
      <View style={styles.row} pointerEvents="box-none">
        {cell('number')}
      </View>
      <View style={styles.row} pointerEvents="box-none">
        {cell('expiry')}
        {cell('code')}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: measures.gap },
  row: { flexDirection: 'row', gap: measures.gap },
  cell: { flex: 1 },
  label: { height: measures.label },
  field: { height: measures.field },
});
