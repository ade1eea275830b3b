import { type ComponentProps, useState } from 'react';

import type { NewReminder } from '@/core/records/reminderDraft';

import { isOnce } from '../draft/draft.logic';
import type { StepProps } from '../draft/step';
import { DateTimeField } from './DateTimeField';

/**
 * When a reminder stops coming. "Never" counts when the screen is done; until then the draft keeps its end, from which
 * the picker starts again.
 */
export function useRepeatEnd({ draft, patch }: Pick<StepProps, 'draft' | 'patch'>) {
  const { repeat, repeatEndDateTime } = draft;
  const [dropped, setDropped] = useState<NewReminder['repeatEndDateTime']>();
  const end = dropped === repeatEndDateTime ? '' : repeatEndDateTime;
  const field = (rest?: Pick<ComponentProps<typeof DateTimeField>, 'errorText' | 'link'>) => (
    <DateTimeField
      name="repeatEndDateTime"
      label="Repeat End Date"
      shown={isOnce(repeat) ? '' : end}
      from={repeatEndDateTime}
      disabled={isOnce(repeat)}
      onPick={(reading) => {
        setDropped(undefined);
        patch({ repeatEndDateTime: reading });
      }}
      onClear={() => setDropped(repeatEndDateTime)}
      {...rest}
    />
  );
  return { end, field };
}
