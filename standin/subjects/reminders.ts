/*
 * Seeds reminders and wellness checks, and shows a resident's unanswered ones as cards on the TV.
 * A reminder is the plan; an execution is one run of it for one resident, unanswered while
 * `cleared_at` is empty. `cardsOf` picks the runs and `keysOf` gives them their buttons. Those
 * buttons and the order to answer a check both end in `answerReminder`.
 */
import { DateTime } from 'luxon';

import { tellAboutResident } from '../events';
import { notFound } from '../http/route';
import { actOn, answerReminder } from '../reminderRuns';
import type { Service } from '../service';
import { addReminder, addWellnessCheck } from '../world/buildCare';
import type { Execution } from '../world/careRecords';
import { at, fromWallClock, iso, now, time } from '../world/clock';
import type { Resident } from '../world/records';
import { executionsOf, reaches, wellnessOf } from '../world/reminders';
import type { Desk, Panel, Place, Tv } from './subject';

/** A resident's wellness check opens, or is answered. */
const setCheck = (service: Service, { id }: Resident, open: boolean) => {
  const { world } = service;
  const checks = world.reminders
    .all()
    .filter((one) => one.fields.wellness_check && !one.fields.daily_checkin && reaches(world, one, id))
    .map((check) => check.id);
  // The default is evaluated only when no check reaches the resident, so `notFound` then stops
  // opening and answering alike.
  const [first = notFound()] = checks;
  if (open) {
    const run = { reminder_id: first, resident_id: id, message: '', photo_status: '', picture: '' };
    world.executions.add({ ...run, at: iso(now()), status: 'NOTIFIED', cleared_at: '', cleared_by: '' });
    // Sent after the run is added, as `wellnessOf` takes its content from the world.
    tellAboutResident(service, id, 'RESIDENT_WELLNESS_CHECK_UPDATE', wellnessOf(world, id));
  } else {
    // If the check has no open run, answering does nothing.
    const run = executionsOf(world, checks, id).find((one) => !one.cleared_at);
    if (run) answerReminder(service, run, 'Dismissed');
  }
};

/** The reminders on a resident's TV that nobody has answered, and that haven't gone by themselves. */
const cardsOf = ({ world }: Service, residentId: string) =>
  executionsOf(
    world,
    world.reminders
      .all()
      .filter(({ fields }) => !fields.daily_checkin)
      .map(({ id }) => id),
    residentId,
  )
    .filter((run, index, all) => all.findIndex((one) => one.reminder_id === run.reminder_id) === index)
    .filter((run) => {
      // Runs were already cut to one for each reminder, so an answered run isn't replaced by
      // another of the same reminder. A missing or zero `auto_dismiss` becomes `Infinity` and the
      // card stays; with 30, it's gone once 30 minutes have passed.
      const stays = Number(world.reminders.get(run.reminder_id)?.fields.auto_dismiss) || Infinity;
      return !run.cleared_at && (time() - Date.parse(run.at)) / 60_000 < stays;
    });

const keysOf = ({ service, box }: Tv, run: Execution): NonNullable<Panel['buttons']> => {
  const { fields } = service.world.reminders.get(run.reminder_id)!;
  const answer =
    (text: string, acts = false) =>
    () => {
      answerReminder(service, run, text);
      if (acts) actOn(service, box, fields);
    };
  // The order of these tests decides: a wellness check gets its single button even if it also has
  // a command. Without a command nothing is acted on; with one, a MIRUN_BUTTON trigger offers a
  // choice in which only Yes acts, and otherwise OK does.
  if (fields.wellness_check) return { 'I’m Fine': answer('Dismissed') };
  if (!fields.action_command) return { Dismiss: answer('Dismissed') };
  if (fields.action_trigger === 'MIRUN_BUTTON') return { Yes: answer('Yes', true), No: answer('No') };
  return { OK: answer('Dismissed', true) };
};

const addPlans = ({ world, court, named }: Place) => {
  // Reminders with this leave the list of recipients empty; those for one resident name her there
  // instead.
  const everyone = { send_to: 'ALL_RESIDENTS' };
  const own = { global: false, by_family: true };
  const weekly = { repeat_new: { type: 'Every Week' } };
  const ann = [`Resident:${named('Ann Lee').id}`];
  // Weekly from nine days ago, so it also fell two days ago and comes again in five.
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
    const upstairs = ['Irene Cole', 'Leo Brandt', 'Mei Tanaka', 'Farida Rahmani'].map(named);
    addWellnessCheck(world, court, upstairs, []).fields.label = 'Good Morning, Second Floor';
    addPlans(place);
  },

  orders: ({ service, residentOf }: Desk) => ({
    /** Opens a resident's wellness check, or has the resident answer it. */
    wellnessCheck: ({ resident, open }: { resident: string; open: boolean }) =>
      setCheck(service, residentOf(resident), open),
  }),

  panel: (tv: Tv) =>
    cardsOf(tv.service, tv.resident.id).map((run) => {
      const { label, message, notify_type, event_start_date } = tv.service.world.reminders.get(run.reminder_id)!.fields;
      // Hides the imported `time` in this callback. An event shows when it begins; otherwise the
      // card shows when the run came, and `setZone` keeps the offset written in `run.at` instead
      // of the server's zone.
      const time = event_start_date
        ? fromWallClock(String(event_start_date)).toFormat("'Begins' MMM d, h:mm a")
        : DateTime.fromISO(run.at, { setZone: true }).toFormat('h:mm a');
      // The chime carries the run's id, which tells one run of a reminder from the next.
      // 'TV_ON,RINGTONE_PLAYBACK' chimes; a missing `notify_type` becomes the text 'undefined' and
      // doesn't.
      return {
        title: label,
        lines: [String(message ?? ''), time],
        buttons: keysOf(tv, run),
        ...(String(notify_type).includes('CHIME') || String(notify_type).includes('RINGTONE') ? { chime: run.id } : {}),
      };
    }),
};
