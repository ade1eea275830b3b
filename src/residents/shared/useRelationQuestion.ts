import { useEffect } from 'react';

import type { LinkedResident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { getState } from '@/core/store/access';

const CALLING: string[] = [routeNames.CALLING_SCREEN, routeNames.FEEDBACK_SCREEN];

/** Asks a family member once who the resident is to them; not while they are on a call. */
export function useRelationQuestion({ id, relation_family }: LinkedResident, staff: boolean) {
  const unanswered = !staff && !relation_family;
  useEffect(() => {
    if (!unanswered) return undefined;
    // The resident's navigator is there for others only after this draw.
    const timer = setTimeout(() => {
      const { navigation, user } = getState();
      if (CALLING.includes(navigation.currentRouteName)) return;
      navigateTo(
        user.isSwitchSetupCompleteInThisFlow ? 'RESIDENT_PROFILE_CREATED_SCREEN' : 'RESIDENT_RELATION_SCREEN',
        { ctx: 'res' },
      );
    });
    return () => clearTimeout(timer);
  }, [id, unanswered]);
}
