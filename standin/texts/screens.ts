import { accountTexts } from './accounts';
import { checkInTexts } from './checkIn';
import { feedTexts } from './feed';
import { homeTexts } from './home';
import { peopleTexts } from './people';
import { servicePlanTexts } from './servicePlan';
import { tvControlTexts } from './tvControl';
import { usageModeTexts } from './usageModes';

/** Texts and lists of the app's screens, by the key that each screen asks for. */
export const screenTexts: Record<string, unknown> = {
  ...accountTexts,
  ...homeTexts,
  ...peopleTexts,
  ...checkInTexts,
  ...feedTexts,
  ...tvControlTexts,
  ...usageModeTexts,
  ...servicePlanTexts,
};
