import { tellAboutResident } from '../events';
import { notFound } from '../http/route';
import type { Service } from '../service';
import { addReminder, addWellnessCheck } from '../world/buildCare';
import { at, iso, now } from '../world/clock';
import type { Resident } from '../world/records';
import { executionsOf, reaches, wellnessOf } from '../world/reminders';
import type { Desk, Place, Tv } from './subject';

/** A resident's wellness check opens, or is answered. */
const setCheck = (service: Service, { id, name }: Resident, open: boolean) => {
  const { world } = service;
  const check =
    world.reminders
      .all()
      .find((one) => one.fields.wellness_check && !one.fields.daily_checkin && reaches(world, one, id)) ?? notFound();
  const run = { reminder_id: check.id, resident_id: id, message: '', photo_status: '', picture: '' };
  if (open) world.executions.add({ ...run, at: iso(now()), status: 'NOTIFIED', cleared_at: '', cleared_by: '' });
  else
    Object.assign(executionsOf(world, [check.id], id)[0] ?? {}, {
      status: 'RESIDENT_ACKNOWLEDGED',
      cleared_at: iso(now()),
      cleared_by: name,
    });
  tellAboutResident(service, id, 'RESIDENT_WELLNESS_CHECK_UPDATE', wellnessOf(world, id));
};

const addPlans = ({ world, court, named }: Place) => {
  const everyone = { send_to: 'ALL_RESIDENTS' };
  const own = { global: false, by_family: true };
  const weekly = { repeat_new: { type: 'Every Week' } };
  const ann = [`Resident:${named('Ann Lee').id}`];
  addReminder(world, court, 'Chair Yoga', at(9, '10:00'), [], {
    ...everyone,
    ...weekly,
    message: 'Join us in the Dining Room. All levels are welcome.',
  });
  addReminder(world, court, 'Lunch Is Served', at(30, '12:00'), [], {
    ...everyone,
    message: 'Today’s menu is on channel 3.',
    notify_type: 'TV_ON,RINGTONE_PLAYBACK',
  });
  addReminder(world, court, 'Flu Shots', at(2, '14:00'), [], {
    ...everyone,
    repeat_new: { type: 'Once' },
    message: 'The nurse is in the Library until 4 PM.',
  });
  addReminder(world, court, 'Morning Medicine', at(25, '08:00'), ann, {
    ...own,
    message: 'The white pill, with breakfast.',
  });
  addReminder(world, court, 'Garden Show', at(6, '19:00'), ann, {
    ...own,
    ...weekly,
    message: 'Shall we turn it on?',
    action_command: 'Tune to channel 11',
    command_type: 'tune_to_channel',
    command_value: '11:Garden & Home',
  });
  addReminder(world, court, 'Fire Drill', at(365, '09:00'), [], {
    ...everyone,
    special_announcement: true,
    title: 'Fire Drill',
    repeat_new: { type: 'Once' },
    message: 'This is a drill. Please stay in your apartment.',
  });
};

export const reminders = {
  roads: ({ world, court, named }: Place) => {
    const ann = named('Ann Lee');
    addWellnessCheck(world, court, [ann], [ann]);
  },

  mapleCourt: (place: Place) => {
    const { world, court, named } = place;
    addWellnessCheck(world, court, ['Irene Cole', 'Leo Brandt', 'Mei Tanaka', 'Farida Rahmani'].map(named), []);
    addPlans(place);
  },

  orders: ({ service, residentOf }: Desk) => ({
    /** Opens a resident's wellness check, or has the resident answer it. */
    wellnessCheck: ({ resident, open }: { resident: string; open: boolean }) =>
      setCheck(service, residentOf(resident), open),
  }),

  panel: ({ service, resident }: Tv) =>
    wellnessOf(service.world, resident.id)?.wellness_check_required
      ? { title: 'How are you today?', buttons: { 'I’m Fine': () => setCheck(service, resident, false) } }
      : undefined,
};
