/*
 * Serves the reminder routes: turns flat text forms into stored reminders, guards who may change
 * them, and reads them back with their runs and answers. A change first passes mayChange or
 * checkAudience, then alters the record in the shared world, and mostly ends in changed, which
 * tells the residents concerned. Lists pick reminders by audience and type and shape each one
 * through reminderFor. The helpers refuse and notFound end a call on the spot, so a check has to
 * stand before the first write.
 */
import { DateTime } from 'luxon';

import { tellAboutResident, tellAboutResidents } from '../events';
import { reach } from '../http/reach';
import { FileAnswer, isNothing, isTrue, listOf, notFound, ok, refuse, type Call, type Route } from '../http/route';
import { simplePdf } from '../pictures/pdf';
import { runReminder } from '../reminderRuns';
import type { Reminder, RepeatRule } from '../world/careRecords';
import { iso, now, wallClock } from '../world/clock';
import { fullName, linksOf, staffRole } from '../world/people';
import { executionFor, executionsOf, reaches, reminderFor, wellnessOf } from '../world/reminders';
import { residentFor } from '../world/residents';
import { roomsFor } from '../world/rooms';

/**
 * Fields that arrive as one text and are stored as a list.
 */
const LISTS = ['reportee_emails', 'final_reportee_emails', 'reportee_types', 'final_reportee_types'];
/**
 * Fields stored as numbers, unless they come in blank; those are kept as an empty text.
 */
const NUMBERS = ['auto_dismiss', 'initial_receipt_time', 'report_interval', 'alert', 'alert_frequency'];
/**
 * Inputs that steer the call or land elsewhere on the record: the subscriber ids become
 * subscribers, and schedule_now starts a run in update.
 */
const NOT_STORED = ['facility_id', 'reminder_id', 'version', 'subscriber_ids', 'subscriber_ids_2', 'schedule_now'];

/**
 * Number('') is 0, so a blank would pass here as zero; readFields therefore sorts out blank texts
 * before it calls this.
 */
const numberIn = (text: string) =>
  Number.isFinite(Number(text)) ? Number(text) : refuse(422, 'Please enter a number.');

/**
 * The text 'null' is valid JSON, hence the optional chaining. '{"type":"Once"}' passes, while
 * 'null' and '{}' are refused.
 */
const readRule = (text: string) => {
  const rule = JSON.parse(text) as RepeatRule | null;
  return typeof rule?.type === 'string' ? rule : refuse(422, 'Please choose how often.');
};

/** A form's texts as the record that the screens read back. */
const readFields = (input: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(input).flatMap(([name, text]): [string, unknown][] => {
      // The first matching line decides. flatMap unwraps one level, so an empty list drops the
      // field and a pair inside a list keeps it.
      if (NOT_STORED.includes(name)) return [];
      if (name === 'repeat_new') return [[name, readRule(text)]];
      // Stands before the blank test, so that a cleared list is still stored as a list and not as
      // an empty text.
      if (LISTS.includes(name)) return [[name, listOf(text)]];
      // The mere presence of an event date makes an event.
      if (isNothing(text)) return name.startsWith('event_') ? [] : [[name, '']];
      // Announcements write their start in another way.
      const start = name === 'start_date' ? DateTime.fromFormat(text, 'MM-dd-yyyy hh:mm a') : undefined;
      // A start in any other format parses as invalid and falls through to the last line, which
      // keeps the text as it was sent.
      if (start?.isValid) return [[name, wallClock(start)]];
      if (NUMBERS.includes(name)) return [[name, numberIn(text)]];
      // Real booleans matter later on: checks such as fields.global === true would fail on the
      // text 'true', and the text 'false' would count as set.
      return [[name, text === 'true' || text === 'false' ? text === 'true' : text]];
    }),
  );

/**
 * Gives undefined when neither field was sent, which update reads as "keep the present ones" and
 * add as "none". If either is sent, the result replaces the whole list. Entries of
 * subscriber_ids_2 carry their kind already, bare ones are groups: 'Resident:7' and '3' give
 * Resident:7 and Group:3.
 */
