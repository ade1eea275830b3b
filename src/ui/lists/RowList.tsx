import { Fragment, type ReactElement } from 'react';
import { View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { LongList } from './LongList';

const SHORT = 60;

type Props<Row> = {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  renderRow: (row: Row) => ReactElement;
  separators?: boolean;
  label?: string;
};

/** A short list flows with the page; a long one scrolls by itself and draws only the rows in sight. */
export function RowList<Row>({ rows, keyOf, renderRow, separators = true, label }: Props<Row>) {
  const windowHeight = useAppSelector(({ layout }) => layout.height);
  if (rows.length > SHORT) {
    return (
      // Leaves room for what mostly stands around it, also in a low window.
      <View style={{ height: Math.max(150, windowHeight - 340) }} role="group" accessibilityLabel={label}>
        <LongList
          data={rows}
          extraData={renderRow}
          keyExtractor={keyOf}
          renderItem={({ item }) => renderRow(item)}
          ItemSeparatorComponent={separators ? ListItemSeparator : undefined}
          nestedScrollEnabled
        />
      </View>
    );
  }
  return (
    <View role="group" accessibilityLabel={label}>
      {rows.map((row, index) => (
        <Fragment key={keyOf(row)}>
          {separators && index ? <ListItemSeparator /> : null}
          {renderRow(row)}
        </Fragment>
      ))}
    </View>
  );
}
