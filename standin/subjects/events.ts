/*
 * Seeds a past group event with its reminder, its attendance and an acknowledgement for each
 * member. The group must exist by then, as the `!` on its lookup checks nothing at run time.
 */
import { addReminder } from '../world/buildCare';
import { at, iso, wallClock } from '../world/clock';
import type { Place } from './subject';

export const events = {
  /** One that is over: most of those who heard of it came. */
  mapleCourt: ({ world, court }: Place) => {
    const group = world.groups.find({ name: 'Garden Friends' })!;
    const start = at(5, '14:00');
    // The event starts at 14:00, so this is 09:00, which is also 270 minutes before the reminder's
    // own 13:30.
    const announced = start.minus({ hours: 5 });
    const walk = addReminder(
      world,
      court,
      'Walk in the Rose Garden',
      start.minus({ minutes: 30 }),
      [`Group:${group.id}`],
      {
        type: 'Group',
        repeat_new: { type: 'Once' },
        alert: 270,
        event_start_date: wallClock(start),
        event_end_date: wallClock(start.plus({ hours: 1 })),
        message: 'Bring a hat.',
      },
    );
    // The first member stays away, yet gets an execution below like the others: acknowledging
    // isn't attending.
    walk.attended = group.members.slice(1);
    for (const resident_id of group.members)
      world.executions.add({
        reminder_id: walk.id,
        resident_id,
        at: iso(announced),
        status: 'RESIDENT_ACKNOWLEDGED',
        cleared_at: iso(announced.plus({ minutes: 5 })),
        cleared_by: world.residents.get(resident_id)!.name,
        message: '',
        photo_status: '',
        picture: '',
      });
  },
};