const subscribersIn = ({ subscriber_ids, subscriber_ids_2 }: Record<string, string>) =>
  subscriber_ids_2 === undefined && subscriber_ids === undefined
    ? undefined
    : [...listOf(subscriber_ids_2), ...listOf(subscriber_ids).map((id) => `Group:${id}`)];

/**
 * An id left undefined falls back to reminder_id, also when mayChange hands its own missing id
 * through.
 */
const reminderOf = ({ world, input }: Call, id = input.reminder_id): Reminder => world.reminders.get(id) ?? notFound();

/** Relatives set reminders for their residents alone, while they have that right. */
const checkAudience = ({ world, user }: Call, { community_id, subscribers, fields }: Omit<Reminder, 'id'>) => {
  // A staff role in the reminder's own community passes at once; the limits below bind everyone
  // else.
  if (staffRole(world, user, community_id)) return;
  const own = linksOf(world, user).flatMap((link) =>
    link.permissions.set_reminders ? [`Resident:${link.resident_id}`] : [],
  );
  // The empty audience needs its own test, because some() is false on an empty list. One entry
  // outside the user's own is enough to refuse: with Resident:7 allowed, Resident:7 plus Group:3
  // fails, as own holds nothing but Resident entries.
  if (fields.global || fields.send_to || !subscribers.length || subscribers.some((one) => !own.includes(one)))
    refuse(403, 'You may not set this reminder.');
};

/**
 * Checks the reminder as it stands now. A caller that changes the audience must check the result
 * again, as update does.
 */
const mayChange = (call: Call, id?: string) => {
  const reminder = reminderOf(call, id);
  checkAudience(call, reminder);
  return reminder;
};

/**
 * Call this after the record has been altered, since the residents to tell are worked out from its
 * present subscribers and fields.
 */
const changed = ({ service, world }: Call, reminder: Reminder) => {
  if (!reminder.fields.wellness_check) return ok;
  const residents = world.residents.all().filter((resident) => reaches(world, reminder, resident.id));
  // A daily check-in sends each resident a bare signal; another wellness check sends one event for
  // the whole group, with the reminder's id as a number.
  if (reminder.fields.daily_checkin)
    residents.forEach(({ id }) => tellAboutResident(service, id, 'DAILY_CHECKIN_STATUS_UPDATE'));
  else
    tellAboutResidents(service, reminder.community_id, residents, 'WELLNESS_CHECK_UPDATE', {
      reminder_id: Number(reminder.id),
    });
  return ok;
};

/** Who hears of a new personal reminder from the start. */
const listeners = ({ world, user, input }: Call, [subscriber = '']: string[]) => {
  // Only the first subscriber counts: 'Resident:7' splits into the id '7', and the accounts linked
  // to that resident are the family.
  const family = world.links.where({ resident_id: subscriber.split(':')[1] ?? '' }).map((link) => link.account_id);
  // Any choice other than Me or All, or none at all, leaves the list empty.
  const chosen: Record<string, string[]> = { Me: [user.id], All: family };
  return chosen[input.notification_receipts_family_type ?? ''] ?? [];
};

