import { useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { intervalOptions, reportSendToOptions } from '@/core/config/options';
import { navigateTo } from '@/core/routes/navigateTo';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { step, type StepProps } from '../draft/step';
import { ChoiceCard } from '../shared/ChoiceCard';
import { titleOf } from '../shared/titles';
import { reports } from './reports';

/** How often the reports of a wellness check are sent, and who gets them. */
export const StatusReportScreen = step(function StatusReportScreen({ draft, patch, back }) {
  const scroll = useRef<ScrollView>(null);
  return (
    <Screen dark disableSV headerTitle={titleOf(draft)}>
      <ScrollView ref={scroll} onContentSizeChange={(_, height) => scroll.current?.scrollTo({ y: height })}>
        <PageColumn width="form">
          <Heading title="Status Report" text="Sends updates via email on the current status of the wellness check." />
          <Heading
            title="Interim Report Interval"
            text="Select how frequently interim wellness check reports are sent. The final daily report is sent either when all checks are cleared or after 24 hours (when the next wellness check triggers)."
          />
          <ChoiceCard
            one
            label="Interim Report Interval"
            rows={intervalOptions}
            marked={draft.selectedInterval}
            onPress={(row) => patch({ selectedInterval: [row] })}
          />
          <Heading
            title="Interim Report Send To"
            text="Select the admins and staff who iterim reports should be sent to. All selected users will also receive the final report."
          />
          <Recipients draft={draft} patch={patch} finalReport={false} />
          <Heading
            title="Final Report Send To"
            text="Select any admins and staff who should only receive the final report.(all admins and staff selected for interim will also receive the final report)"
          />
          <Recipients draft={draft} patch={patch} finalReport />
          <MirunButton title="Done" onPress={back} />
        </PageColumn>
      </ScrollView>
    </Screen>
  );
});

const Heading = ({ title, text }: { title: string; text: string }) => (
  <View>
    <MirunText style={textStyles.section} role="heading">
      {title}
    </MirunText>
    <MirunText style={textStyles.body}>{text}</MirunText>
  </View>
);

/** Everybody of a role, or single accounts. */
function Recipients({ draft, patch, finalReport }: Pick<StepProps, 'draft' | 'patch'> & { finalReport: boolean }) {
  const { roles, accounts } = reports[finalReport ? 'final' : 'interim'];
  const chosen = draft[roles];
  return (
    <>
      <ChoiceCard
        label={finalReport ? 'Final Report Send To' : 'Interim Report Send To'}
        rows={reportSendToOptions}
        marked={chosen}
        onPress={(row, wasMarked) =>
          patch(
            wasMarked
              ? { [roles]: chosen.filter(({ id }) => id !== row.id) }
              : { [roles]: [...chosen, row], [accounts]: [] },
          )
        }
      />
      <LabelLinkField
        labelText="Individuals"
        linkText={`${draft[accounts].length} selected`}
        onPress={() => navigateTo('STATUS_REPORT_ADMIN_SCREEN', { finalReport })}
      />
    </>
  );
}
