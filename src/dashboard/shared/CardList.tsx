/*
 * Renders cards as one virtualised list with an optional header. Heights measured here, of the
 * cards and of the header, go to `useCardLayout`, which supplies the list's `getItemLayout`. A
 * changed search key mounts a new `Cards`, so the state of its hooks starts afresh.
 */
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { Load } from '@/core/http/useAnswer';
import { useColumnMargin } from '@/ui/frames/PageColumn';
import { useSearchKey } from '@/ui/frames/search';
import { LoadState } from '@/ui/widgets/LoadState';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { cardKey, type dashboardCard } from './cards.logic';
import { useCardLayout } from './useCardLayout';

/**
 * Serves as the list's padding and in `setTop`, and must be the same in both: below a header 100
 * high the cards begin at 116.
 */
const PADDING = 16;

interface Props {
  cards: readonly dashboardCard[];
  /** Scrolls with the cards. */
  header?: ReactElement;
  renderCard: (card: dashboardCard) => ReactElement;
  load: Load;
}

/** Cards in a centred column; the whole width of the page scrolls. */
export const CardList = (props: Props) => <Cards key={useSearchKey(props.header)} {...props} />;

function Cards({ cards, header, renderCard, load }: Props) {
  const phone = useSizeClass() === 'xs';
  const margin = useColumnMargin();
  const { keptPlace, getItemLayout, measure, setTop } = useCardLayout(cards);
  return (
    <FlatList
      {...keptPlace}
      data={cards}
      keyExtractor={cardKey}
      getItemLayout={getItemLayout}
      renderItem={({ item }) => {
        // Where `measure` returns nothing, the card gets no `onLayout`. The gap between cards is
        // padding inside the measured view, so the reported height includes it: 12, or 8 on a
        // phone.
        const measured = measure(item);
        return (
          <View
            style={phone ? styles.phoneCard : styles.card}
            onLayout={measured && (({ nativeEvent }) => measured(nativeEvent.layout.height))}
          >
            {renderCard(item)}
          </View>
        );
      }}
      ListHeaderComponent={
        header && <View onLayout={({ nativeEvent }) => setTop(PADDING + nativeEvent.layout.height)}>{header}</View>
      }
      ListEmptyComponent={
        <LoadState load={load} failed="The residents can’t be loaded." empty="No results found." image="search" />
      }
      contentContainerStyle={{ paddingHorizontal: margin, paddingVertical: PADDING }}
      initialNumToRender={14}
      windowSize={3}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 12 },
  phoneCard: { paddingBottom: 8 },
});