const add = (call: Call) => {
  const { world, user, communityId, input } = call;
  // Without subscribers the list is empty, which checkAudience accepts from staff alone.
  const subscribers = subscribersIn(input) ?? [];
  if (!input.label?.trim()) return refuse(422, 'Please enter a title.');
  // Compares whole subscriber entries, so one shared entry, such as Resident:7 in both, is enough
  // for a clash.
  const hasCheckIn = ({ fields, subscribers: others }: Reminder) =>
    fields.daily_checkin === true && others.some((one) => subscribers.includes(one));
  if (isTrue(input.daily_checkin) && world.reminders.all().some(hasCheckIn))
    return refuse(422, 'There is a Daily Check-In already.');
  // The form is spread last and so overrides the defaults; a reminder without a repeat rule runs
  // as 'Once'.
  const fields: Omit<Reminder, 'id'> = {
    community_id: communityId,
    subscribers,
    disabled: false,
    created_by: fullName(user),
    updated_by: fullName(user),
    notify: listeners(call, subscribers),
    fields: {
      label: '',
      start_date: '',
      repeat_new: { type: 'Once' },
      created_at_in_tz: iso(now()),
      updated_at_in_tz: iso(now()),
      ...readFields(input),
    },
  };
  // Needs the converted fields: a sent global of 'false' is a boolean by now, whereas the text
  // would count as true. It also runs before the record is added, so a refused call stores
  // nothing.
  checkAudience(call, fields);
  const reminder = world.reminders.add(fields);
  if (input.primary_admin_email) reminder.fields.primary_admin_email = input.primary_admin_email;
  changed(call, reminder);
  return { id: Number(reminder.id) };
};

const update = (call: Call) => {
  // Two checks guard an update: this one covers the reminder as stored, the later one the merged
  // result. Without the second, a relative could turn their own reminder into one for other
  // residents.
  const reminder = mayChange(call);
  // Fields that were not sent keep their stored values, and so do the subscribers.
  const changes = {
    fields: { ...reminder.fields, ...readFields(call.input) },
    subscribers: subscribersIn(call.input) ?? reminder.subscribers,
  };
  checkAudience(call, { ...reminder, ...changes });
  // Written only after both checks, so a refusal leaves the record as it was.
  Object.assign(reminder, changes);
  reminder.updated_by = fullName(call.user);
  // Set after the merge, so that it wins over a time sent in the form.
  reminder.fields.updated_at_in_tz = iso(now());
  // Comes after the merge, so the run works with the new contents.
  if (isTrue(call.input.schedule_now)) runReminder(call.service, reminder);
  return changed(call, reminder);
};

/**
 * No type matches everything. 'wellness_check' leaves out daily check-ins, and any other text
 * means plain reminders: neither wellness checks nor of type Group.
 */
const isOfType = ({ fields }: Reminder, type = '') =>
  type === '' ||
  (type === 'wellness_check'
    ? fields.wellness_check === true && !fields.daily_checkin
    : !fields.wellness_check && fields.type !== 'Group');

/**
 * An empty result is a 404 here, unlike in residentReminders, which answers with an empty list.
 */
const listOrNone = (call: Call, reminders: Reminder[]) =>
  reminders.length > 0
    ? { reminders: reminders.map((one) => reminderFor(call.world, one)) }
    : refuse(404, 'Record not found');

/**
 * The first filter drops reminders meant for single residents. The second compares
 * special_announcement for equality, so one answer holds either announcements or other reminders
 * and never a mix; with_title also drops those whose title is blank.
 */
const communityReminders = (call: Call) =>
  listOrNone(
    call,
    call.world.reminders
      .where({ community_id: call.communityId })
      .filter(
        (one) => one.fields.global === true || one.fields.special_announcement === true || one.fields.type === 'Group',
      )
      .filter(
        (one) =>
          Boolean(one.fields.special_announcement) === isTrue(call.input.special_announcement) &&
          (!isTrue(call.input.with_title) || !isNothing(String(one.fields.title ?? ''))) &&
          isOfType(one, call.input.reminder_type),
      ),
  );

/**
 * Goes by reaches rather than by the subscriber list alone. Leaving out global gives both kinds;
 * sending it narrows the list to one.
 */
const residentReminders = ({ world, input }: Call) => ({
  reminders: world.reminders
    .all()
    .filter(
      (one) =>
        reaches(world, one, input.resident_id ?? '') && !one.fields.daily_checkin && !one.fields.special_announcement,
    )
    .filter(
      (one) =>
        isOfType(one, input.reminder_type) &&
        (input.global === undefined || one.fields.global === isTrue(input.global)),
    )
    .map((one) => reminderFor(world, one)),
});

