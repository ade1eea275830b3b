import { mayComeYet, type ServerResponse } from '@/core/http/serverResponse';
import { getState } from '@/core/store/access';
import { isLookedAt, whenLookedAt } from '@/core/store/lookedAt';
import { restAfter } from '@/core/time/pauses';

import { rememberAsker } from './asker';

/**
 * A load that fills the store for the selected community. An answer never replaces that of a newer load. When none comes, the
 * load runs again after a pause. Nothing is loaded anew before somebody looks at the app.
 */
export function persistent<Given extends unknown[], Answers extends ServerResponse | readonly ServerResponse[]>(
  ask: (...given: Given) => Promise<Answers>,
  keep: (answers: Answers) => unknown,
  /** Called with each load, gives back whether its answer still counts; else that ends with the user or the community. */
  remember = rememberAsker,
) {
  let newest = 0;
  let kept = 0;
  let failures = 0;
  return async function load(...given: Given): Promise<void> {
    const stillWanted = remember();
    const run = (newest += 1);
    if (kept > 0 && !isLookedAt(getState())) {
      await whenLookedAt();
      if (run !== newest || !stillWanted()) return;
    }
    const answers = await ask(...given);
    if (!stillWanted() || run < kept) return;
    kept = run;
    keep(answers);
    failures = [answers].flat().some(mayComeYet) ? failures + 1 : 0;
    if (failures === 0) return;
    void restAfter(failures).then(() => {
      if (run === newest && stillWanted()) void load(...given);
    });
  };
}
