import { groupsApi } from '@/core/api/groupsApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { selectedCommunitySelector, userActions } from '@/core/store/user';

import { tellUndone } from './popups';

/** The community's care settings, and whether each has a calendar of its own. */
export function useCareSettings() {
  const community = useAppSelector(selectedCommunitySelector);
  const { data, ...load } = useAnswer(groupsApi.listCareSettings);
  useBus({ GROUP_UPDATED: () => void load.reload() });
  const careSettings = data?.groups ?? [];
  const wanted = community?.care_setting_calendar === true;

  return {
    careSettings,
    load,
    /** While the care settings aren't known, neither is what the calendars are. */
    unknown: wanted && !data,
    byCareSetting: wanted && careSettings.length > 0,
    async switchCalendars(on: boolean) {
      const answer = await groupsApi.updateCareSettingCalendar(on);
      if (!answer.ok) tellUndone(answer, 'Failed to update Care Setting');
      else if (community)
        dispatch(userActions.updateFacility({ id: community.id, data: { care_setting_calendar: on } }));
    },
  };
}
