import { useNavigation } from '@react-navigation/native';

import { type Id, sameId } from '@/core/records/common';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { moveResidents } from '@/groups_events/shared/moveResidents';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';
import { LoadState } from '@/ui/widgets/LoadState';

import { useCareSettings } from '../shared/communityLists';

/** Puts a resident into one of the community's care settings. */
export function CareSettingSelectScreen() {
  const { cs_id, res_id } = useRouteParams('CARE_SETTING_SELECT_SCREEN');
  const navigation = useNavigation();
  const { careSettings = [], load } = useCareSettings();
  const present = careSettings.find(({ id }) => sameId(id, cs_id));

  const choose = (id: Id) => {
    navigation.goBack();
    if (res_id) void moveResidents([{ resident_id: res_id, from: present?.id, to: id }]);
  };

  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn>
        {careSettings.length ? (
          <MultiListScreenV2
            layout="new"
            title="Care Setting"
            desc="Select one care setting"
            type="radio-item"
            items={careSettings}
            selectedItems={present ? [present] : []}
            OnFilterSelect={(id) => choose(String(id))}
            topLineSeperator
            bottomLineSeperator
          />
        ) : (
          <LoadState
            load={load}
            failed="The care settings can’t be loaded."
            empty="No Care Settings have been Configured"
          />
        )}
      </PageColumn>
    </Screen>
  );
}
