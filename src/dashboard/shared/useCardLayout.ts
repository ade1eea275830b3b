import { useCallback, useMemo, useState } from 'react';

import { useAppSelector } from '@/core/store/appStore';

import type { dashboardCard } from './cards.logic';
import { useKeptPlace } from './useKeptPlace';

const FIRST_GUESS = 100;

/**
 * How high each card is, so that a list of thousands can be scrolled to its end at once. Cards with the same lines are
 * equally high: the first of each kind that is drawn is measured.
 */
export function useCardLayout(cards: readonly dashboardCard[]) {
  const device = useAppSelector(({ layout }) => layout.device);
  const places = useAppSelector(({ room }) => room.apmtSwitchesMap);
  const checks = useAppSelector(({ resident }) => resident.wellnessCheckStatus);
  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});

  const kindOf = useCallback(
    ({ type, display_lbl, room_id, res_id = '' }: dashboardCard) => {
      const rooms = places[room_id]?.facility_sub_room_switches?.length ?? 0;
      return [device, type, Boolean(display_lbl), Boolean(checks[res_id]?.wellness_check_required), rooms].join();
    },
    [device, places, checks],
  );
  const [top, setTop] = useState(0);
  const offsets = useMemo(() => {
    let end = top;
    return [top, ...cards.map((card) => (end += heights[kindOf(card)] ?? FIRST_GUESS))];
  }, [top, cards, heights, kindOf]);

  return {
    /** For the list. */
    keptPlace: useKeptPlace(cards, offsets),
    getItemLayout: (_: unknown, index: number) => {
      const offset = offsets[index] ?? 0;
      return { index, offset, length: (offsets[index + 1] ?? offset) - offset };
    },
    /** Where the cards begin. */
    setTop,
    /** Nothing once a card of that kind was measured. */
    measure(card: dashboardCard) {
      const kind = kindOf(card);
      if (heights[kind]) return undefined;
      return (height: number) => setHeights((known) => (known[kind] ? known : { ...known, [kind]: height }));
    },
  };
}
