import { isUserAnAdmin } from '@/core/access/roles';
import type { BusHandlers } from '@/core/bus/useBus';
import { getResidents } from '@/core/community/loadCommunity';
import { type Id, type Picture, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
import { residentActions, residentSelector } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';

import { boxPlacements, boxStates } from './liveBoxes';
import { loadAssistTiles, loadWellnessChecks } from './loadDashboard';

const isStaff = () => isUserAnAdmin(getState().user.profile?.role);

/** Families of one resident follow that resident's own records only. */
const followsCommunity = () => isStaff() || getState().resident.residents.length !== 1;

/**
 * Of what others say, what can be shown: a picture that was only just taken has an address on the sender's phone, which
 * nobody else can open, and where a text belongs, a list or record would keep the whole dashboard from being drawn.
 */
const showable = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields).filter(([field, value]) =>
      field === 'profile_picture' ? !value || /^https?:/.test((value as Picture).url ?? '') : Object(value) !== value,
    ),
  ) as Fields;

/** The fields that forms change. No others are taken from an event: relatives send these too, and could name any field. */
const formFields = {
  resident: [
    'name',
    'resident_name',
    'email',
    'mobile_number',
    'phone_number',
    'emergency_contact_name',
    'emergency_contact_number',
    'profile_picture',
    'room_id',
  ],
  room: ['number', 'display_name', 'phone_number', 'notification_preferences', 'residents', 'profile_picture'],
} as const satisfies { resident: (keyof LinkedResident)[]; room: (keyof Room)[] };

/** The form's fields in an event. Numbers become texts: the dashboard couldn't be drawn with them. */
const changedIn = (form: keyof typeof formFields, fields: object) =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([field, value]: [string, unknown]) =>
      (formFields[form] as readonly string[]).includes(field)
        ? [[field, value == null || Object(value) === value ? value : String(value)]]
        : [],
    ),
  );

/** Who moved to an apartment that isn't there would lose their place. Where staff search for residents, none are known. */
function isPlace(roomId: Id | undefined) {
  const { apmts } = getState().room;
  return sameId(roomId, '0') || !apmts.length || apmts.some(({ id }) => sameId(id, roomId));
}

/** The changes of a resident. Where this family user has given them a name, it stays. */
function changesFor(id: Id, fields: Partial<LinkedResident>) {
  const { name, room_id, ...changes } = showable(fields);
  const isNamed = !isStaff() && residentSelector(getState().resident, id)?.nick_name;
  return {
    ...changes,
    ...(name !== undefined && !isNamed && { name }),
    ...(room_id !== undefined && isPlace(room_id) && { room_id }),
  };
}

const patchResident = (id: Id, fields: Partial<LinkedResident>) =>
  dispatch(residentActions.patchResident({ id, data: changesFor(id, fields) }));
const patchRoom = (id: Id, fields: Partial<Room>) => dispatch(roomActions.patchApmts({ id, data: showable(fields) }));

/** Names in the apartment who lives there now; no name marks it as empty. */
function nameOccupants(roomId: Id | undefined, newcomer?: string) {
  if (!roomId) return;
  const names = getState()
    .resident.residents.filter(({ room_id }) => sameId(room_id, roomId))
    .flatMap(({ name }) => name || []);
  if (newcomer && !names.includes(newcomer)) names.push(newcomer);
  patchRoom(roomId, { residents: names.join(', ') });
}

/** Of a family's residents only their own apartments are known: after a move the new one is loaded, with its TV boxes. */
function followMove(residentId: Id | undefined, roomId: Id | undefined) {
  const moved = getState().resident.residents.find(({ id }) => sameId(id, residentId));
  if (moved && roomId && !isStaff() && !sameId(moved.room_id, roomId))
    void getResidents(getState().user.selectedCommunityId);
}

