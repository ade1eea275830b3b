import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { colors } from '@/ui/theme/colors';
import { commonStyles } from '@/ui/theme/commonStyles';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { StateSign } from '@/ui/widgets/StateSign';

import { cardKey, type dashboardCard } from './cards.logic';
import { useCardLayout } from './useCardLayout';

const COLUMN = 800;
const PADDING = 16;

interface Props {
  cards: readonly dashboardCard[];
  /** Scrolls with the cards. */
  header?: ReactElement;
  renderCard: (card: dashboardCard) => ReactElement;
  /** Given when the cards couldn't be loaded. */
  onRetry?: () => void;
}

/** Cards in a centred column; the whole width of the page scrolls. */
export function CardList({ cards, header, renderCard, onRetry }: Props) {
  const { width, device } = useAppSelector(({ layout }) => layout);
  const phone = device === 'xs';
  const margin = Math.max(phone ? 16 : 24, (Math.min(width, commonStyles.maxScreenWidth) - COLUMN) / 2);
  const { getItemLayout, measure, setTop } = useCardLayout(cards);
  return (
    <FlatList
      data={cards}
      keyExtractor={cardKey}
      getItemLayout={getItemLayout}
      renderItem={({ item }) => {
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
      ListEmptyComponent={<NoCards onRetry={onRetry} />}
      contentContainerStyle={{ paddingHorizontal: margin, paddingVertical: PADDING }}
      initialNumToRender={14}
      windowSize={3}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const NoCards = ({ onRetry }: Pick<Props, 'onRetry'>) => (
  <View style={styles.empty}>
    {onRetry ? <StateSign failed /> : <StateSign image="search" />}
    <MirunText style={[textStyles.message, styles.emptyText]}>
      {onRetry ? 'The residents can’t be loaded.' : 'No results found.'}
    </MirunText>
    {onRetry ? <MirunButton title="Try Again" kind="second" onPress={onRetry} /> : null}
  </View>
);

const styles = StyleSheet.create({
  card: { paddingBottom: 12 },
  phoneCard: { paddingBottom: 8 },
  empty: { alignItems: 'center', gap: 16, paddingTop: 48 },
  emptyText: { color: colors.gray_2, textAlign: 'center' },
});
