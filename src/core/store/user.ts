import { type Id, type LocalFile, type Picture, sameId } from '@/core/records/common';
import type { listPopup, popupAlert, toastAlert } from '@/core/records/dialogs';
import type { profile, UserCommunity } from '@/core/records/user';
import { compareVersions } from '@/core/text/compareVersions';
import type { ErrorTexts } from '@/core/text/loginError';

import type { RootState } from './appStore';
import { declareSlice } from './declareSlice';

export interface FirmwareGate {
  min_version?: string;
  max_version?: string;
}

/** A community feature flag as the server lists it. */
export interface FacilityFlag {
  config: { name: string };
  show: boolean;
  [field: string]: unknown;
}

interface ChatProfile {
  id: string;
  name: string;
  profile_picture?: Picture | null;
}

/** What a push tells while the app is in front. */
interface Notice {
  heading: string;
  body: string;
  callsForHelp: boolean;
  requestId?: Id;
}

const initial = {
  serverTimeDiff: null as number | null,
  updateDetails: null as { update_available?: boolean } | null,
  profile: null as profile | null,
  chatProfile: null as ChatProfile | null,
  appVisibilityState: 'active',
  /** A count of `socket.hearings`: what was asked for before it may be out of date. */
  syncApp: 0,
  popupAlert: null as popupAlert | null,
  /** They came during a call, or while another one waited for the user. */
  waitingPopups: [] as popupAlert[],
  /** The first one shows, the others wait. */
  notices: [] as Notice[],
  /** What is said now is for somebody who has signed out. */
  hushed: false,
  /** A call or a broadcast is being started or is on. */
  onCall: false,
  facilityConfig: null as Record<string, FacilityFlag> | null,
  roleConfig: null as Record<string, boolean> | null,
  moduleConfig: null as string[] | null,
  appConfig: null as Record<string, unknown> | null,
  appError: '',
  filtersConfig: null as Record<string, unknown> | null,
  errorMessagesConfig: null as ErrorTexts | null,
  selectedCommunityId: '',
  /** Picked, and not yet saved. */
  profilePhoto: null as LocalFile | null,
  updatedAccountData: null as unknown,
  ccFwConfig: null as Record<string, FirmwareGate> | null,
  toastAlert: null as toastAlert | null,
  listPopup: null as listPopup | null,
  telsApiOffline: false,
  triggerVideoCall: false,
  triggerMessage: false,
  triggerPhotos: false,
  nudgeNotifOpen: false,
  newFeatures: null as Record<string, boolean> | null,
  accountDeleted: false,
  smartPlugOffline: false,
  videoStatusPopup: { show: false, videoSent: false },
  isSwitchSetupInProgress: false,
  switchInSetupResident: '',
  switchInSetupSwId: '',
  isSwitchSetupCompleteInThisFlow: false,
  primaryAdmin: false,
  pushNotificationEnabled: false,
  contactAdmin: false,
  switchInstId: '',
  keyboardHeight: 0,
  signingOut: false,
};
export type UserState = typeof initial;

const communityOf = (profile: profile | null, id: string) =>
  profile?.facilities?.find((community) => sameId(community.id, id));

const wordsOf = ({ heading, body }: popupAlert) => JSON.stringify([heading, body]);

/** Else a popup takes the place of the one that is open. */
function mustWait({ onCall, popupAlert: open }: UserState, popup: popupAlert) {
  if (onCall) return !popup.ofCall;
  if (!open || wordsOf(open) === wordsOf(popup)) return false;
  const passesBy = Boolean(popup.duration) && !open.duration;
  return Boolean(open.awaited) || passesBy;
}

function withdraw(state: UserState, goes: (popup: popupAlert) => boolean) {
  state.waitingPopups = state.waitingPopups.filter((popup) => !goes(popup));
  if (state.popupAlert && goes(state.popupAlert)) state.popupAlert = null;
}

function openNextPopup(state: UserState) {
  state.popupAlert ??= state.waitingPopups.shift() ?? null;
}

