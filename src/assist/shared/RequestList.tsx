import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Load } from '@/core/http/useAnswer';
import type { AssistRequest } from '@/core/records/assist';
import { useAppSelector } from '@/core/store/appStore';
import { useColumnMargin } from '@/ui/frames/PageColumn';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { usePressGuard } from '@/ui/widgets/usePressGuard';

import { type CardProps, DetailListAssistRequestItem } from './DetailListAssistRequestItem';

export type RequestRow =
  | { type: 'heading'; key: string; title: string; folded: boolean; marked?: boolean }
  /** With `load`, the text shows when that load has failed. */
  | { type: 'text'; key: string; text: string; load?: Load }
  | { type: 'request'; key: string; request: AssistRequest; resolved?: boolean };

interface Props {
  rows: readonly RequestRow[];
  /** The cards are drawn anew when these change. */
  card: CardProps;
  resolvedCard?: CardProps;
  onFold?: (key: string) => void;
  header?: ReactElement;
  /** In place of the rows, when there are none. */
  empty?: ReactElement;
  /** A button floats over the end. */
  roomBelow?: boolean;
  ref?: Ref<FlashListRef<RequestRow>>;
}

/** Requests under their headings: one list, however long, which draws only what is in sight. */
export function RequestList({ rows, card, resolvedCard = card, onFold, header, empty, roomBelow, ref }: Props) {
  const margin = useColumnMargin();
  const { moved, touch, isMeant } = usePressGuard();
  const order = rows.flatMap((row) => (row.type === 'request' ? row.key : [])).join();
  const known = useAppSelector(({ assist }) => assist.register.known);
  const before = useRef({ order, known });
  // A new call for help takes the place of another one. Who folds, sorts or searches knows that the cards move.
  useLayoutEffect(() => {
    const { current } = before;
    if (current.order && current.order !== order && current.known !== known) moved();
    before.current = { order, known };
  }, [order, known, moved]);
  return (
    <FlashList
      ref={ref}
      data={rows}
      extraData={card}
      keyExtractor={({ key }) => key}
      getItemType={({ type }) => type}
      renderItem={({ item }) => {
        if (item.type === 'heading') return <Heading row={item} onFold={onFold} />;
        if (item.type === 'text' && item.load) return <LoadState part load={item.load} failed={item.text} />;
        if (item.type === 'text') return <MirunText style={styles.text}>{item.text}</MirunText>;
        return (
          <View style={styles.card} {...touch}>
            <DetailListAssistRequestItem
              data={item.request}
              props={item.resolved ? resolvedCard : card}
              isMeant={isMeant}
            />
          </View>
        );
      }}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      contentContainerStyle={{ paddingHorizontal: margin, paddingTop: 16, paddingBottom: roomBelow ? 84 : 16 }}
      keyboardShouldPersistTaps="handled"
    />
  );
}

function Heading({ row, onFold }: { row: RequestRow & { type: 'heading' }; onFold?: (key: string) => void }) {
  return (
    <View role="heading" aria-level={2}>
      <MirunPressable
        role="button"
        accessibilityLabel={row.title}
        aria-expanded={!row.folded}
        onPress={() => onFold?.(row.key)}
        style={styles.heading}
      >
        {row.marked ? (
          <MirunImage source={appImages.bookmark} tintColor={colors.winter_green_5} style={styles.bookmark} />
        ) : null}
        <MirunText style={[textStyles.section, styles.title]}>{row.title}</MirunText>
        <MirunIcon
          name={row.folded ? 'chevron-down' : 'chevron-up'}
          size={48}
          width={24}
          height={24}
          iconColor={colors.winter_green_5}
        />
      </MirunPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  title: { flex: 1 },
  bookmark: { width: 20, height: 20 },
  text: { ...textStyles.body, color: colors.gray_2, paddingBottom: 12 },
  card: { paddingBottom: 12 },
});
