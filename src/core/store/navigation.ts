import { envConfig } from '@/core/config/envConfig';
import type { Id } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';

import { declareSlice } from './declareSlice';
import type {
  AssistTilesTask,
  BroadcastTask,
  ChatTask,
  CommunicationsTask,
  CommunityFavoritesTask,
  ConnectTask,
  ControlTask,
  CreateProfileTask,
  DashboardTask,
  EventsTask,
  FacilityPrefsTask,
  FavoriteTask,
  GroupsTask,
  LoginTask,
  PrivateReminderTask,
  ReminderFilterTask,
  ReminderTask,
  ResidentTask,
  RoomFavoritesTask,
  RoomTask,
  SpecialAnnouncementTask,
} from './tasks';

/** The working state that screens hand to each other; areas type its records in their `tasks.ts`. */
interface NavigationState {
  facilityPrefs: FacilityPrefsTask | null;
  /** Nobody fills this one, nor `privateReminder`, `cameraImage` and `userModeObj`. */
  reminder: null;
  reminderObj: ReminderTask | null;
  residentDB: DashboardTask | null;
  resident: ResidentTask | null;
  chat: ChatTask | null;
  control: ControlTask | null;
  favorite: FavoriteTask | null;
  communityFavorites: CommunityFavoritesTask | null;
  groups: GroupsTask | null;
  communications: CommunicationsTask | null;
  login: LoginTask | null;
  cameraImage: null;
  broadcast: BroadcastTask | null;
  specialAnnouncement: SpecialAnnouncementTask | null;
  privateReminder: null;
  privateReminderObj: PrivateReminderTask | null;
  reminderFilter: ReminderFilterTask | null;
  wellnessFilter: ReminderFilterTask | null;
  privateReminderFilter: ReminderFilterTask | null;
  privateWellnessFilter: ReminderFilterTask | null;
  roomObj: RoomTask | null;
  events: EventsTask | null;
  assistTiles: AssistTilesTask | null;
  currentRouteName: string;
  navigationReady: boolean;
  /** Found by an invite code. */
  connectResident: Resident | null;
  connectFlowObj: ConnectTask | null;
  permanentDeleteTimestamp: string | null;
  showDCIModal: boolean;
  roomFavObj: RoomFavoritesTask | null;
  controlPhoneCcid: Id;
  userModeObj: null;
  readyForNudge: boolean;
  showVantixFeedback: { visible: boolean; success: boolean };
  appNavigatorInitialRoute: string;
  createUserProfile: CreateProfileTask | null | undefined;
}

/** What records begin with may be of areas that haven't typed it yet. */
type AtStart<State> = { [Field in keyof State]: State[Field] | (State[Field] & { [key: string]: unknown }) };

const reminderFilter = {
  selectedFilter: envConfig.filterDefaults.notification,
  selectedReminderType: [],
  selectedReminderFilter: null,
  selectedReminderRecurrence: [],
  selectedGroupReminder: [],
};
const byName = [{ id: 0, name: 'Name' }];

const atStart: AtStart<NavigationState> = {
  facilityPrefs: null,
  reminder: null,
  reminderObj: null,
  residentDB: {
    selectedFilters: {
      apartmentType: [],
      status: [],
      systemIssues: [],
      groups: [],
      assistTiles: [],
      locationStatus: [],
    },
    msdCall: 0,
    filters: [],
  },
  resident: {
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
  },
  chat: null,
  control: null,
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
  },
  communityFavorites: { selectedChannel: [], selectedApp: [] },
  groups: {
    selectedFilter: byName,
    selectedMemberType: [{ id: 'all', name: 'ALL' }],
    groupCameraImage: null,
    csMemMap: {},
  },
  communications: { docPage: 1, addedUrl: false },
  login: { loginErr: '', loginFail: false, userUpdateData: {}, userUpdate: false },
  cameraImage: null,
  broadcast: {
    notifyOptions: [],
    selectedNotifyTypes: [],
    notifyType: 'NONE',
    reminderSMSOther: '',
  },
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
  },
  privateReminder: null,
  privateReminderObj: { ...reminderFilter, selectedReminderFilter: [] },
  reminderFilter: reminderFilter,
  wellnessFilter: reminderFilter,
  privateReminderFilter: reminderFilter,
  privateWellnessFilter: reminderFilter,
  roomObj: { room: null },
  events: { selectedFilter: byName },
  assistTiles: null,
  currentRouteName: '',
  navigationReady: false,
  connectResident: null,
  connectFlowObj: null,
  permanentDeleteTimestamp: null,
  showDCIModal: false,
  roomFavObj: {},
  controlPhoneCcid: '',
  userModeObj: null,
  readyForNudge: false,
  showVantixFeedback: { visible: false, success: false },
  appNavigatorInitialRoute: '',
  createUserProfile: undefined,
};
const initial: NavigationState = atStart;

/** Not about a community, or wanted in the next one too: the applied filters of the dashboard and of the reminders, the events' order. */
const lasting: ReadonlySet<string> = new Set<keyof NavigationState>([
  'residentDB',
  'reminderFilter',
  'wellnessFilter',
  'events',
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
    'reminderObj',
    'specialAnnouncement',
    'broadcast',
    'groups',
    'resident',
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
  ],
  actions: {
    setLastActivityMap(state, fields: Pick<ResidentTask, 'lastActivityMap'> | null) {
      state.resident = fields && { ...state.resident, ...fields };
    },
    setChatRoomId(state, fields: Pick<ResidentTask, 'chatroom_id'> | null) {
      state.resident = fields && { ...state.resident, ...fields };
    },
    updateResident(state, fields: Partial<ResidentTask>) {
      state.resident = { ...state.resident, ...fields };
    },
    updateShowVantixFeedback(state, fields: Partial<NavigationState['showVantixFeedback']>) {
      state.showVantixFeedback = { ...state.showVantixFeedback, ...fields };
    },
    /** Who is open stays: a resident's screens close after the next one's have opened. */
    resetResident(state) {
      const { residentObj, resObj } = state.resident ?? {};
      state.resident = { ...initial.resident, residentObj, resObj };
    },
    resetSpecialAnnouncementState(state) {
      state.specialAnnouncement = initial.specialAnnouncement;
    },
  },
});

export const navigationActions = navigation.actions;
