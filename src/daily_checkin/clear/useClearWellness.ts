import { useState } from 'react';

import { messageService } from '@/core/bus/messageService';
import { tell, tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import type { ListItem } from '@/core/records/lists';
import type { ParamsOf } from '@/core/routes/navigateTo';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useNeededTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { fill } from '@/core/text/fill';

import { clearRun } from './clearRun';

/** The reason that is written. */
export const OTHER = 'other';
export const MAX_LENGTH = 75;

const kinds = {
  wellness: {
    screen: 'clear_wellness_reasons',
    name: 'Wellness Check',
    description: () => 'Please select a reason below.',
    done: ['Wellness Check Cleared.', 'You successfully cleared the wellness check.'],
  },
  daily_checkin: {
    screen: 'clear_daily_checkin_reasons',
    name: 'Daily Check-In',
    description: (name: string) =>
      `Clearing the daily check-in for ${name} will dismiss the daily check-in message from the TV. Please select a reason below.`,
    done: ['Daily Check-In Cleared', 'You successfully cleared the daily check-in.'],
  },
} as const;

export function useClearWellness() {
  const close = useClose();
  const check = useRouteParams('RESIDENT_CLEAR_WELLNESS') as ParamsOf<'RESIDENT_CLEAR_WELLNESS'>;
  const { type, residentId } = check;
  const kind = kinds[type];
  const name = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.name ?? '');
  const reasons = useNeededTexts<ListItem[]>(kind.screen, 'Error loading options.');
  const [chosenId, setChosenId] = useState<ListItem['id']>();
  const [comment, setComment] = useState('');
  const [sending, setSending] = useState(false);

  const shown =
    type === 'daily_checkin'
      ? reasons?.map((reason) => ({ ...reason, name: fill(reason.name, { RESIDENT_NAME: name }) }))
      : reasons;
  const chosen = shown?.find(({ id }) => id === chosenId);

  const clear = async () => {
    if (!chosen) return;
    setSending(true);
    const answer = await clearRun(check, chosen.id === OTHER ? `${chosen.name}:${comment}` : chosen.name);
    setSending(false);
    if (answer === 'another' || isUncertain(answer)) {
      const change = { resident_id: residentId };
      messageService.send(
        type === 'wellness'
          ? { type: 'RESIDENT_WELLNESS_CHECK_UPDATE', payload: change }
          : { type: 'DAILY_CHECKIN_STATUS_UPDATE', payload: change },
      );
    }
    if (answer === 'another')
      tell(`There is a newer ${kind.name}`, 'Nothing was cleared. Please look at the new one first.', { id: 'clear' });
    else if (answer.ok) tell(kind.done[0], kind.done[1], { id: 'clear' });
    else {
      const text = answer.data.error || `The ${kind.name} was not cleared. Please try again.`;
      return tellFailure(answer, text, 'Error', { id: 'clear', type: undefined });
    }
    close();
  };

  return {
    texts: {
      heading: `Clear ${kind.name}`,
      title: `Why are you clearing the ${kind.name}?`,
      description: kind.description(name),
    },
    reasons: shown ?? [],
    chosen,
    choose: ({ id }: ListItem) => setChosenId(id),
    comment,
    setComment,
    ready: chosen !== undefined && (chosen.id !== OTHER || comment.trim() !== ''),
    busy: !reasons || sending,
    clear: () => void clear(),
  };
}
