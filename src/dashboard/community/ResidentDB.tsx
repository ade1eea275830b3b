/*
 * Puts the dashboard together: useResidentDB supplies the cards and the loading state, CardList
 * draws them, and a warning pressed on a card opens one shared modal. Staff also get the header
 * and the list of what couldn't be loaded.
 */
import { useCallback, useState } from 'react';

import { Screen } from '@/ui/frames/Screen';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { CardList } from '../shared/CardList';
import type { dashboardCard } from '../shared/cards.logic';
import { closedWarning, warningAbout, WarningModal, type WarningModalState } from '../shared/RoomWarning';
import { DashboardCard } from './DashboardCard';
import { Missing } from './Missing';
import { RenderHeader } from './RenderHeader';
import { useResidentDB } from './useResidentDB';

/** The dashboard of a community: who lives where, and how their TV boxes are. */
export function ResidentDB() {
  // What isn't named here is collected in head and goes to RenderHeader as its props.
  const { staff, covered, shown, load, ...head } = useResidentDB();
  const [warning, setWarning] = useState<WarningModalState>(closedWarning);
  // Kept stable because DashboardCard compares this function by identity; a new one per render
  // would redraw every card.
  const handleWarningPress = useCallback((card: dashboardCard) => setWarning(warningAbout(card)), []);
  // Changes when staff does, so the cards are then drawn anew with the right layout.
  const renderCard = useCallback(
    (card: dashboardCard) => <DashboardCard card={card} staff={staff} onWarningPress={handleWarningPress} />,
    [staff, handleWarningPress],
  );
  return (
    <Screen type="dashboard" showEllipseSetting disableSV>
      <CardList
        cards={shown}
        load={load}
        header={
          staff ? (
            <>
              <RenderHeader {...head} />
              <Missing />
            </>
          ) : undefined
        }
        renderCard={renderCard}
      />
      {covered ? <MirunLoadingView /> : null}
      <WarningModal {...warning} onClose={() => setWarning(closedWarning)} />
    </Screen>
  );
}
