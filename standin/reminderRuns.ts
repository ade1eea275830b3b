import type { DateTime } from 'luxon';

import { say, tellRoom } from './chatEvents';
import { tellAboutResident, tellAboutResidents } from './events';
import { later, outlive } from './outlive';
import type { Service } from './service';
import { changeBox, isOn } from './tv/boxes';
import type { Execution, Reminder } from './world/careRecords';
import { familyContactId, privateRoom, residentContactId } from './world/chat';
import { iso, now, time } from './world/clock';
import type { Box } from './world/records';
import { reaches, runsAround, wellnessOf, zoneOf } from './world/reminders';
import { boxesIn } from './world/rooms';

const isAnnounced = ({ fields }: Reminder) => fields.special_announcement === true;

/** Those who want to hear of it read in their chat with the resident how it went on. */
const writeToFamily = (service: Service, reminder: Reminder, run: Execution) => {
  const { world } = service;
  const resident = world.residents.get(run.resident_id)!;
  run.messages = reminder.notify.flatMap((id) => {
    if (!world.links.find({ account_id: id, resident_id: resident.id })) return [];
    const room = privateRoom(world, resident.community_id, [familyContactId(id), residentContactId(resident.id)]);
    const body = `${reminder.fields.label}:::Sent`;
    const message = say(service, room, {
      chat_contact_id: residentContactId(resident.id),
      message_type: 'reminder_status',
      message_body: body,
    });
    return [{ id: message.id, account: id }];
  });
};

/** What the TV does when a reminder with an action is answered. */
export const actOn = (service: Service, { id, online }: Box, fields: Reminder['fields']) => {
  if (!online) return;
  const [value] = String(fields.command_value || fields.action_command).split(':');
  const type = fields.command_type === 'tune_to_channel' ? `Tune to ${value}` : value;
  service.screens.obey(id, { command: 'search', data: { type } });
};

/** Some actions wait for no answer. */
const ALONE = 15_000;

/** A reminder stands on the TVs of all whom it reaches. */
export const runReminder = (service: Service, reminder: Reminder, at = now()) => {
  const { world } = service;
  const residents = world.residents.all().filter(({ id }) => reaches(world, reminder, id));
  reminder.ran = iso(at);
  const turnsOn = String(reminder.fields.notify_type).includes('TV_ON');
  const { fields } = reminder;
  const actsAlone = Boolean(fields.action_command) && fields.action_trigger === 'AUTOMATIC';
  for (const { id, room_id } of residents) {
    for (const box of turnsOn || actsAlone ? boxesIn(world, room_id) : []) {
      if (turnsOn && box.online && !isOn(box)) changeBox(service, { id: box.id, power: 'on' });
      if (actsAlone) later(service, ALONE, () => actOn(service, box, fields));
    }
    const run = world.executions.add({
      reminder_id: reminder.id,
      resident_id: id,
      at: iso(at),
      status: 'NOTIFIED',
      cleared_at: '',
      cleared_by: '',
      message: '',
      photo_status: '',
      picture: '',
    });
    writeToFamily(service, reminder, run);
  }
  if (reminder.fields.wellness_check)
    tellAboutResidents(service, reminder.community_id, residents, 'WELLNESS_CHECK_UPDATE', {
      reminder_id: Number(reminder.id),
    });
  service.tvs.refresh();
};

/** The resident pressed a key. */
export const answerReminder = (service: Service, run: Execution, answer: string) => {
  const { world } = service;
  const reminder = world.reminders.get(run.reminder_id);
  const resident = world.residents.get(run.resident_id);
  if (!reminder || !resident || run.cleared_at) return;
  Object.assign(run, { status: 'RESIDENT_ACKNOWLEDGED', cleared_at: iso(now()), cleared_by: resident.name });
  if (reminder.fields.wellness_check)
    tellAboutResident(service, resident.id, 'RESIDENT_WELLNESS_CHECK_UPDATE', wellnessOf(world, resident.id));
  for (const { id, account } of run.messages ?? []) {
    const message = world.messages.get(id);
    const room = message && world.chatRooms.get(message.chat_room_id);
    if (!room) continue;
    message.message_body = `${reminder.fields.label}:::${answer}`;
    const about = { resident_id: resident.id, chat_message_id: id, message_body: message.message_body };
    tellRoom(service, room, 'REMINDER_STATUS_UPDATE', about);
    service.push(
      account,
      'REMINDER_STATUS_UPDATE',
      { facility_id: room.community_id, chat_room_id: room.id, ...about },
      { title: resident.name, body: `${reminder.fields.label}: ${answer}` },
    );
  }
  service.tvs.refresh();
};

const awaited = new WeakMap<Reminder, { rule: string; since: number; next?: DateTime }>();

const runIfDue = (service: Service, reminder: Reminder) => {
  const { start_date, end_date, repeat_new, alert, daily_checkin } = reminder.fields;
  if (isAnnounced(reminder) || daily_checkin) return;
  const rule = JSON.stringify([start_date, end_date, repeat_new, alert]);
  const before = awaited.get(reminder);
  const known = before?.rule === rule && before.since <= time();
  if (known && !(before.next && before.next <= now())) return;
  const { last, next } = runsAround(reminder, zoneOf(service.world, reminder));
  awaited.set(reminder, { rule, since: time(), next });
  if (known && !reminder.disabled) runReminder(service, reminder, last);
};

/** Runs what has come due since the last look, once each, however far the clock was moved. */
export const runDueReminders = (service: Service) => {
  for (const reminder of service.world.reminders.all())
    void outlive(`Reminder ${reminder.id}`, () => runIfDue(service, reminder));
};