const subscribers = (call: Call) => {
  const { world, user } = call;
  // Picks one kind by its prefix and strips it: for 'Room', the entry 'Room:12' gives '12'. The
  // lookups below drop ids whose record no longer exists.
  const ids = (kind: string) =>
    reminderOf(call)
      .subscribers.filter((one) => one.startsWith(`${kind}:`))
      .map((one) => one.split(':')[1]);
  return {
    residents: ids('Resident')
      .flatMap((id) => world.residents.get(id) ?? [])
      .map((one) => residentFor(world, one, user)),
    groups: ids('Group').flatMap((id) => world.groups.get(id) ?? []),
    rooms: {
      rooms: roomsFor(
        world,
        ids('Room').flatMap((id) => world.rooms.get(id) ?? []),
      ),
    },
  };
};

/**
 * Maps each reminder that reaches the resident to whether this user is on its notify list.
 */
const notifyMe = ({ world, user, input }: Call) =>
  Object.fromEntries(
    world.reminders
      .all()
      .filter((one) => reaches(world, one, input.resident_id ?? ''))
      .map((one) => [one.id, one.notify.includes(user.id)]),
  );

const executions = ({ world, user, input }: Call) => {
  // Each execution is tested against the user's access to its resident, so the ids sent cannot
  // widen what is seen. With only_acked, those still open (an empty cleared_at) drop out.
  const found = executionsOf(world, listOf(input.reminder_ids), input.resident_id).filter(
    (one) => reach.resident_id?.(world, user, one.resident_id) && (!isTrue(input.only_acked) || one.cleared_at !== ''),
  );
  // A missing, unreadable or zero count becomes 1. The filter below then keeps an execution if
  // fewer than that many earlier ones belong to the same reminder: with 1, the sequence A, A, B
  // gives the first A and B.
  const each = Number(input.occurences) || 1;
  return {
    data: found
      .filter(
        (one, index) => found.slice(0, index).filter((other) => other.reminder_id === one.reminder_id).length < each,
      )
      .map((one) => executionFor(world, one)),
  };
};

/** With a resident the one newest check, else everyone's. */
const wellnessStatus = ({ world, user, communityId, input }: Call) => {
  // A resident without a check gives an empty object, not an error.
  if (input.resident_id) return wellnessOf(world, input.resident_id, isTrue(input.only_acked)) ?? {};
  if (!staffRole(world, user, communityId)) return refuse(403, 'Your role does not allow this.');
  // Residents without a check are left out, so the answer has no empty entries.
  const checks = world.residents.where({ community_id: communityId }).flatMap((resident) => {
    const check = wellnessOf(world, resident.id);
    return check ? [[resident.id, check]] : [];
  });
  return { status: Object.fromEntries(checks) };
};

const acknowledge = (call: Call) => {
  const { world, user, service, input } = call;
  const reminder = reminderOf(call);
  // Takes the first execution found, narrowed to the resident if one was sent; a reminder that has
  // not run gives a 404.
  const execution = executionsOf(world, [reminder.id], input.resident_id)[0] ?? notFound();
  // An empty cleared_at marks an open check. Once answered it stays with the first person, and a
  // later caller is told who that was.
  if (execution.cleared_at !== '') return refuse(422, `${execution.cleared_by} has already answered it.`);
  Object.assign(execution, {
    status: 'ADMIN_ACKNOWLEDGED',
    cleared_at: iso(now()),
    cleared_by: fullName(user),
    message: input.message ?? '',
  });
  // Sent after the answer is written, so that wellnessOf reads the updated state.
  if (reminder.fields.daily_checkin) tellAboutResident(service, execution.resident_id, 'DAILY_CHECKIN_STATUS_UPDATE');
  else
    tellAboutResident(
      service,
      execution.resident_id,
      'RESIDENT_WELLNESS_CHECK_UPDATE',
      wellnessOf(world, execution.resident_id),
    );
  return ok;
};

