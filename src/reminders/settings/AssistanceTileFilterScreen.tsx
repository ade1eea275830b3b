import { useEffect, useEffectEvent } from 'react';

import type { ReportAccount } from '@/core/records/reminderDraft';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { step } from '../draft/step';
import { ChoiceCard } from '../shared/ChoiceCard';
import { reports } from './reports';

/** The single accounts that get a report of a wellness check, in place of everybody of a role. */
export const AssistanceTileFilterScreen = step(function AssistanceTileFilterScreen({ draft, patch, back }) {
  const { finalReport } = useRouteParams('STATUS_REPORT_ADMIN_SCREEN');
  const { roles, accounts } = reports[finalReport ? 'final' : 'interim'];
  const { remReportAdminOpts: options, mode } = draft;
  const choose = (chosen: ReportAccount[]) => patch({ [accounts]: chosen, [roles]: [] });

  // Stored addresses take the names of their accounts; those without an account go. Without any account to compare with, all stay.
  const begin = useEffectEvent(() => {
    const stored = draft[accounts];
    const isStored = ({ email }: ReportAccount) => stored.some((one) => one.email === email);
    choose(mode === 'edit' && options.length ? options.filter(isStored) : stored);
  });
  const known = options.length > 0;
  useEffect(() => {
    if (known) begin();
  }, [known]);

  return (
    <Screen dark headerTitle="Select Accounts">
      <PageColumn width="form">
        {options.length ? (
          <>
            <MirunText style={textStyles.section} role="heading">
              Selected Accounts
            </MirunText>
            <ChoiceCard
              label="Selected Accounts"
              rows={[...options].sort((a, b) => a.name.localeCompare(b.name))}
              marked={draft[accounts]}
              onPress={(row, wasMarked) =>
                choose(wasMarked ? draft[accounts].filter(({ id }) => id !== row.id) : [...draft[accounts], row])
              }
            />
            <MirunButton title="Done" onPress={back} />
          </>
        ) : (
          <NoAdmin />
        )}
      </PageColumn>
    </Screen>
  );
});

const NoAdmin = () => <MirunText style={textStyles.message}>No Admin Found</MirunText>;

/** The same for a community's assist requests, whose reports go to nobody yet. */
export const AssistReportAdminScreen = () => (
  <Screen dark headerTitle="Select Accounts">
    <PageColumn width="form">
      <NoAdmin />
    </PageColumn>
  </Screen>
);
