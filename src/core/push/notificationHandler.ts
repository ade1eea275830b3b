import type { BusMap } from '@/core/bus/busMap';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import type { PushMessage } from '@/core/records/push';
import { navigateTo } from '@/core/routes/navigateTo';
import type { RouteKey } from '@/core/routes/routeNames';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { userActions } from '@/core/store/user';

import { noteBattery, noteDeletedAccount, noteDeletedLink, noteOfflinePlug } from './notices';

/** All that a payload may hold; any field may be missing. */
type Payload = Partial<
  BusMap['RECEIVE_NEW_CHAT_MESSAGE'] &
    BusMap['NEW_ASSIST_REQUEST'] &
    BusMap['ACTIVITY_FEED_EVENT_UPDATE'] &
    BusMap['RESIDENT_RELATIVE_DELETE'] &
    BusMap['MSP_DISCONNECTED'] & { chat_room_id: Id }
>;
export type OpenScreen = (route: RouteKey, params: Record<string, unknown>, opened?: () => void) => void;
type Row = (payload: Payload, open: OpenScreen, type: string) => void | Promise<void>;

interface ResidentScreen {
  params?: (payload: Payload) => object;
  /** The screen knows that a nudge brought the user here. */
  nudge?: true;
  opened?: () => void;
}

/** Opens a screen of the resident whom the push is about; one that doesn't say whom leads nowhere. */
const ofResident =
  (route: RouteKey, { params, nudge, opened }: ResidentScreen = {}): Row =>
  (payload, open) => {
    const { facility_id, resident_id } = payload;
    if (nudge) dispatch(userActions.setNudgeNotifOpen(true));
    if (facility_id == null || resident_id == null) return;
    open(route, { id: String(facility_id), resident_id: String(resident_id), ...params?.(payload) }, opened);
  };

interface ChatOfResident {
  facilityId?: Id;
  /** Whether the chat itself may be opened, or only the resident's home. */
  chatModule: boolean;
  residentId?: Id;
  chatRoomId?: Id;
}

/** Nobody without a community has residents. */
async function handleNavigation(
  { facilityId, chatModule, residentId, chatRoomId }: ChatOfResident,
  open: OpenScreen = openScreen,
) {
  const communities = getState().user.profile?.facilities ?? (await appStorage.getUser())?.facilities;
  if (!communities || !residentId) {
    log.error('Notification handler:: Facility not found');
    return;
  }
  const resident = { id: facilityId, resident_id: String(residentId) };
  if (chatModule) open('RESIDENT_CHAT_INDEX', { ...resident, chat_room_id: chatRoomId });
  else open('RESIDENT', resident);
}

const openChat: Row = (payload, open) => {
  const {
    facility_id: id,
    message,
    chat_room_creator_type: kind,
    assist_request_id,
    chat_contact_type,
    chat_feature,
  } = payload;
  if (kind === 'AssistRequestChat') return open('ASSISTS_CHAT', { id, assist_id: assist_request_id, ctx: 'assist' });
  if (kind === 'Group') return open('GROUP_CHAT_SCREEN', { id, chRoomId: message?.chat_room_id });
  if (!chat_contact_type) return undefined;
  return handleNavigation(
    {
      facilityId: id,
      // Pushes carry texts.
      chatModule: Boolean(chat_feature) && chat_feature !== 'false',
      residentId: message && String(message.chat_contact_id).split('_')[0],
      chatRoomId: message?.chat_room_id,
    },
    open,
  );
};

const feedback = ofResident('GENERAL_FEEDBACK');
const billing = ofResident('MORE_INFORMATION');
const home = ofResident('RESIDENT');
const battery: Row = async (payload, open, type) => {
  if (payload.resident_id == null) return;
  await noteBattery(type, String(payload.resident_id));
  await home(payload, open, type);
};

const rows: Record<string, Row | undefined> = {
  RECEIVE_NEW_CHAT_MESSAGE: openChat,
  REMINDER_STATUS_UPDATE: ({ facility_id, resident_id, chat_room_id }, open) =>
    handleNavigation(
      { facilityId: facility_id, chatModule: true, residentId: resident_id, chatRoomId: chat_room_id },
      open,
    ),
  NEW_ASSIST_REQUEST: ({ facility_id }, open) =>
    open('ASSISTS_INDEX', { id: facility_id }, () => dispatch(assistActions.showUnassigned())),

  VIDEO_CALL_NUDGE: ofResident('RESIDENT', {
    nudge: true,
    params: () => ({ video_call_nudge: true }),
    // Not earlier: the resident's home that is on top now would take the call for its own.
    opened: () => dispatch(userActions.setTriggerVideoCall(true)),
  }),
  REMINDER_NUDGE: ofResident('RESIDENT_REMINDERS_SELECT_TYPE_V2', { nudge: true }),
  DAILY_CHECKIN_NUDGE: ofResident('RESIDENT', { nudge: true }),
  STAY_IN_TOUCH_NUDGE: ofResident('STAY_IN_TOUCH_DIY_SCREEN', { nudge: true }),
  USER_FEEDBACK_NUDGE: feedback,
  DAILY_CHECKIN_UPDATE: home,
  DAILY_CHECKIN_ONLINE_UPDATE: ofResident('RESIDENT', { params: () => ({ dailyCheckinUpdateNotif: true }) }),
  STAY_IN_TOUCH_REMINDER: ofResident('STAY_IN_TOUCH_HISTORY'),
  ACTIVITY_FEED_EVENT_UPDATE: ofResident('ACTIVITY_FEED_DETAILS_SCREEN_V2', {
    params: ({ event_time, facility_sub_room_id }) => ({ startTimestamp: event_time, facility_sub_room_id }),
  }),
  SUBSCRIPTION_CANCELLED: billing,
  SUBSCRIPTION_PAYMENT_FAILED: billing,
  MSP_SWITCH_STATE_CHANGE: home,
  BATTERY_LEVEL_LOW: battery,
  BATTERY_LEVEL_VERY_LOW: battery,

  MSP_DISCONNECTED: (payload) => noteOfflinePlug(payload as BusMap['MSP_DISCONNECTED']),
  RESIDENT_RELATIVE_DELETE: noteDeletedLink,
  ACCOUNT_DELETE: noteDeletedAccount,
};

/** Not tapped: who is in another community stays where they are, and nothing opens. */
export const openScreen = (...[route, params, opened]: Parameters<OpenScreen>) => {
  const { selectedCommunityId: here } = getState().user;
  if (here && params.id && !sameId(here, params.id as Id)) return false;
  navigateTo(route, params as never);
  opened?.();
  return true;
};

export function payloadOf(text: string | undefined): Payload | undefined {
  try {
    const payload: unknown = text ? JSON.parse(text) : {};
    return typeof payload === 'object' && payload !== null ? payload : undefined;
  } catch {
    return undefined;
  }
}

let turn = Promise.resolve();

/** Does what a push asks for: keeps its notice and opens its screen. One push after the other. */
export function notificationHandler(push: PushMessage, open: OpenScreen = openScreen) {
  log.debug('notificationHandler::', push);
  const { type = '', payload: text } = push.data ?? {};
  const row = Object.hasOwn(rows, type) ? rows[type] : undefined;
  const payload = payloadOf(text);
  turn = turn
    .then(() => payload && row?.(payload, open, type))
    .catch((error: unknown) => log.error('notificationHandler::', error));
  return turn;
}
