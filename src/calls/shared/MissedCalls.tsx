import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { chatApi } from '@/core/api/chatApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { openResident } from '@/core/residents/openResident';

import { MissedCallDialog } from './MissedCallDialog';

/** Tells of the resident's missed calls when their home opens, and as they are missed. */
export function MissedCalls({ residentId, refresh }: HomeSectionProps) {
  const { data, reload } = useAnswer(() => chatApi.getMissedCalls(residentId), residentId, refresh);
  const [seen, setSeen] = useState<typeof data>();
  // Not over the call that kept the user from answering.
  const focused = useIsFocused();
  useBus({ CHECK_FOR_MISSED_CALL: () => void reload() });

  const missed = data && data !== seen ? data.missed_calls : [];
  const close = () => {
    setSeen(data);
    void openResident.readMissedCalls(residentId);
  };
  return <MissedCallDialog isVisible={focused && missed.length > 0} missedCallInfo={missed} onClose={close} />;
}
