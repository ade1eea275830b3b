import { apiRoutes } from '@/core/http/apiRoutes';
import { log } from '@/core/logging/log';
import { imageUtils } from '@/core/media/imageUtils';
import type { AssistTileResponse } from '@/core/records/assist';
import type { residentChatRoom } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import type { Facility, FacilityAdmin } from '@/core/records/community';
import type { Relative, Resident } from '@/core/records/residents';
import type { apmtSwitches, Room, SwitchSetup, switchStateDoc } from '@/core/records/rooms';
import type { profile } from '@/core/records/user';
import type { RoomChatRoom } from '@/core/store/chatRoom';
import type { CallConnection, WellnessStatus } from '@/core/store/resident';
import type { FacilityFlag } from '@/core/store/user';
import type { LocalPicture } from '@/platform/pictureTools.types';

import { gated, get, inCommunity, type NewPicture, post, put, remove, selectedCommunity, withPicture } from './request';

const { dashboard } = apiRoutes;

type Message = { message?: string };
type ByRoomAndBox<Value> = Record<Id, Record<Id, Value>>;
export interface Lineup {
  lineup_type: string;
  lineup: {
    uuid?: string;
    title?: string;
    headend?: Record<'id' | 'system_name' | 'channel_device' | 'headend_name', string>;
  };
}

const logProgress = ({ loaded, total }: { loaded: number; total?: number }) => log.debug('upload', loaded, total);
const logged = { options: { onUploadProgress: logProgress } };

/** Where an apartment doesn't name its TV boxes, takes those of its rooms: without any, its TV would be called offline. */
function wholePlacement(placement: apmtSwitches): apmtSwitches {
  const places = placement.facility_sub_room_switches
    .filter(({ facility_sub_room: room, switch_ids }) => room?.id && switch_ids)
    .map((place) => ({
      ...place,
      switch_ids: place.switch_ids.map(String),
      facility_sub_room: { ...place.facility_sub_room, name: place.facility_sub_room.name ?? '' },
    }));
  const switch_ids = placement.switch_ids?.map(String) ?? places.flatMap((place) => place.switch_ids);
  return { ...placement, switch_ids, facility_sub_room_switches: places };
}

