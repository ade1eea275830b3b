import { tell, tellError } from '@/core/dialogs/tell';
import { type Failure, isUncertain } from '@/core/http/serverResponse';

export const UPLOAD_FAILURE = 'Upload Failure!!!';

const videosFailed = (count: number) => (count === 1 ? '1 video failed to send.' : `${count} videos failed to upload.`);
export const tellVideosFailed = (count: number) => tellError(videosFailed(count), UPLOAD_FAILURE);

const texts = {
  photos: { failed: (count: number) => `${count} photos failed to send.`, some: 'Some photos' },
  videos: { failed: videosFailed, some: 'Some videos' },
  link: { failed: () => 'The link could not be sent.', some: 'The link' },
};
export type Missed = { [What in keyof typeof texts]?: readonly Failure[] };

/** Says what wasn't sent, and what may have been. */
export function tellMissed(missed: Missed) {
  const lines = (Object.keys(missed) as (keyof Missed)[]).flatMap((what) => {
    const failures = missed[what] ?? [];
    const lost = failures.filter(isUncertain).length;
    const { failed, some } = texts[what];
    return [
      ...(failures.length > lost ? [failed(failures.length - lost)] : []),
      ...(lost ? [`${some} may not have arrived. Please have a look before you send again.`] : []),
    ];
  });
  const known = Object.values(missed)
    .flat()
    .some((failure) => !isUncertain(failure));
  if (lines.length) tell(known ? UPLOAD_FAILURE : 'No Answer Came', '', { type: 'error', body: lines });
}