export const user = declareSlice({
  name: 'user',
  scope: 'app',
  initial,
  resetWith: {
    chatProfile: 'community',
    facilityConfig: 'community',
    roleConfig: 'community',
    moduleConfig: 'community',
    filtersConfig: 'community',
    telsApiOffline: 'community',
    primaryAdmin: 'community',
    contactAdmin: 'community',
    accountDeleted: 'user',
    syncApp: 'user',
    popupAlert: 'user',
    waitingPopups: 'user',
    notices: 'user',
    listPopup: 'user',
    newFeatures: 'user',
    appError: 'user',
    toastAlert: 'user',
    isSwitchSetupCompleteInThisFlow: 'user',
    triggerVideoCall: 'user',
    triggerMessage: 'user',
    triggerPhotos: 'user',
  },
  actions: {
    updateAppVisibilityState(state, visibility: string) {
      state.appVisibilityState = visibility;
    },
    openPopupAlert(state, popup: popupAlert) {
      if (state.hushed) return;
      // The same isn't said twice.
      state.waitingPopups = state.waitingPopups.filter((one) => wordsOf(one) !== wordsOf(popup));
      if (mustWait(state, popup)) state.waitingPopups.push(popup);
      else state.popupAlert = popup;
    },
    closePopupAlert(state) {
      state.popupAlert = null;
    },
    /** Takes back what no longer holds, whether it is open or waits. */
    withdrawPopup(state, id: string) {
      withdraw(state, (popup) => popup.id === id);
    },
    /** A menu belongs to the screen that it was opened on, and so does the question whether to leave it. */
    leaveScreen(state) {
      state.listPopup = null;
      withdraw(state, ({ ofScreen }) => ofScreen === true);
    },
    openNextPopup,
    setOnCall(state, onCall: boolean) {
      state.onCall = onCall;
      if (!onCall) openNextPopup(state);
      else if (state.popupAlert && !state.popupAlert.ofCall) {
        state.waitingPopups.unshift(state.popupAlert);
        state.popupAlert = null;
      }
    },
    /** Keeps each call for help; of the other notices only the newest. */
    notify(state, notice: Notice) {
      if (!state.hushed) state.notices = [...state.notices.filter((one) => one.callsForHelp), notice];
    },
    closeNotice(state) {
      state.notices.shift();
    },
    /** Takes back the notice of a call for help. */
    withdrawNotice(state, request: Id) {
      state.notices = state.notices.filter(({ requestId }) => !sameId(requestId, request));
    },
    openToastAlert(state, toast: toastAlert) {
      state.toastAlert = toast;
    },
    closeToastAlert(state) {
      state.toastAlert = null;
    },
    openListPopup(state, popup: listPopup) {
      state.listPopup = popup;
    },
    closeListPopup(state) {
      state.listPopup = null;
    },
    setNewFeature(state, features: Record<string, boolean> | null) {
      state.newFeatures = features;
    },
    openVideoStatusPopup(state, popup: UserState['videoStatusPopup']) {
      state.videoStatusPopup = popup;
    },
    patchVideoStatusPopup(state, fields: Partial<UserState['videoStatusPopup']>) {
      state.videoStatusPopup = { ...state.videoStatusPopup, ...fields };
    },
    /** The user's role is the one in the selected community. */
    setSelectedCommunityId(state, id: string) {
      state.selectedCommunityId = id;
      const { profile } = state;
      if (profile?.role && profile.facilities?.length) profile.role = communityOf(profile, id)?.roles?.[0];
    },
    updateFacility(state, { id, data }: { id: string; data: Partial<UserCommunity> }) {
      const community = communityOf(state.profile, id);
      if (!community || !state.profile) return;
      Object.assign(community, data);
      if (data.name) state.profile.facility_name = data.name;
    },
  },
});

export const userActions = user.actions;

export const filterSelector = (state: RootState, key: string) => state.user.filtersConfig?.[key];

/** The popup on the screen, and those that wait. */
export const openPopups = ({ user: { popupAlert, waitingPopups } }: RootState) =>
  popupAlert ? [popupAlert, ...waitingPopups] : waitingPopups;

export const selectedCommunitySelector = (state: RootState) =>
  communityOf(state.user.profile, state.user.selectedCommunityId);

/** Whether a TV box with this firmware may use the feature. */
export function ccFwPermSelector({ ccFwConfig }: UserState, feature: string, version: string | null | undefined) {
  const gate = ccFwConfig?.[feature];
  if (!version || !gate) return false;
  const plain = version.replace('v', '');
  return (
    (!gate.min_version || compareVersions(plain, gate.min_version) >= 0) &&
    (!gate.max_version || compareVersions(plain, gate.max_version) <= 0)
  );
}

/** Communities too large to list: their staff start with the search for a resident. */
export function searchesResidentsSelector({ user: { appConfig, selectedCommunityId } }: RootState) {
  const communities = appConfig?.dth_community_ids;
  return Array.isArray(communities) && communities.some((id) => sameId(id, selectedCommunityId));
}
