/*
 * Tells who was invited to an event and records who came. An event is a reminder, so those invited
 * are found through its executions, while attendance is a list of resident ids on the reminder
 * itself.
 */
import { isTrue, notFound, ok, type Call, type Route } from '../http/route';
import type { Reminder } from '../world/careRecords';
import { executionsOf } from '../world/reminders';

const eventOf = ({ world, input }: Call): Reminder => world.reminders.get(input.reminder_id) ?? notFound();

/** Whom an event was announced to, and who of them came. */
const attendees = (call: Call) => {
  const { world } = call;
  const { id, attended = [] } = eventOf(call);
  // A resident can have several executions of one event, and the set lists each of them once.
  const told = new Set(executionsOf(world, [id]).map(({ resident_id }) => resident_id));
  // Residents who no longer exist are dropped here, though their ids may remain in the list of
  // attendance.
  return {
    data: [...told]
      .flatMap((resident) => world.residents.get(resident) ?? [])
      .map(({ id: residentId, name, picture }) => ({
        resident: { id: residentId, name, profile_picture: { url: picture } },
        has_attended_event: attended.includes(residentId),
      })),
  };
};

/** Events are reminders: the rest is there. */
export const eventRoutes: Route[] = [
  ['GET /elder_care/events/get_attendees', 'staff', attendees],
  [
    'POST /elder_care/events/update_attendee_status',
    'staff',
    (call: Call) => {
      const event = eventOf(call);
      const { resident_id = '', has_attended_event } = call.input;
      // Taking the resident out first prevents duplicates: with 3 and 5 present, marking 5 again
      // gives 3 and 5, and unmarking it gives 3.
      const others = (event.attended ?? []).filter((id) => id !== resident_id);
      event.attended = isTrue(has_attended_event) ? [...others, resident_id] : others;
      return ok;
    },
  ],
];
