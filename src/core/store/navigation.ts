import { envConfig } from '@/core/config/envConfig';
import type { chatRoomInfo, residentChatRoom } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { NotifyChoice } from '@/core/records/notifyOption';
import type { LinkedResident, Resident, ResidentRelation } from '@/core/records/residents';
import type { controlCenter } from '@/core/records/rooms';
import type { profile, UserRole } from '@/core/records/user';

import { declareSlice } from './declareSlice';

/**
 * The working state that the screens of one task hand to each other. A task's own screens define its further keys;
 * they come typed when the area names them here.
 */
export type Task<Known = object> = Known & { [key: string]: unknown };

const allNotifications = envConfig.filterDefaults.notification;

const reminderFilter = {
  selectedFilter: allNotifications as ListItem[],
  selectedReminderType: [] as ListItem[],
  selectedReminderFilter: null as unknown,
  selectedReminderRecurrence: [] as ListItem[],
  selectedGroupReminder: [] as ListItem[],
};
type ReminderFilter = Task<typeof reminderFilter>;

const byName: ListItem[] = [{ id: 0, name: 'Name' }];

export const initial = {
  facilityPrefs: null as Task | null,
  reminder: null as Task | null,
  reminderObj: null as Task | null,
  residentDB: {
    selectedFilters: {
      apartmentType: [],
      status: [],
      systemIssues: [],
      groups: [],
      assistTiles: [],
      locationStatus: [],
    } as Record<string, ListItem[]>,
    msdCall: 0,
    filters: [],
  } as Task<{
    selectedFilters: Record<string, ListItem[]>;
    msdCall: number;
    filters: unknown[];
    role?: string;
    isAdmin?: boolean;
  }> | null,
  resident: {
    selectedVCPref: [],
    selectedVCOpts: [],
    allowAutoConnect: [],
    relCnt: 0,
    rels: [],
    selectedType: [{ id: 'Family', name: 'Family' }],
    editedSelectedPhotos: [],
    selectedPhotos: [],
    allPhotos: [],
    canAutoConnect: false,
    selectedAssistReq: null,
    addNoteImg: null,
    selectedNote: null,
    cameraImage: null,
    selectedReminderPref: [],
    isZorvek: false,
    lastActivityMap: null,
    chatroom_id: '',
  } as ResidentTask | null,
  chat: null as Task | null,
  control: null as Task<{ ccId?: string; fwVer?: string; scrnImg?: string }> | null,
  favorite: {
    eligibleDevices: [],
    unsupportedDevices: [],
    selectedDevices: [],
    eligibleApps: [],
    unsupportedApps: [],
    selectedApps: [],
    elegibleWebpages: [],
    selectedWebpages: [],
    eligibleChannels: [],
    selectedChannels: [],
  } as Task | null,
  communityFavorites: { selectedChannel: [], selectedApp: [] } as Task | null,
  groups: {
    selectedFilter: byName,
    selectedMemberType: [{ id: 'all', name: 'ALL' }],
    groupCameraImage: null,
    csMemMap: {},
  } as Task | null,
  communications: { docPage: 1, addedUrl: false } as Task | null,
  login: { loginErr: '', loginFail: false, userUpdateData: {}, userUpdate: false } as {
    loginErr: string;
    loginFail: boolean;
    userUpdateData: Partial<profile>;
    userUpdate: boolean;
  } | null,
  cameraImage: null as unknown,
  broadcast: {
    notifyOptions: [],
    selectedNotifyTypes: [],
    notifyType: 'NONE',
    reminderSMSOther: '',
  } as Task<NotifyChoice> | null,
  specialAnnouncement: {
    spclAnnouncementForm: { label: '', message: '', selectedSubscribers: [] },
    selectedAutoDismissId: '120',
    actionCommand: '',
    actionTrigger: 'MIRUN_BUTTON',
    remoteAlert: '',
    selectedNotifyTypes: [],
    reminderSMSOther: '',
    notifyType: 'NONE',
    notifyOptions: [],
  } as Task | null,
  privateReminder: null as Task | null,
  privateReminderObj: { ...reminderFilter, selectedReminderFilter: [] } as ReminderFilter | null,
  reminderFilter: reminderFilter as ReminderFilter | null,
  wellnessFilter: reminderFilter as ReminderFilter | null,
  privateReminderFilter: reminderFilter as ReminderFilter | null,
  privateWellnessFilter: reminderFilter as ReminderFilter | null,
  roomObj: { room: null } as Task | null,
  events: { selectedFilter: byName } as Task | null,
  assistTiles: { assistTiles: [{ id: 0, name: 'Not Configured' }] } as Task | null,
  currentRouteName: '',
  navigationReady: false,
  connectResident: null as Resident | null,
  connectFlowObj: null as Task<{ email?: string }> | null,
  permanentDeleteTimestamp: null as string | null,
  showDCIModal: false,
  roomFavObj: {} as Task | null,
  controlPhoneCcid: '',
  userModeObj: {} as Task | null,
  readyForNudge: false,
  showVantixFeedback: { visible: false, success: false },
  appNavigatorInitialRoute: '',
  createUserProfile: undefined as Task<{ user?: ResidentRelation }> | null | undefined,
};