/** The community: its people, apartments, TV boxes, settings and staff accounts, and the user's own account. */
export const dashboardApi = {
  listRooms: () => get<{ rooms: Room[] }>(dashboard.rooms, inCommunity(), { list: 'rooms', needs: ['id'] }),
  listResidents: () =>
    get<{ residents: Resident[] }>(dashboard.residents, inCommunity(), { list: 'residents', needs: ['id'] }),
  searchResidents: (query: { query: string }) =>
    get<{ residents: Resident[] }>(dashboard.residents, inCommunity(query), { list: 'residents', needs: ['id'] }),
  wellnessCheck: () =>
    gated<{ status: Record<Id, WellnessStatus> }>('GlobalWellnessCheck', { empty: { status: {} } }, () =>
      get(dashboard.wellness, inCommunity()),
    ),
  allContacts: (query: { page: number; per_page: number; type: string }) =>
    get<{ data: { resident: { id: Id }; relatives: Relative[] }[] }>(dashboard.all_contacts, inCommunity(query), {
      list: 'data',
    }),

  facilityDetails: (facility_id: Id) => get<Facility>(dashboard.facility, { facility_id }),
  facilityDetailsV2: (facility_id: Id) => get<Facility>(dashboard.facility_v2, { facility_id }),
  updateFacility({
    profile_picture,
    ...fields
  }: {
    facility_id: Id;
    profile_picture?: NewPicture;
    [field: string]: unknown;
  }) {
    log.debug('updateFacility', fields);
    return put(dashboard.update_facility, withPicture(fields, 'profile_picture', profile_picture), {
      ...logged,
      sets: ['community', fields.facility_id],
    });
  },
  getConfigDetails: () =>
    get<{ data: FacilityFlag[] }>(dashboard.get_config_details, inCommunity(), {
      list: 'data',
      needs: ['config.name'],
    }),
  getPackageFeatureDetails: () =>
    get<{ features: string[] }>(dashboard.get_package_feature_details, inCommunity(), { list: 'features' }),
  getChannelLineup: () =>
    get<{ lineups: Lineup[] }>(dashboard.get_channel_lineup, inCommunity(), {
      list: 'lineups',
      needs: ['lineup', 'lineup_type'],
    }),
  updateChannelLineup: (fields: { lineup: string }) =>
    post(dashboard.update_channel_lineup, inCommunity(fields), { sets: ['channels', selectedCommunity()] }),

  facilityAllAdmins: (facility_id: Id) =>
    get<{ admins: FacilityAdmin[] }>(
      dashboard.all_admins,
      { facility_id, version: 'v2' },
      { list: 'admins', needs: ['user_detail.email'] },
    ),
  addAdmin: (fields: { email: string; access_levels: string; facility_id: Id }) =>
    post<Message>(dashboard.add_admin, fields),
  removeAdmin: (fields: { email: string; facility_id: Id }) =>
    post(dashboard.remove_admin, fields, { removes: ['account', fields.email, fields.facility_id] }),
  getAccountCounts: () =>
    get<{ manager?: number; staff?: number; relatives?: number }>(dashboard.get_account_counts, inCommunity()),

  userDetails: () => get<profile>(dashboard.user_details, {}, { needs: ['id'] }),
  /** Status 413: still too large. */
  async updateUserProfilePic({
    image,
    ...fields
  }: {
    image: Partial<LocalPicture> & { fileName?: string };
    [field: string]: unknown;
  }) {
    log.debug('updateUserProfilePic', fields);
    // Without a size, or one that this phone can't read: it may still be a picture for the server.
    const picture = image.width ? await imageUtils.resizeImageV2(image as LocalPicture).catch(() => image) : image;
    return post(dashboard.user_profile_pic_update, withPicture(fields, 'image', picture), {
      ...logged,
      sets: ['own picture'],
      alone: true,
    });
  },
  updateUserDetails: (fields: Record<string, unknown>) =>
    post(dashboard.update_user_details, fields, { sets: ['own details'], alone: true }),
  removeMobileNumber: () =>
    post(dashboard.remove_mobile_number, undefined, { removes: ['own mobile number'], alone: true }),
  /** Whose account is gone is nobody any more. */
  deleteUser: () => remove(dashboard.delete_user, {}, { gone: 401 }),
  reportUser: (fields: {
    chat_contact_id: Id;
    chat_message_id: Id;
    type: 'REPORT_USER' | 'REPORT_CONTENT' | 'REMOVE_USER';
  }) => post<Message>(dashboard.report_user, fields),
  setResidentRelation: (fields: { uuid: string; relation_family: string }) =>
    post(dashboard.set_resident_relation, fields, { sets: ['relation', fields.uuid], alone: true }),

  getChatRooms: (residentIds: Id[]) =>
    get<Record<Id, residentChatRoom>>(dashboard.chat_rooms, {
      facility_id: selectedCommunity(),
      resident_ids: residentIds.join(','),
    }),
  getRoomChatRooms: (roomIds: Id[]) =>
    get<Record<Id, RoomChatRoom>>(dashboard.room_chat_rooms, {
      facility_id: selectedCommunity(),
      room_ids: roomIds.join(','),
    }),
  getResidentCallConnectionStats: () =>
    get<CallConnection[]>(dashboard.get_resident_call_connection_stats, inCommunity(), {
      list: true,
      needs: ['chat_contact_id'],
    }),

  /** No ids: all rooms of the community. */
  async getRoomSwitches(roomIds: Id[]) {
    const answer = await get<apmtSwitches[]>(
      dashboard.room_switches,
      { facility_id: selectedCommunity(), room_ids: roomIds.join(',') },
      { list: true, needs: ['room_id', 'facility_sub_room_switches'] },
    );
    return answer.ok ? { ...answer, data: answer.data.map(wholePlacement) } : answer;
  },
  getSwitchStates: () =>
    get<switchStateDoc[]>(dashboard.switch_state, inCommunity(), { list: true, needs: ['switch_id'] }),
  /** One TV box, or several joined by commas. */
  getSwitchStateDoc: (switch_ids: string) =>
    get<switchStateDoc[]>(dashboard.switch_state, { switch_ids }, { list: true }),
  /** Rooms joined by commas; none: those of the community. */
  getRoomSwitchesState: (room_ids: string) =>
    get<ByRoomAndBox<switchStateDoc>>(dashboard.get_switches_state, {
      room_ids,
      facility_id: room_ids ? '' : selectedCommunity(),
    }),
  getSwitchesOnlineStatus: () => get<ByRoomAndBox<boolean>>(dashboard.get_switches_online_status, inCommunity()),
  getSwitchesConfiguredState: (facility_id: Id) =>
    get<SwitchSetup[]>(dashboard.get_switches_configured_state, { facility_id }, { list: true, needs: ['switch_id'] }),
  getResidentRooms: (resident_ids: string) =>
    get<{ rooms: Room[] }>(dashboard.resident_get_rooms, { resident_ids }, { list: 'rooms', needs: ['id'] }),

  listQuickRequests: (assist_tile_id: Id) =>
    get<AssistTileResponse[]>(
      dashboard.list_quick_requests,
      { assist_tile_id },
      { list: true, needs: ['id', 'response'] },
    ),
  addQuickRequests: (fields: { assist_tile_id: Id; response: string }) =>
    post<{ id?: Id }>(dashboard.add_quick_requests, fields),
  deleteQuickRequests: (assist_tile_response_id: Id) =>
    remove(dashboard.delete_quick_requests, { assist_tile_response_id }),

  /** By day. */
  fetchHealthStats: (query: {
    start_date: string;
    end_date: string;
    event_type: 'cough' | 'sneeze';
    group_hour: string;
    resident_id: Id;
  }) => get<Record<string, number>>(dashboard.health_stats, query),
  getResidentConfig: (resident_id: Id) =>
    get<Record<string, boolean>>(dashboard.get_resident_config, { resident_id, version: 'v1' }),
};
