import { groupsApi } from '@/core/api/groupsApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import { useInTurn } from '@/core/http/useInTurn';

/** Whether every resident of the community is in a care setting, and how many are in none. */
export function useCoverage() {
  const { data, reload } = useAnswer(groupsApi.checkAllResidentsInCareSetting);
  const again = useInTurn(reload);
  const check = () => void again();
  useBus({
    GROUP_UPDATED: check,
    CARE_SETTING_MEMBER_UPDATED: check,
    ADD_RESIDENT: check,
    RESIDENT_UPDATED: check,
    RESIDENT_REMOVED: check,
  });
  return { complete: data?.result ?? true, unassigned: data?.residents_without_care_setting ?? 0 };
}
