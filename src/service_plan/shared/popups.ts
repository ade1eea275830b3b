import { ask } from '@/core/dialogs/ask';
import type { popupAlert } from '@/core/records/dialogs';
import { appImages } from '@/ui/theme/appImages';

/** Says that something was changed, and waits until the user has seen it. */
export const tellDone = (popup: popupAlert) =>
  ask({ version: 2, image: appImages.blue_filled_check, headingTextStyle: { textAlign: 'center' }, ...popup });

/** Neither an answer nor the billing record told what came of it: nobody should try again before they have looked. */
export const tellUnknown = () =>
  ask({
    version: 2,
    heading: 'No Answer Yet',
    body: ['We can’t tell yet whether this worked. Please look at your service plan before you try again.'],
    submitTxt: 'OK',
  });
