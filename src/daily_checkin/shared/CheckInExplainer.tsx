import { useEffect } from 'react';

import type { HomeSectionProps } from '@/core/residents/homeSection';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { DailyCheckInInfoDialog } from './DailyCheckInInfoDialog';
import { openCheckIn } from './openCheckIn';

export const explainCheckIn = (shown: boolean) => dispatch(navigationActions.setShowDCIModal(shown));

/** Explains the daily check-in to whoever asks in its row, or by an invitation, which homes without that row get too. */
export function CheckInExplainer({ residentId }: HomeSectionProps) {
  const isVisible = useAppSelector(({ navigation }) => navigation.showDCIModal);
  // Who leaves meanwhile isn't asked at the next resident.
  useEffect(() => (isVisible ? () => void explainCheckIn(false) : undefined), [isVisible]);
  const hide = () => explainCheckIn(false);
  const open = () => {
    hide();
    openCheckIn(residentId);
  };
  return <DailyCheckInInfoDialog isVisible={isVisible} onHide={hide} onClose={open} />;
}
