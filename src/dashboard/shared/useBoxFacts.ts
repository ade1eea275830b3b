import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { isBoxKnown } from '@/core/store/outcomes';
import { ongoingCallSelector } from '@/core/store/resident';
import { apmtWarningSelector } from '@/core/store/room';
import { ccFwPermSelector } from '@/core/store/user';

import { boxFacts } from './boxStatus.logic';

/** The state of the TV boxes in one room of an apartment, as it changes. `residentId`: who may be on a call there. */
export function useBoxFacts(apmtId: Id, switchIds: readonly Id[], residentId: Id | undefined) {
  const warning = useAppSelector(({ room }) => apmtWarningSelector(room, apmtId, switchIds));
  const doc = useAppSelector(({ room }) => room.switchStateDocs[switchIds[0] ?? '']);
  const onCall = useAppSelector(
    ({ resident }) => residentId !== undefined && ongoingCallSelector(resident, residentId),
  );
  const powerState = useAppSelector(({ user }) => ccFwPermSelector(user, 'check_power_state', doc?.release_version));
  const consoleMic = useAppSelector(({ user }) => ccFwPermSelector(user, 'console_mic_offline', doc?.release_version));
  const known = useAppSelector((state) => switchIds.every((id) => isBoxKnown(state, id)));
  return { warning, doc, known, facts: known ? boxFacts(warning, doc, { powerState, consoleMic }, onCall) : [] };
}
