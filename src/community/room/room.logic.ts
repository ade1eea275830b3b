import type { apmtWarning } from '@/core/records/rooms';
import type { BoxStatus } from '@/dashboard/shared/boxStatus.logic';

const unsaid: readonly BoxStatus[] = ['battery_low', 'console_mic_off', 'on_call'];

/** Of what can be said about a TV box, what the page of its apartment lists. A power state that isn't 0 counts as on. */
export function boxLines(facts: readonly BoxStatus[], warning: Pick<apmtWarning, 'tv_on'>): BoxStatus[] {
  if (facts.includes('offline')) return ['tv_unk', 'offline'];
  return facts
    .filter((fact) => !unsaid.includes(fact))
    .map((fact) => (fact === 'tv_off' && warning.tv_on ? 'tv_on' : fact));
}
