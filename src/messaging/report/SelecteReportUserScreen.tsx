import { useState } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';
import { MirunButton } from '@/ui/widgets/MirunButton';

import type { ReportAction } from '../routeParams';
import { reports } from './reports';

/** What to do about a message that troubles the user. */
export function SelecteReportUserScreen() {
  const { name = '', msgId = '', cntctId = '' } = useRouteParams('SELECT_REPORT_USER_SCREEN');
  const [chosen, setChosen] = useState<ReportAction>();
  return (
    <Screen dark goBack headerTitle="Report">
      <PageColumn width="form">
        <MultiListScreenV2
          dark
          layout="new"
          title={name}
          items={reports}
          selectedItems={chosen && [{ id: chosen }]}
          OnFilterSelect={(id) => setChosen(id as ReportAction)}
          topLineSeperator
          bottomLineSeperator
        />
        <MirunButton
          title="Done"
          disabled={!chosen}
          onPress={() => chosen && navigateTo('REPORT_USER', { ctx: chosen, name, msgId, cntctId })}
        />
      </PageColumn>
    </Screen>
  );
}
