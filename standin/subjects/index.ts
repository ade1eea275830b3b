/*
 * Lists the subjects and runs their seeding for a chosen scenario. The order matters: `events`,
 * for one, looks up a group that `groups` has added.
 */
import type { World } from '../world/world';
import { assist } from './assist';
import { calls } from './calls';
import { checkIn } from './checkIn';
import { communications } from './communications';
import { community } from './community';
import { controlPhone } from './controlPhone';
import { events } from './events';
import { feed } from './feed';
import { groups } from './groups';
import { messaging } from './messaging';
import { reminders } from './reminders';
import { residents } from './residents';
import { servicePlan } from './servicePlan';
import type { Place, Subject } from './subject';
import { tvBox } from './tvBox';
import { tvControl } from './tvControl';

/** In the order in which they fill a community and stand on the page /tv: later ones may build on earlier ones. */
export const subjects = [
  community,
  residents,
  feed,
  calls,
  messaging,
  groups,
  events,
  reminders,
  checkIn,
  assist,
  communications,
  servicePlan,
  tvControl,
  controlPhone,
  tvBox,
] as const satisfies readonly Subject[];

/**
 * The first community must exist before this is called, as `court` is read at once.
 */
export const placeIn = (world: World): Place => ({
  world,
  court: world.communities.all()[0]!,
  // Searches the whole world at the time of the call, so residents added by an earlier subject are
  // found.
  named: (name) => {
    const resident = world.residents.find({ name });
    if (!resident) throw new Error(`There is no resident ${name}.`);
    return resident;
  },
});

/**
 * A subject without the scenario is skipped. The wider type is needed because `subjects` keeps the
 * members' literal types, where that key may be missing.
 */
export const fill = (scenario: 'roads' | 'mapleCourt', place: Place) => {
  for (const subject of subjects as readonly Subject[]) subject[scenario]?.(place);
};
