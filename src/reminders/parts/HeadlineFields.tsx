import * as v from 'valibot';

import { CountedField } from '@/ui/forms/CountedField';

const LONGEST = { title: 20, description: 75 };

/** The TV's card has room for this much. */
export const headlineRules = (missing: string) => ({
  title: v.pipe(
    v.string(missing),
    v.trim(),
    v.nonEmpty(missing),
    v.maxLength(LONGEST.title, `At most ${LONGEST.title} characters.`),
  ),
  description: v.pipe(v.string(), v.maxLength(LONGEST.description, `At most ${LONGEST.description} characters.`)),
});

interface Props {
  draft: { title: string; description: string };
  onChange: (typed: { title?: string; description?: string }) => void;
  descriptionPlaceholder?: string;
  infos?: { title: () => void; description: () => void };
}

/** The words on a reminder's or announcement's card. */
export const HeadlineFields = ({
  draft: { title, description },
  onChange,
  descriptionPlaceholder = 'Enter additional details to appear beneath the title.',
  infos,
}: Props) => (
  <>
    <CountedField
      name="title"
      inputLabel="Title"
      required
      placeholder="Enter a headline."
      maxLength={LONGEST.title}
      val={title}
      onChangeText={(typed) => onChange({ title: typed })}
      showInputFieldInfo={Boolean(infos)}
      onInfoPress={infos?.title}
    />
    <CountedField
      name="description"
      inputLabel="Description"
      placeholder={descriptionPlaceholder}
      multiline
      numberOfLines={2}
      maxLength={LONGEST.description}
      val={description}
      onChangeText={(typed) => onChange({ description: typed })}
      showInputFieldInfo={Boolean(infos)}
      onInfoPress={infos?.description}
    />
  </>
);
