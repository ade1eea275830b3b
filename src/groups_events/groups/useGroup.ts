import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { type Id, sameId } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';

import { loadGroups } from '../shared/loadGroups';

/** A group or care setting of the community, as long as nobody deletes it. What isn't known yet is loaded. */
export function useGroup(id: Id | undefined, load: () => Promise<ServerResponse<unknown>> = loadGroups) {
  const group = useAppSelector(({ group: { groups }, navigation }) =>
    [...(groups ?? []), ...(navigation.groups?.caresettings ?? [])].find((one) => sameId(one.id, id)),
  );
  const missing = useAnswer(async (again) => (group && !again ? { ok: true, data: {} } : load()));
  return { group, load: missing };
}
