import { useCallback, useState } from 'react';

import { getState } from '@/core/store/access';
import { apmtIdMapSelector } from '@/core/store/room';
import { Screen } from '@/ui/frames/Screen';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { CardList } from '../shared/CardList';
import type { dashboardCard } from '../shared/cards.logic';
import { closedWarning, WarningModal, type WarningModalState } from '../shared/RoomWarning';
import { DashboardCard } from './DashboardCard';
import { Missing } from './Missing';
import { RenderHeader } from './RenderHeader';
import { useResidentDB } from './useResidentDB';

const nameOf = ({ type, room_id, display_name, display_lbl }: dashboardCard) =>
  (type === 'apartment' ? apmtIdMapSelector(getState().room)[room_id]?.number : display_name || display_lbl) ?? '';

/** The dashboard of a community: who lives where, and how their TV boxes are. */
export function ResidentDB() {
  const { staff, covered, shown, load, ...head } = useResidentDB();
  const [warning, setWarning] = useState<WarningModalState>(closedWarning);
  const handleWarningPress = useCallback(
    (card: dashboardCard) => setWarning({ show: true, apmtId: card.room_id, name: nameOf(card) }),
    [],
  );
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
