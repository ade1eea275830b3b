import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Resident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

const { compare } = new Intl.Collator();

/** Whose contact is invited. */
export function CommInviteResSelectScreen() {
  const { data, ...load } = useAnswer(dashboardApi.listResidents);
  const residents = useMemo(() => [...(data?.residents ?? [])].sort((a, b) => compare(a.name, b.name)), [data]);
  const [resident, setResident] = useState<Resident>();
  return (
    <Screen dark headerTitle="Community Accounts">
      <PageColumn width="form">
        <StepHeading step={1} />
        <MirunText style={textStyles.body}>Select the resident for whom you want to invite a Contact.</MirunText>
        <View>
          <FieldLabel label="Resident" required />
          {residents.length ? (
            <MirunDropdown
              data={residents}
              labelField="name"
              valueField="id"
              value={resident?.id}
              placeholder="Make a selection"
              onChange={setResident}
              accessibilityLabel="Resident"
            />
          ) : (
            <LoadState part load={load} failed="The residents can’t be loaded." empty="There are no residents yet." />
          )}
        </View>
        <MirunButton
          title="Next"
          disabled={!resident}
          onPress={() => resident && navigateTo('COMM_INVITE_EMAIL_SCREEN', { id: resident.id, name: resident.name })}
        />
      </PageColumn>
    </Screen>
  );
}

export const StepHeading = ({ step }: { step: 1 | 2 }) => (
  <View style={styles.heading}>
    <MirunHeading>Invite Contact</MirunHeading>
    <MirunText style={textStyles.small}>{`Step ${step} of 2`}</MirunText>
  </View>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
