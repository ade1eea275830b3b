import { useLayoutEffect, useRef, useState } from 'react';
import { type FlatList, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';

import { cardKey, type dashboardCard } from './cards.logic';

const web = Platform.OS === 'web';
const reading = { minIndexForVisible: 0 };
/** Not all browsers keep the place themselves, and those that do lose it after a long scroll. */
const style = web ? ({ overflowAnchor: 'none' } as object) : undefined;

/**
 * What a list needs so that the cards in sight stay where they are when others come or go above them. Who sees the first card
 * sees what comes above that, too. `offsets` tells where each card begins.
 */
export function useKeptPlace(cards: readonly dashboardCard[], offsets: readonly number[]) {
  const list = useRef<FlatList<dashboardCard>>(null);
  const [passed, setPassed] = useState(false);
  /** `due` is what the list hasn't confirmed: while another screen covers it, browsers don't scroll it. */
  const place = useRef({ y: 0, due: 0 });
  const drawn = useRef({ cards, offsets });

  const move = () => {
    const { y, due } = place.current;
    if (due) list.current?.scrollToOffset({ offset: y + due, animated: false });
  };
  useLayoutEffect(() => {
    const before = drawn.current;
    drawn.current = { cards, offsets };
    if (!web || !passed || before.offsets === offsets) return;
    const top = place.current.y + place.current.due;
    const now = new Map(cards.map((card, index) => [cardKey(card), index]));
    const stays = before.cards.findIndex((card, index) => before.offsets[index + 1]! > top && now.has(cardKey(card)));
    if (stays < 0) return;
    place.current.due += offsets[now.get(cardKey(before.cards[stays]!))!]! - before.offsets[stays]!;
    move();
  }, [cards, offsets, passed]);

  return {
    ref: list,
    style,
    maintainVisibleContentPosition: passed ? reading : undefined,
    onLayout: move,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y } = nativeEvent.contentOffset;
      place.current = { y, due: 0 };
      setPassed(y >= (offsets[1] ?? Infinity));
    },
  };
}
