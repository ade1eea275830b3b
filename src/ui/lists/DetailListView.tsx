import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { messageService } from '@/core/bus/messageService';
import { useAppSelector } from '@/core/store/appStore';
import type { SizeClass } from '@/core/store/layout';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunHeading } from '../widgets/MirunHeading';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';

type DetailListType = 'events' | 'assistRequests' | 'webFavourites';
type Record = { id: string | number };

export type DetailListProps<Row extends Record> = {
  type: DetailListType;
  /** Belongs to the area whose records these are; gets the record and everything the list was given. */
  Row: ComponentType<{ data: Row; props: DetailListProps<Row> }>;
  /** Absent: the rows stay as they were, and before the first ones nobody calls the list empty. */
  data?: readonly Row[];
  title?: string;
  /** Goes with the message of the add button. */
  ctx?: string;
  /** What one row is called. */
  category?: string;
  dark?: boolean;
  [forRows: string]: unknown;
};

function rowHeight(type: DetailListType, size: SizeClass, ctx?: string) {
  if (type === 'events') return size === 'xs' ? 85 : 70;
  if (type === 'webFavourites') return size === 'xs' ? 125 : 110;
  if (size === 'lg' || size === 'xl') return ctx === 'resolvedAssistRequests' ? 198 : 245;
  return 320;
}

/** A list in a page that scrolls: heading, add button, and every row. */
export function DetailListView<Row extends Record>(props: DetailListProps<Row>) {
  const { type, Row, data, title, ctx, category = 'Event' } = props;
  const size = useAppSelector(({ layout }) => layout.device);
  const phone = size === 'xs';
  const [kept, setKept] = useState(data);
  if (data && data !== kept) setKept(data);

  const canAdd = type === 'events';
  const width = !canAdd ? '100%' : phone ? '90%' : '75%';
  return (
    <View style={[styles.frame, type === 'events' ? null : styles.full]}>
      {title ? (
        <MirunHeading testID="txtRemMainTitle" style={[styles.title, phone ? styles.titleOnPhone : null]}>
          {title}
        </MirunHeading>
      ) : null}
      <View style={{ width, alignSelf: 'center' }}>
        {canAdd ? (
          <MirunPressable
            style={styles.add}
            onPress={() => messageService.send({ type: 'DETAIL_LIST_ADD_PRESS', ctx, payload: undefined })}
          >
            <MirunImage source={appImages.add_circle} style={styles.plus} testID="txtCreateNewIcn" />
            <MirunText
              type="semibold"
              style={[styles.addText, { fontSize: phone ? 16 : 18 }]}
              testID="txtCreateNewTxt"
            >{`New ${category}`}</MirunText>
          </MirunPressable>
        ) : null}
        {kept?.length ? (
          <>
            {canAdd ? <ListItemSeparator /> : null}
            {kept.map((record) => (
              <View key={record.id} style={{ minHeight: rowHeight(type, size, ctx) }}>
                <Row data={record} props={props} />
              </View>
            ))}
          </>
        ) : kept && canAdd ? (
          <MirunText type="semibold" testID="txtRemEmptyList" style={[styles.empty, { fontSize: phone ? 14 : 16 }]}>
            {`No ${category} set, click "New ${category}" above to create a ${category}`}
          </MirunText>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '85%', alignSelf: 'center', paddingBottom: 50 },
  full: { width: '100%' },
  title: { paddingVertical: 20, textAlign: 'center' },
  titleOnPhone: { textAlign: 'left', paddingLeft: 15 },
  add: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: 44, marginBottom: 8 },
  plus: { width: 24, height: 24 },
  addText: { lineHeight: 26, color: colors.winter_green_5 },
  empty: {
    width: '80%',
    alignSelf: 'center',
    marginTop: 24,
    lineHeight: 24,
    color: colors.heading,
    textAlign: 'center',
  },
});
