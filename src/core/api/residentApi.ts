/*
 * Reads and changes what the server holds about residents: profile, groups, TV boxes, family
 * links, check-ins and nudges. A method picks its route, shapes the fields and hands them to
 * `get`, `post`, `put` or `remove`; the promised answer tells by `ok` whether it worked. Changes
 * that may arrive twice name a subject, such as ['resident', id], by which a newer change is told
 * from an older one; a change without a subject goes out once. Nothing is kept here between calls:
 * the selected community, the role and the package's modules are read from the store each time.
 */
import { apiRoutes } from '@/core/http/apiRoutes';
import { log } from '@/core/logging/log';
import type { CommaList, Id, Seconds, WallClock } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import type { Reminder, sitReminder } from '@/core/records/reminders';
import type { Relative, RelativePermission, Resident, UsageMode } from '@/core/records/residents';
import type { controlCenter, RemoteConfiguration } from '@/core/records/rooms';
import { getState } from '@/core/store/access';
import type { WellnessStatus } from '@/core/store/resident';

import { gated, get, here, inCommunity, type NewPicture, post, put, refused, remove, withPicture } from './request';

const { resident, reminder, usageMode } = apiRoutes;

/** One run of a reminder or check-in. */
export interface Execution {
  /**
   * Required by the type alone: `getLastExecutedDetails` names no `needs`, so a run without it
   * would still reach the caller.
   */
  reminder_id: number;
  status?: string;
  /** Somebody has answered it. */
  acked?: boolean;
  last_exec_time?: WallClock;
  /** The same moment, in UTC. */
  last_exec_time_utc?: string;
  next_exec_time?: WallClock;
  cleared_at?: WallClock | null;
  /** Who did, if not the resident. */
  cleared_by?: { name?: string } | null;
  message?: string | null;
  /** Why there is a photo or none: "captured" or a key of `camMsgs`. */
  photo_status?: string;
  picture?: { url?: string | null; thumbnail_url?: string | null } | null;
}
/**
 * Partial because `getDailyCheckin` checks no field of the answer: any of them may be missing.
 */
export interface DailyCheckin extends Partial<Reminder> {
  primary_admin_email?: string;
}
/** Messages of one day. */
export interface DayOfContact {
  /**
   * Each count is optional and none is checked on arrival, so read a missing one with a fallback
   * before adding up.
   */
  video_call_total?: number;
  text?: number;
  image?: number;
  video_total?: number;
}