const community: BusHandlers = {
  RESIDENT_UPDATED(payload) {
    const {
      resident_id,
      selected_aptmt_resident_id: replaced,
      current_aptmt_id: left,
      selected_aptmt_id: entered,
      ...fields
    } = payload ?? {};
    if (!resident_id) return;
    patchResident(resident_id, changedIn('resident', fields));
    if (replaced) patchResident(replaced, { room_id: '0' });
    if (left !== '') nameOccupants(entered, fields.name);
    nameOccupants(left);
    if (fields.name !== undefined) nameOccupants(residentSelector(getState().resident, resident_id)?.room_id);
  },
  RESIDENT_REMOVED(payload) {
    if (!payload) return;
    dispatch(residentActions.removeResident({ id: payload.resident_id }));
    nameOccupants(payload.room_id);
  },
  ADD_RESIDENT(payload) {
    // The residents of a family user come from their links.
    if (!payload || !isStaff()) return;
    const added = showable(payload);
    const known = getState().resident.residents.some(({ id }) => sameId(id, added.id));
    if (known) patchResident(added.id, added);
    else dispatch(residentActions.pushResident({ ...added, name: added.name ?? '' }));
    nameOccupants(added.room_id, added.name);
  },
  ADD_ROOM(payload) {
    if (!payload) return;
    const known = getState().room.apmts.some(({ id }) => sameId(id, payload.id));
    if (known) patchRoom(payload.id, payload);
    else dispatch(roomActions.addApmt({ type: 'Resident', ...showable(payload) }));
  },
  REMOVE_APARTMENT(payload) {
    if (payload) dispatch(roomActions.removeApmt({ id: payload.apmt_id }));
  },
  UPDATE_ROOM(payload) {
    const { room_id, resident_id, resident_removed_id, resident_prev_room_id, aptmt_marked_empty, ...fields } =
      payload ?? {};
    if (!room_id) return;
    patchRoom(room_id, changedIn('room', fields));
    if (resident_id) patchResident(resident_id, { room_id });
    if (resident_removed_id) patchResident(resident_removed_id, { room_id: '0' });
    if (resident_removed_id && aptmt_marked_empty) nameOccupants(room_id);
    nameOccupants(resident_prev_room_id);
  },
  WELLNESS_CHECK_UPDATE: () => void loadWellnessChecks(),
  RESIDENT_WELLNESS_CHECK_UPDATE(payload) {
    if (payload)
      dispatch(residentActions.updateResidentWellnessCheck({ resident_id: payload.resident_id, data: payload }));
  },
  ASSIST_TILE_UPDATED: () => void loadAssistTiles(),
};

const onlyIf = (condition: () => boolean, handlers: BusHandlers) =>
  Object.fromEntries(
    Object.entries(handlers).map(([type, handler]) => [
      type,
      (...message: never[]) => {
        if (condition()) (handler as (...given: never[]) => void)(...message);
      },
    ]),
  ) as BusHandlers;

const patches = onlyIf(followsCommunity, { ...community, ...boxPlacements });

/**
 * Keeps residents, apartments and TV boxes of the store as they are now, whichever screen is open. The home of a
 * family's only resident needs no handlers of its own for its TV boxes.
 */
export const liveStore: BusHandlers = {
  ...boxStates,
  USAGE_MODE_CHANGE(payload) {
    if (payload)
      patchResident(payload.resident_id, {
        usage_mode: payload.usage_mode,
        usage_mode_modal: payload.usage_mode_modal,
      });
  },
  ...patches,
  RESIDENT_UPDATED(payload, message) {
    followMove(payload?.resident_id, payload?.selected_aptmt_id || payload?.room_id);
    followMove(payload?.selected_aptmt_resident_id, '0');
    patches.RESIDENT_UPDATED?.(payload, message);
  },
  UPDATE_ROOM(payload, message) {
    followMove(payload?.resident_id, payload?.room_id);
    followMove(payload?.resident_removed_id, '0');
    patches.UPDATE_ROOM?.(payload, message);
  },
};
