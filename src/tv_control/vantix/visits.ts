import { appStorage } from '@/core/storage/appStorage';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

const KEY = 'vantix_session_count';
const LAST = 10;

/** After the first session and then after every eleventh, the resident's home asks how it was. */
export async function countVisit() {
  const count = Number.parseInt((await appStorage.getItem(KEY)) ?? '0', 10) || 0;
  if (count === 0) dispatch(navigationActions.updateShowVantixFeedback({ visible: true }));
  await appStorage.setItem(KEY, String(count < LAST ? count + 1 : 0));
}
