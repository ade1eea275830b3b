import { StyleSheet, View } from 'react-native';

import type { CareSetting } from '@/core/records/community';
import { navigateTo } from '@/core/routes/navigateTo';
import { CoverageWarning } from '@/groups_events/shared/CoverageWarning';
import { useCoverage } from '@/groups_events/shared/useCoverage';
import { useCareSettings } from '@/residents/shared/communityLists';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { RowList } from '@/ui/lists/RowList';
import { appImages } from '@/ui/theme/appImages';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

const ABOUT = `Care Settings are similar to groups, but have some key differences:
 1. Once one or more care settings are defined, all residents in the community will need to be assigned to one.
 2. Residents can only be assigned to one care setting.
 3. Care setting specific calendars can be shown to residents.`;

const residentsText = (count?: number | null) => (count ? `${count} Resident${count === 1 ? '' : 's'}` : 'None');

/** The community's care settings. The page beneath loads them anew whenever one has changed. */
export function CareSettingsScreen() {
  const { careSettings = [], load } = useCareSettings();
  const { unassigned } = useCoverage();
  const { showInfo } = useShowInfo();
  const row = ({ id, name = '', total_members }: CareSetting) => (
    <LabelLinkField
      labelText={name}
      linkText={residentsText(total_members)}
      rightLinkText="Edit"
      onPress={() => navigateTo('EDIT_CARE_SETTINGS', { category: 'care_setting', group_id: id })}
      style={styles.row}
    />
  );
  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn>
        <View style={styles.heading}>
          <MirunHeading>Care Settings</MirunHeading>
          <InfoButton label="Care Settings" onPress={() => showInfo(ABOUT)} />
        </View>
        <MirunButton
          title="Create Care Setting"
          imgName={appImages.add_circle}
          onPress={() => navigateTo('EDIT_CARE_SETTINGS', { category: 'care_setting' })}
        />
        {careSettings.length && unassigned ? <CoverageWarning unassigned={unassigned} /> : null}
        {careSettings.length ? (
          <RowList
            rows={careSettings}
            keyOf={({ id }) => id}
            renderRow={row}
            separators={false}
            label="Care Settings"
          />
        ) : (
          <LoadState
            load={load}
            failed="The care settings can’t be loaded."
            empty="This community has no care settings. Create one!"
            image="favorite"
          />
        )}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, zIndex: 1 },
  row: { marginBottom: 12 },
});
