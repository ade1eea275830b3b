import type { Load } from '@/core/http/useAnswer';
import { LoadState } from '@/ui/widgets/LoadState';

import { useBoxesLoad, useResidentsLoad, useRoomsLoad, useWellnessLoad } from '../shared/loads';

/** What the cards below lack, because it couldn't be loaded. */
export function Missing() {
  const residents = useResidentsLoad();
  const parts: [Load, string][] = [
    [useRoomsLoad(), 'The apartments can’t be loaded.'],
    [useBoxesLoad(), 'The control centers can’t be loaded.'],
    [useWellnessLoad(), 'The wellness checks can’t be loaded.'],
  ];
  // Without the residents there are no cards.
  if (residents.loading || residents.failed) return null;
  return parts.map(([load, text]) => (load.failed ? <LoadState part key={text} load={load} failed={text} /> : null));
}
