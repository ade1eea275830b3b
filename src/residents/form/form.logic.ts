import * as v from 'valibot';

import { EMAIL } from '@/accounts/shared/address.logic';
import { isUserAnAdmin } from '@/core/access/roles';
import { runtime } from '@/core/config/runtime';
import { sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';

/** Detail editors are family members who may change what everybody sees of the resident. */
export type Viewer = 'staff' | 'detailEditor' | 'family';
export type Mode = 'create' | 'edit';

export const viewerOf = (role: UserRole | undefined, record: Partial<LinkedResident>, atHome: boolean): Viewer =>
  isUserAnAdmin(role) ? 'staff' : record.admin && atHome ? 'detailEditor' : 'family';

export interface ResidentForm {
  name: string;
  relation_family: string;
  nick_name: string;
  email: string;
  mobile_number: string;
  phone_number: string;
  emergency_contact_name: string;
  emergency_contact_number: string;
  care_setting: string;
}

const editors: Viewer[] = ['staff', 'detailEditor'];
const relatives: Viewer[] = ['detailEditor', 'family'];

const phone = (label: string) => v.pipe(v.string(), v.regex(runtime.phoneRegExp, `${label} should have 10 digits.`));

interface Rule {
  editedBy: readonly Viewer[];
  only?: Mode;
  /** What a value must be; fields that the viewer can't change are not checked. */
  check?: v.GenericSchema<string>;
}

/** Who changes which field. The name is the only one that is shown to those too who can't. */
const rules: Record<keyof ResidentForm | 'profile_picture' | 'apartment' | 'groups', Rule> = {
  profile_picture: { editedBy: editors },
  relation_family: { editedBy: relatives, only: 'edit' },
  nick_name: { editedBy: relatives, only: 'edit' },
  name: {
    editedBy: editors,
    check: v.pipe(
      v.string(),
      v.trim(),
      v.nonEmpty('Resident Name is required'),
      v.minLength(3, 'Resident Name must be at least 3 characters'),
    ),
  },
  apartment: { editedBy: ['staff'] },
  email: {
    editedBy: editors,
    check: v.union([v.literal(''), v.pipe(v.string(), v.regex(EMAIL, 'Email must be a valid email'))]),
  },
  care_setting: {
    editedBy: ['staff'],
    only: 'create',
    check: v.pipe(v.string(), v.nonEmpty('Care Setting is required')),
  },
  groups: { editedBy: ['staff'], only: 'create' },
  mobile_number: { editedBy: editors, check: phone('Home Phone') },
  phone_number: { editedBy: editors, check: phone('Mobile Phone') },
  emergency_contact_name: { editedBy: editors },
  emergency_contact_number: { editedBy: editors, check: phone('Emergency Contact Number') },
};

export type Field = keyof typeof rules;

/** Tells which fields this viewer changes. Without care settings there is none to choose. */
export const editableBy =
  (viewer: Viewer, mode: Mode, hasCareSettings: boolean) =>
  (field: Field): boolean =>
    rules[field].editedBy.includes(viewer) &&
    (rules[field].only ?? mode) === mode &&
    (field !== 'care_setting' || hasCareSettings);

export const schemaFor = (isEditable: (field: Field) => boolean) =>
  v.looseObject(
    Object.fromEntries(
      (Object.keys(rules) as Field[]).flatMap((field) => {
        const { check } = rules[field];
        return check && isEditable(field) ? [[field, check]] : [];
      }),
    ),
  );

export const startOf = (record: Partial<LinkedResident>, viewer: Viewer): ResidentForm => ({
  name: (viewer === 'staff' ? record.name : record.resident_name) || record.name || '',
  relation_family: record.relation_family || 'None',
  nick_name: record.nick_name ?? '',
  email: record.email ?? '',
  mobile_number: record.mobile_number ?? '',
  phone_number: record.phone_number ?? '',
  emergency_contact_name: record.emergency_contact_name ?? '',
  emergency_contact_number: record.emergency_contact_number ?? '',
  care_setting: '',
});

/** The apartment as it was chosen: null takes the resident out of any, undefined leaves them where they live. */
export type Choice = Room | null | undefined;

/** Nothing for who stays: a colleague may have moved them since. */
const placeOf = (choice: Choice, { id, room_id }: Partial<LinkedResident>) => {
  if (choice) return sameId(choice.id, room_id) ? {} : { room_id: choice.id, room_label: choice.number };
  return choice === null || id === undefined ? { room_id: '0' } : {};
};

const movesTo = (choice: Choice, record: Partial<LinkedResident>) =>
  choice !== undefined && !(choice === null && record.room_id === undefined) && !sameId(choice?.id, record.room_id);

/** The apartment that the resident enters, if any. */
export const entered = (choice: Choice, record: Partial<LinkedResident>) =>
  choice && movesTo(choice, record) ? choice : undefined;

interface Saved {
  /** Of a record that exists, only what was changed here: others may have changed the rest. */
  form: Partial<ResidentForm>;
  record: Partial<LinkedResident>;
  viewer: Viewer;
  choice: Choice;
  /** A picture picked in the form, by its address on this phone. */
  picture?: string;
}

/** What a save sends to the server, changes on this phone, and tells the community. */
export function buildSave({ form, record, viewer, choice, picture }: Saved) {
  const { nick_name: _nickName, relation_family: _relation, care_setting, ...details } = form;
  const room = viewer === 'staff' ? placeOf(choice, record) : {};
  const isNew = record.id === undefined;
  const moves = viewer === 'staff' && movesTo(choice, record);
  const shared = { ...details, ...(details.name !== undefined && { resident_name: details.name }), ...room };
  return {
    request: { ...(isNew ? form : details), ...room },
    /** The names that only this user sees are stored when the server has taken them. */
    patch: {
      ...shared,
      ...(picture && { profile_picture: { url: picture } }),
      ...(viewer !== 'staff' && record.nick_name && { name: record.nick_name }),
    } as Partial<LinkedResident>,
    /** Without what only this user may see, and without a picture that nobody else can open. */
    broadcast: {
      // The card of an apartment names who enters it.
      ...(moves && { name: record.name }),
      ...shared,
      ...(isNew && { care_setting }),
      ...(moves && {
        ...(choice && { selected_aptmt_id: choice.id }),
        ...(record.room_id !== undefined && { current_aptmt_id: record.room_id }),
      }),
    },
  };
}