/** The open resident as their screens read them, with the role that the user has for them. */
export interface OpenResident {
  residentId: Id;
  admin: boolean;
  role?: UserRole;
  /** Null for who lives in no known apartment. */
  room: {
    number?: string;
    key: string;
    room_id: Id;
    type: 'resident';
    room_name?: string;
    resident_id: Id;
    resident_name: string;
    name: string;
    img_url?: string | null;
  } | null;
}

/** The resident whose screens are open. */
export type ResidentTask = Task<{
  selectedType: ListItem[];
  relCnt: number;
  rels: unknown[];
  canAutoConnect: boolean;
  isZorvek: boolean;
  lastActivityMap: Record<string, unknown> | null;
  chatroom_id: string;
  callerId?: string;
  cntctId?: string;
  residentObj?: LinkedResident | null;
  resObj?: OpenResident | null;
  /** The resident's TV boxes. */
  controlCenters?: controlCenter[];
  /** Who may call the resident, such as "FROM_FAMILY": by the community's settings and by the resident's own. */
  parentVCOpts?: string[];
  selectedVCOpts: string[];
  /** The chats with the resident, and the two chat contacts. */
  chatSelectorData?: { chatRooms: chatRoomInfo[]; loggedInUserId: string; selectedUserId: string };
  selectedChatRoom?: chatRoomInfo | null;
  chatObj?: { residentChatRoom?: residentChatRoom; chatRoomId?: Id } | null;
  /** The chat asks the home to call the resident. */
  callbackPress?: boolean;
}>;

export type NavigationState = typeof initial;

/** Not about a community, or wanted in the next one too: the applied filters of the dashboard. */
const lasting: ReadonlySet<string> = new Set<keyof NavigationState>([
  'residentDB',
  'login',
  'currentRouteName',
  'navigationReady',
  'connectFlowObj',
  'createUserProfile',
]);
const ofCommunity = Object.keys(initial).filter((key) => !lasting.has(key));

export const navigation = declareSlice({
  name: 'navigation',
  scope: 'user',
  initial,
  resetWith: Object.fromEntries(ofCommunity.map((key) => [key, 'community'])),
  merge: [
    'facilityPrefs',
    'residentDB',
    'communications',
    'login',
    'reminder',
    'reminderObj',
    'specialAnnouncement',
    'broadcast',
    'groups',
    'resident',
    'privateReminder',
    'privateReminderObj',
    'reminderFilter',
    'wellnessFilter',
    'chat',
    'privateReminderFilter',
    'privateWellnessFilter',
    'control',
    'favorite',
    'communityFavorites',
    'roomObj',
    'events',
    'assistTiles',
    'roomFavObj',
    'userModeObj',
  ],
  actions: {
    setLastActivityMap(state, fields: Pick<ResidentTask, 'lastActivityMap'> | null) {
      state.resident = fields && ({ ...state.resident, ...fields } as ResidentTask);
    },
    setChatRoomId(state, fields: Pick<ResidentTask, 'chatroom_id'> | null) {
      state.resident = fields && ({ ...state.resident, ...fields } as ResidentTask);
    },
    updateResident(state, fields: Partial<ResidentTask>) {
      state.resident = { ...state.resident, ...fields } as ResidentTask;
    },
    updateShowVantixFeedback(state, fields: Partial<NavigationState['showVantixFeedback']>) {
      state.showVantixFeedback = { ...state.showVantixFeedback, ...fields };
    },
    /** Who is open stays: a resident's screens close after the next one's have opened. */
    resetResident(state) {
      const { residentObj, resObj } = state.resident ?? {};
      state.resident = { ...initial.resident!, residentObj, resObj };
    },
    resetSpecialAnnouncementState(state) {
      state.specialAnnouncement = initial.specialAnnouncement;
    },
  },
});

export const navigationActions = navigation.actions;
