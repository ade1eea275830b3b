import { apiRoutes } from '@/core/http/apiRoutes';
import type { CommaList, Id } from '@/core/records/common';
import type { CareSetting, Group } from '@/core/records/community';
import type { Resident } from '@/core/records/residents';

import { get, here, type NewPicture, post, put, remove, selectedCommunity, withPicture } from './request';

const { group } = apiRoutes;

type GroupFields = {
  name: string;
  description: string;
  chat: boolean;
  add_new_resident: boolean;
  resident_ids?: CommaList;
  profile_picture?: NewPicture;
};
type NewGroup = GroupFields & { facility_id: Id };
type ChangedGroup = GroupFields & { group_id: Id };

const formOf = ({ profile_picture, ...fields }: NewGroup | ChangedGroup, mark: { care_setting?: true } = {}) =>
  withPicture({ ...fields, ...mark }, 'profile_picture', profile_picture);

/** Groups of residents. A care setting is a group too; a resident is in one at most. */
export const groupsApi = {
  listGroups: (care_setting?: boolean) =>
    get<{ groups: Group[] }>(group.list, here({ care_setting }), { list: 'groups', needs: ['id'] }),
  listCareSettings: () =>
    get<{ groups: CareSetting[] }>(group.list, here({ care_setting: true }), { list: 'groups', needs: ['id'] }),
  /** Of one group, or of several joined by commas. */
  listGroupedResidents: (group_id: CommaList) =>
    get<{ residents: Resident[] }>(group.residents, { group_id }, { list: 'residents', needs: ['id'] }),
  addGroup: (fields: NewGroup) => post<{ id?: Id }>(group.add, formOf(fields)),
  updateGroup: (fields: ChangedGroup) => put(group.update, formOf(fields), { sets: ['group', fields.group_id] }),
  addCareSetting: (fields: NewGroup) => post<{ id?: Id }>(group.add, formOf(fields, { care_setting: true })),
  updateCareSetting: (fields: ChangedGroup) =>
    put(group.update, formOf(fields, { care_setting: true }), { sets: ['group', fields.group_id] }),
  deleteGroup: (id: Id) => remove(group.delete, { id }),
  removeAllMembers: (group_id: Id) => post(group.remove_all_members, { group_id }),
  addGroupMember: (group_id: Id, resident_ids: CommaList) =>
    post(group.add_member, { group_id, resident_ids }, { sets: ['members', group_id] }),
  removeGroupMember: (group_id: Id, resident_id: CommaList) =>
    post(group.remove_member, { group_id, resident_id }, { removes: ['members', group_id] }),
  /** Whether documents are kept by care setting. */
  updateCareSettingCalendar: (care_setting_calendar: boolean) =>
    post(group.update_care_setting_calendar, here({ care_setting_calendar }), {
      sets: ['calendars', selectedCommunity()],
    }),
  checkAllResidentsInCareSetting: () =>
    get<{ result: boolean; residents_without_care_setting: number }>(group.check_all_residents_in_care_setting, here()),
};