/**
 * Runs the reminder at once without touching its fields or sending the event from changed.
 */
const schedule = (call: Call) => {
  const reminder = mayChange(call);
  runReminder(call.service, reminder);
  return ok;
};

/**
 * Each entry names the path, who may call it and the handler. Where 'user' stands beside a change
 * to the reminder itself, the handler narrows it further through mayChange or checkAudience.
 */
export const reminderRoutes: Route[] = [
  ['POST /elder_care/reminders/add', 'user', add],
  ['PUT /elder_care/reminders/update', 'user', update],
  [
    'PUT /elder_care/reminders/update/v3',
    'staff',
    (call: Call) => {
      // Changes the title alone; updated_by and the update time stay as they are, and no event
      // goes out.
      mayChange(call).fields.title = call.input.title;
      return ok;
    },
  ],
  [
    'DELETE /elder_care/reminders/remove',
    'user',
    (call: Call) => {
      // This route sends the reminder's id as id, not as reminder_id.
      const reminder = mayChange(call, call.input.id);
      call.world.reminders.remove(reminder.id);
      // The removed record is still held here, so changed can work out whom it reached.
      return changed(call, reminder);
    },
  ],
  [
    'POST /elder_care/reminders/disable_reminder',
    'user',
    (call: Call) => {
      const reminder = mayChange(call);
      reminder.disabled = isTrue(call.input.disable);
      return changed(call, reminder);
    },
  ],
  ['POST /elder_care/reminders/schedule_now', 'staff', schedule],
  ['GET /elder_care/reminders/get_details', 'user', (call: Call) => reminderFor(call.world, reminderOf(call))],
  ['GET /elder_care/reminders/all_reminders', 'staff', communityReminders],
  ['GET /elder_care/reminders/get_resident_reminders/v3', 'user', residentReminders],
  [
    'GET /elder_care/reminders/get_group_reminders',
    'staff',
    ({ world, input }: Call) => ({
      reminders: world.reminders
        .all()
        .filter((one) => one.subscribers.includes(`Group:${input.group_id}`) && isOfType(one, input.reminder_type))
        .map((one) => reminderFor(world, one)),
    }),
  ],
  ['GET /elder_care/reminders/get_subscribers', 'user', subscribers],
  ['GET /elder_care/reminders/get_notify_me', 'user', notifyMe],
  [
    'POST /elder_care/reminders/update_notify_me',
    'user',
    (call: Call) => {
      // Needs no mayChange, since a user adds or removes only their own id. Filtering it out first
      // keeps a repeated enable from listing it twice.
      const reminder = reminderOf(call);
      reminder.notify = [
        ...reminder.notify.filter((id) => id !== call.user.id),
        ...(isTrue(call.input.enable) ? [call.user.id] : []),
      ];
      return ok;
    },
  ],
  ['GET /elder_care/reminders/last_executed_details', 'user', executions],
  ['GET /elder_care/reminders/latest_wellness_check_status', 'user', wellnessStatus],
  ['POST /elder_care/residents/ack_latest_wellness_check', 'user', acknowledge],
  [
    'GET /elder_care_reminder_report_pdf',
    'staff',
    (call: Call) => {
      const reminder = reminderOf(call);
      // A reminder that has never run has no report.
      if (executionsOf(call.world, [reminder.id]).length === 0) notFound();
      return new FileAnswer('application/pdf', simplePdf(`Report: ${reminder.fields.label}`));
    },
  ],
  [
    'GET /elder_care/residents/get_daily_checkin',
    'user',
    ({ world, input }: Call) => {
      // Looks for the resident's own entry, not for one through a group or room, and answers with
      // an empty object if there is none.
      const checkin = world.reminders
        .all()
        .find((one) => one.fields.daily_checkin && one.subscribers.includes(`Resident:${input.resident_id}`));
      return checkin ? reminderFor(world, checkin) : {};
    },
  ],
];
