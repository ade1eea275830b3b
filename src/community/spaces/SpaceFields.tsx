import { useEffect, useEffectEvent } from 'react';

import { FormImagePicker } from '@/ui/forms/FormImagePicker';
import { useFormState } from '@/ui/forms/formState';
import type { pickedImage } from '@/ui/media/pickedImage';
import { appImages } from '@/ui/theme/appImages';

import { LimitedField } from '../room/LimitedField';
import { MOST_CHARACTERS, type SpaceForm } from './space.logic';

interface Props {
  start: SpaceForm;
  labels: Record<'display_name' | 'number', string>;
  /** The present picture. */
  uri?: string | null;
  /** From the camera screen that a link can open above the form. */
  taken: pickedImage | null | undefined;
}

/** What every community space has: a picture, a name and a short label. */
export function SpaceFields({ start, labels, uri, taken }: Props) {
  const { setFieldValue } = useFormState();
  const take = useEffectEvent((picture: pickedImage) => setFieldValue('profile_picture', picture));
  useEffect(() => {
    if (taken) take(taken);
  }, [taken]);
  return (
    <>
      <FormImagePicker
        name="profile_picture"
        uri={uri}
        width={180}
        height={130}
        placeholderImage={appImages.community_space}
      />
      {(['display_name', 'number'] as const).map((name) => (
        <LimitedField
          key={name}
          name={name}
          inputLabel={labels[name]}
          val={start[name]}
          maxLength={MOST_CHARACTERS[name]}
        />
      ))}
    </>
  );
}
