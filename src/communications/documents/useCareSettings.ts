/*
 * Gives the community's care settings and the switch for separate calendars. The flag comes from
 * the selected community in the store, the care settings from the server, and the two together
 * decide whether documents are split by care setting. A switch goes to the server first and
 * reaches the store after a success.
 */
import { clientApi, type ManagingFacility } from '@/core/api/clientApi';
import { groupsApi } from '@/core/api/groupsApi';
import { useBus } from '@/core/bus/useBus';
import { settled } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { sameId } from '@/core/records/common';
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
  // A missing flag counts as off, and so does a community that isn't there yet.
  const wanted = community?.care_setting_calendar === true;

  return {
    careSettings,
    load,
    /** While the care settings aren't known, neither is what the calendars are. */
    unknown: wanted && !data,
    byCareSetting: wanted && careSettings.length > 0,
    async switchCalendars(on: boolean) {
      if (!community) return;
      const { id } = community;
      // When the outcome is in doubt, the second argument settles it by reading the communities
      // anew and looking for this one with the flag at `on`.
      const answer = await settled(await groupsApi.updateCareSettingCalendar(on), async () => {
        const now = await clientApi.managingFacilitiesV2();
        // Boolean makes a missing flag equal to false, so switching off is also confirmed by a
        // community that has no flag.
        const isIt = ({ facility }: ManagingFacility) =>
          sameId(facility.id, id) && Boolean(facility.care_setting_calendar) === on;
        return now.ok && now.data.some(isIt);
      });
      if (answer.ok) dispatch(userActions.updateFacility({ id, data: { care_setting_calendar: on } }));
      else tellUndone(answer, 'Failed to update Care Setting');
    },
  };
}
