import { apiRoutes } from '@/core/http/apiRoutes';
import type { Id } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import type { Reminder } from '@/core/records/reminders';
import type { Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';

import { gated, get, here, post, put, remove } from './request';

const { reminder } = apiRoutes;

/** Built by the screens of each kind of reminder. */
export type ReminderRequest = Record<string, unknown>;
type Reminders = { reminders: Reminder[] };
/** By reminder id, whether the user is told when it ran; absent is no. */
type NotifyMeMap = Record<string, boolean>;

/** Reminders, wellness checks, daily check-ins, announcements and events: all one record on the server. */
export const reminderApi = {
  /** An announcement without a name is stored where nobody sees it: a second one does no harm. */
  addReminder: (request: ReminderRequest) =>
    post<{ id: number }>(
      reminder.add,
      request,
      request.special_announcement && !request.title ? { sets: ['announcement'], alone: true } : {},
    ),
  /** One that is shown at once would be shown twice. */
  updateReminder: (request: ReminderRequest) =>
    put(reminder.update, request, request.schedule_now ? {} : { sets: ['reminder', request.reminder_id] }),
  /** Renames a saved announcement. */
  updateReminderV3: (fields: { reminder_id: number; title: string }) =>
    put(reminder.update_v3, fields, { sets: ['reminder', fields.reminder_id] }),
  deleteReminder: (query: { id: number | string }) => remove(reminder.delete, query),
  toggleReminder: (fields: { reminder_id: number; disable: boolean }) =>
    post(reminder.toggle, fields, { sets: ['reminder on', fields.reminder_id] }),
  triggerNow: (fields: { reminder_id: number; start_date: string }) => post(reminder.trigger_now, fields),

  /** The community's. Status 404 means that it has none. */
  listReminders: (isAnnouncement = false, reminder_type: '' | 'reminder' | 'wellness_check' = '') =>
    gated<Reminders>(isAnnouncement ? 'Announcement' : 'GlobalReminder', { empty: { reminders: [] } }, () =>
      get(
        reminder.list,
        here({ version: 2, special_announcement: isAnnouncement, with_title: isAnnouncement, reminder_type }),
        { list: 'reminders', needs: ['id'] },
      ),
    ),
  getResidentRemindersV3: ({ residentId, isGlobal }: { residentId: Id; isGlobal: boolean }) =>
    get<Reminders>(
      reminder.get_resident_reminders_v3,
      { resident_id: residentId, global: isGlobal, reminder_type: 'reminder' },
      { list: 'reminders', needs: ['id'] },
    ),
  getDetails: (reminder_id: number | string) => get<Reminder>(reminder.get_details, { reminder_id }),
  listReminderSubscribers: (query: { reminder_id: number | string; version?: 2 }) =>
    get<{ residents: Resident[]; groups: Group[]; rooms?: { rooms: Room[] } }>(reminder.subscribers, query),
  listReminderGroups: (query: { group_id: Id; reminder_type?: string }) =>
    get<Reminders>(reminder.groups, query, { list: 'reminders', needs: ['id'] }),

  listNotifyMe: (resident_id: Id) => get<NotifyMeMap>(reminder.getNotifyMe, { resident_id }),
  getReminderNotifyMe: (resident_id: Id, reminder_id: number | string) =>
    get<NotifyMeMap>(reminder.getNotifyMe, { resident_id, reminder_id }),
  toggleNotifyMe: (fields: { reminder_id: number; enable: boolean; resident_id: Id }) =>
    post(reminder.toggleNotfyRecpts, fields, {
      sets: ['notices', fields.reminder_id, fields.resident_id],
      alone: true,
    }),
};