/** One resident, and the links between residents and family accounts. */
export const residentApi = {
  getInfo: (resident_id: Id) => get<Resident>(resident.info, { resident_id }),
  updateResident(
    { profile_picture, ...fields }: { profile_picture?: NewPicture; [field: string]: unknown },
    exists: boolean,
  ) {
    log.debug('updateResident', fields, profile_picture);
    // The picture is split off from `fields` because `withPicture` appends it last, and only if it
    // isn't on the server yet.
    const form = withPicture(fields, 'profile_picture', profile_picture);
    const options = {
      onUploadProgress: ({ loaded, total }: { loaded: number; total?: number }) => log.debug('upload', loaded, total),
    };
    // Overwriting an existing resident twice does no harm, but a second arrival of a new one could
    // create it again, so the post has no subject. The put shares its subject with `updateRoom`:
    // for resident 12, a move and a profile save count as changes of the same thing.
    return exists
      ? put<{ id?: Id }>(resident.info, form, { options, sets: ['resident', fields.resident_id] })
      : post<{ id?: Id }>(resident.info, form, { options });
  },
  deleteResident: (resident_id: Id) => remove(resident.info, { resident_id }),
  /** Room "0": out of any apartment. */
  updateRoom: (resident_id: Id, room_id: Id) =>
    put(resident.update_room, { resident_id, room_id }, { sets: ['resident', resident_id] }),
  // Of five groups, two without an id, three are returned and the loss is logged. If all five lack
  // it, the answer fails as "unreadable"; a list that was empty from the start stays a success.
  getGroups: (resident_id: Id) =>
    get<{ groups: Group[] }>(resident.groups, { resident_id }, { list: 'groups', needs: ['id'] }),
  // A `facility_id` in the fields wins over the selected community. Leave the key out rather than
  // passing undefined, which would replace the selected one too.
  addResidentToGrps: (fields: { resident_id: Id; group_id: CommaList; facility_id?: Id }) =>
    post(resident.add_to_groups, here(fields), { sets: ['groups', fields.resident_id] }),
  getSwitches: (resident_id: Id) =>
    get<{ switches: controlCenter[] }>(resident.switches, { resident_id }, { list: 'switches', needs: ['id'] }),
  isActive: (resident_id: Id) => get<{ active: boolean }>(resident.active, { resident_id }),
  setFavoriteConfig: (fields: { facility_id: Id; resident_id: Id } & RemoteConfiguration) =>
    post(resident.set_favorite_config, fields, { sets: ['remote', fields.resident_id] }),
  // Not marked `alone`: after a long wait, a repeat could undo a mode that somebody else has
  // chosen meanwhile.
  saveUsageMode: (fields: { resident_id: Id; usage_mode: UsageMode }) =>
    post(usageMode.save_usage_mode, fields, { sets: ['usage mode', fields.resident_id] }),
  updateUsageModeModalStatus: (fields: { resident_id: Id }) =>
    post(resident.update_usage_mode_modal_status, fields, {
      sets: ['usage mode question', fields.resident_id],
      alone: true,
    }),

  // Goes out once, for a code may not work a second time. If the answer gets lost, the caller sees
  // a failure although the resident may be connected.
  residentConnectCode: (fields: { connect_code: string }) => post<Resident>(resident.resident_otp_connect, fields),
  /** Whose code it is; connects nobody. */
  fromConnectCode: (connect_code: string) => get<Resident>(resident.from_connect_code, { connect_code }),
  updateResidentNickName: (fields: { resident_id: Id; nick_name: string }) =>
    post(resident.resident_nickname, fields, { sets: ['nickname', fields.resident_id], alone: true }),

  // Two gates come before the request: the role must allow resident contacts, then the package
  // must have the "Family" module. Either refusal gives the same failure with status 403, without
  // asking the server. Links whose `user` is null are left out, so callers may read it unchecked.
  async getRelatives(resident_id: Id) {
    if (!getState().user.roleConfig?.resident_contacts) return refused;
    return gated<{ relatives: Relative[] }>('Family', 'fails', () =>
      get(
        resident.get_relatives,
        { resident_id, version: 3, type: 'Family' },
        { list: 'relatives', needs: ['uuid', 'user'] },
      ),
    );
  },
  // The caller's `id` is the resident's and is renamed on the way. With no subject the request
  // isn't repeated, as a second one could invite the same person again.
  addRelative: ({ id, ...fields }: { id: Id; relation: string; email: string; active: boolean; admin: boolean }) =>
    post<{ message?: string }>(resident.add_relative, { version: 4, resident_id: id, ...fields }),
  /** The user's own last link takes their account along. */
  deleteRelative: (query: { uuid: string; version: number }, withAccount = false) =>
    remove(resident.remove_relative, query, withAccount ? { gone: 401 } : {}),
  // A 404 means that the invitation is already gone, which is what a repeat finds if the first
  // request arrived and only its answer got lost.
  removeContactInvite: (fields: { uuid: string }) =>
    post(resident.remove_invite, fields, { removes: ['invitation', fields.uuid], alone: true }),
  relativeGetPermission: (uuid: string) =>
    get<RelativePermission[]>(resident.relative_get_permission, { uuid }, { list: true, needs: ['key'] }),
  /** For one link, or several joined by commas. */
  relativeUpdatePermission: (fields: { uuid: CommaList; name: string; value: boolean }) =>
    post(resident.relative_update_permission, fields, { sets: ['right', fields.name, fields.uuid] }),
  // The subject leaves out the value, so granting and withdrawing the role for one link count as
  // changes of the same thing, and the later choice stands.
  relativeMakeAdmin: (fields: { uuid: string; admin: boolean }) =>
    post(resident.relative_make_admin, fields, { sets: ['administrator', fields.uuid] }),
  getRelativePermanentDeleteDate: () =>
    get<{ timestamp: Seconds }>(resident.relative_permanent_delete_at, inCommunity()),
  primaryAdminForResident: (query: { uuid: string; resident_id: Id }) =>
    get<{ is_primary_admin: boolean }>(resident.dci_owner_for_resident_daily_checkin, query),
  userIsprimaryAdmin: (query: Record<string, unknown> = {}) =>
    get<{ is_primary_admin: boolean }>(resident.dci_owner_for_daily_checkin, query),

  /** The servers offer it for one resident; the app asks for all of them with `dashboardApi.wellnessCheck`. */
  getWellnessCheck: (resident_id: Id) =>
    gated<WellnessStatus>('GlobalWellnessCheck', 'fails', () =>
      get(resident.get_wellness, inCommunity({ resident_id })),
    ),
  // Carries a message and names no subject, so it is sent once.
  clearWellnessCheck: (fields: { resident_id: Id; reminder_id: number | string; message: string }) =>
    post(resident.clear_wellness, fields),
  getResidentReminders: (query: { resident_id: Id; reminder_type?: string; global?: boolean }) =>
    get<{ reminders: Reminder[] }>(reminder.get_resident_reminders_v3, query, { list: 'reminders', needs: ['id'] }),
  /** Newest first. */
  getLastExecutedDetails: (query: {
    reminder_ids: CommaList;
    resident_id: Id;
    occurences?: number;
    only_acked?: boolean;
  }) =>
    get<{ data: Execution[] }>(reminder.last_executed_details, query, {
      list: 'data',
      logResponse: false,
    }),
  // A single record without `needs`: an empty one also comes back as a success.
  getDailyCheckin: (query: { resident_id: Id }) => get<DailyCheckin>(resident.get_daily_checkin, query),

  /** Without any goal: status 404 with the error "Record not found". */
  getAllStayInTouch: (query: { resident_id: Id }) =>
    get<{ sit_reminders: sitReminder[] }>(resident.stay_in_touch_get_all, query, {
      list: 'sit_reminders',
      needs: ['id', 'repeat'],
    }),
  /** By day. */
  getStayInTouchStats: (query: { resident_id: Id; days?: number; all_history?: boolean }) =>
    get<Record<string, DayOfContact>>(resident.stay_in_touch_stats, query),

  // The body itself has to be the list. An empty one is a valid answer; anything but an array
  // fails as "unreadable".
  getRelativeNudges: (query: { uuid: string; facility_sub_room_id?: Id }) =>
    get<string[]>(resident.relative_nudges, query, { list: true }),
  updateRelativeNudgeStatus: (fields: { modal: string; resident_id: Id; facility_sub_room_id?: Id }) =>
    post(resident.update_nudge_status, fields, { sets: ['nudge', fields.modal, fields.resident_id], alone: true }),
  // For a nudge that belongs to no resident. Its subject has two parts, so it stays apart from
  // those of `updateRelativeNudgeStatus`, which end in a resident's id.
  updateNudgeStatus: (modal: string) =>
    post(resident.update_nudge_status, { modal }, { sets: ['nudge', modal], alone: true }),
};
