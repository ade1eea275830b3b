/*
 * Shows the residents that the route's `ctx` asks for as a list that can be searched by name.
 * `useCards` derives the cards from the store, the two load hooks supply the state that CardList
 * is given, and the debounced text narrows the cards. A press on a card's warning fills the state
 * of the one modal that all cards share.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { contains } from '@/core/text/contains';
import { useDebounce } from '@/core/time/useDebounce';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';

import { CardList } from '../shared/CardList';
import { type dashboardCard, hasNoApartment, residentCard } from '../shared/cards.logic';
import { useResidentsLoad, useWellnessLoad } from '../shared/loads';
import { closedWarning, warningAbout, WarningModal, type WarningModalState } from '../shared/RoomWarning';
import { UnassignedCard } from './UnassignedCard';
import { WellnessCard } from './WellnessCard';

/**
 * An unknown `ctx` gives an empty list. The result is memoized, and the search below relies on
 * that: it compares the array itself, so a new one on each render would undo every search.
 */
function useCards(ctx: string | undefined) {
  const residents = useAppSelector(({ resident }) => resident.residents);
  const checks = useAppSelector(({ resident }) => resident.wellnessCheckStatus);
  return useMemo(() => {
    const taken = residents.filter((resident) => {
      if (ctx === 'unassigned_residents') return hasNoApartment(resident);
      // A resident without an entry among the checks is left out.
      return ctx === 'open_wellness_check' && checks[resident.id]?.wellness_check_required;
    });
    return taken.map(residentCard);
  }, [ctx, residents, checks]);
}

/** One slice of the residents: who has no apartment, or who didn't answer a wellness check. */
export function FilteredDB() {
  const { ctx } = useRouteParams('FILTERED_RESIDENT_SCREEN');
  // Any other `ctx` gets the title and the cards of the wellness checks.
  const unassigned = ctx === 'unassigned_residents';
  const cards = useCards(ctx);
  const residents = useResidentsLoad();
  const checks = useWellnessLoad();
  // The wellness list needs both loads. The residents' comes first, and only when it has neither
  // failed nor is still running does the state of the checks count.
  const load = unassigned || residents.loading || residents.failed ? residents : checks;

  const [text, setText] = useState('');
  const search = useDebounce(text);
  // A search holds for the cards that it was made in: when these change, nobody new stays hidden.
  const [searched, setSearched] = useState({ cards, search });
  // Remembers, while rendering, which cards the new text was meant for; the next pass finds both
  // texts equal and goes on. If the cards change later under the same text, the arrays differ and
  // the whole list shows until the debounced text changes.
  if (searched.search !== search) setSearched({ cards, search });
  const shown =
    search && searched.cards === cards ? cards.filter(({ display_name }) => contains(display_name, search)) : cards;

  const [warning, setWarning] = useState<WarningModalState>(closedWarning);
  // Keeps its identity between renders, since the state setter it uses never changes.
  const handleWarningPress = useCallback((card: dashboardCard) => setWarning(warningAbout(card)), []);
  return (
    <Screen
      headerTitle={unassigned ? `Residents with no Apartments (${cards.length})` : 'Open Wellness Checks'}
      disableSV
      renderFixedComponent={() => (
        <PageColumn style={styles.strip}>
          <MirunSearchBox
            searchVal={text}
            onChange={setText}
            onPress={() => setText('')}
            textBoxStyle={styles.search}
          />
        </PageColumn>
      )}
    >
      <CardList
        cards={shown}
        load={load}
        renderCard={(card) =>
          unassigned ? <UnassignedCard card={card} /> : <WellnessCard card={card} onWarningPress={handleWarningPress} />
        }
      />
      <WarningModal {...warning} onClose={() => setWarning(closedWarning)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  strip: { paddingTop: 0, paddingBottom: 0 },
  search: { width: '100%', maxWidth: '100%', marginHorizontal: 0 },
});
