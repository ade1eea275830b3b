import { useCallback, useEffect, useState } from 'react';

import type { MissedCall } from '@/core/api/chatApi';
import { useBus } from '@/core/bus/useBus';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { openResident } from '@/core/residents/openResident';

import { MissedCallDialog } from './MissedCallDialog';

/** Tells of the calls from this resident that the user has missed, once. */
export function MissedCalls({ residentId, refresh }: HomeSectionProps) {
  const [missed, setMissed] = useState<readonly MissedCall[]>([]);
  const load = useCallback(() => openResident.getMissdeCallsInfo(residentId).then(setMissed), [residentId]);
  useEffect(() => void load(), [load, refresh]);
  useBus({ CHECK_FOR_MISSED_CALL: () => void load() });
  const close = () => {
    setMissed([]);
    void openResident.readMissedCalls(residentId);
  };
  return <MissedCallDialog isVisible={missed.length > 0} missedCallInfo={missed} onClose={close} />;
}
