/*
 * Puts a bar's coloured stretches into words for screen readers, adding up the minutes of each
 * state and naming the states in the order in which they first appear.
 */
import type { ColorName } from '@/ui/theme/colors';

/**
 * Stretches in a colour without words here are passed over.
 */
const words: { [Color in ColorName]?: string } = {
  tv_on: 'TV on',
  tv_off: 'TV off',
  tv_power_unknown: 'TV power unknown',
  console_offline: 'Console offline',
  no_one_present: 'no one present',
  one_person_present: '1 person present',
  two_plus_people: '2 or more people present',
  activity_unknown: 'activity unknown',
  one_person_stationary: '1 person stationary',
};

/** A chart's bar for those who don't see its colours: "TV on 35 minutes, TV off 25 minutes". */
export function describeBar(segments: readonly { color: ColorName | undefined; minutes: number }[]) {
  const lengths = new Map<string, number>();
  for (const { color, minutes } of segments) {
    const state = color && words[color];
    if (state) lengths.set(state, (lengths.get(state) ?? 0) + minutes);
  }
  // Rounded only after adding: three stretches of 0.4 make 1.2 and so "1 minute", where rounding
  // each would lose them.
  const states = [...lengths]
    .map(([state, minutes]) => [state, Math.round(minutes)] as const)
    .filter(([, minutes]) => minutes > 0)
    .map(([state, minutes]) => `${state} ${minutes} ${minutes === 1 ? 'minute' : 'minutes'}`);
  return states.join(', ') || 'no data';
}
