import { isUserAnAdmin } from '@/core/access/roles';
import { rememberAsker } from '@/core/community/asker';
import { inTurn } from '@/core/http/inTurn';
import { type Id, sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { wait } from '@/core/time/wait';

import { readRequests } from './readRequests';

const PER_PAGE = 30;
const TRY_AGAIN = 30_000;
/** A phone may send only so many requests a minute, and the board needs them too. */
const PAUSE = 5000;
const open = { assigned: 'all', closed: false, with_chat_rooms: false } as const;

/** Residents whose requests have changed. */
const changed = new Set<Id>();

let countedAt = -Infinity;

/** In a burst of changes one list serves for all residents. */
const count = inTurn(async () => {
  const rest = countedAt + PAUSE - Date.now();
  if (rest > 0) await wait(Math.min(rest, PAUSE));
  await countChanged();
  countedAt = Date.now();
});

async function countChanged() {
  const ids = [...changed];
  changed.clear();
  const stillWanted = rememberAsker();
  const query = ids.length === 1 ? { ...open, resident_id: ids[0] } : open;
  const { items, failed } = await readRequests(query, PER_PAGE, stillWanted);
  if (!stillWanted()) return;
  if (failed) {
    setTimeout(() => {
      if (stillWanted()) ids.forEach(countRequests);
    }, TRY_AGAIN);
    return;
  }
  const numberOf = (id: Id) => items.filter(({ resident_id }) => sameId(resident_id, id)).length;
  // Whose requests have changed since are counted next: this list may lack the newest.
  const counted = ids.filter((id) => !changed.has(id));
  dispatch(residentActions.assistRequestsCounted(Object.fromEntries(counted.map((id) => [id, numberOf(id)]))));
}

/** Several phones may tell of one change, and one of them late: the open requests are counted, not what is said of them. */
export function countRequests(residentId: Id) {
  // Families see no requests.
  if (!isUserAnAdmin(getState().user.profile?.role)) return;
  changed.add(residentId);
  void count();
}
