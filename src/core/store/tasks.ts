import type { AssistRequest } from '@/core/records/assist';
import type { Id } from '@/core/records/common';
import type { LinkedResident, Relative } from '@/core/records/residents';
import type { controlCenter } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';

declare const typed: unique symbol;
/** TypeScript would let a record without any key take everything. */
interface Task {
  readonly [typed]?: never;
}

/*
 * What the screens of one task hand to each other. An area types the keys that it fills in its own `tasks.ts`:
 * `declare module '@/core/store/tasks' { interface ResidentTask { selectedNote?: Note | null } }`. All are optional,
 * since a cleared record has none.
 */

/** The resident whose screens are open. */
export interface ResidentTask extends Task {
  residentObj?: LinkedResident | null;
  resObj?: OpenResident | null;
  /** The resident's TV boxes. */
  controlCenters?: controlCenter[];
  /** The resident's own chat room. */
  chatroom_id?: Id;
  /** The resident's contacts: read them with `relativesOf` or `useRelatives`, which ask for them. */
  rels?: Relative[];
  relCnt?: number;
  selectedAssistReq?: AssistRequest | null;
}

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

/** The dashboard of a community. */
export interface DashboardTask extends Task {}
/** The administration of a community. */
export interface FacilityPrefsTask extends Task {}
/** The apartment or community space that is open. */
export interface RoomTask extends Task {}
/** Favourites of a room. */
export interface RoomFavoritesTask extends Task {}
/** The TV box that the TV control screens steer. */
export interface ControlTask extends Task {}
export interface FavoriteTask extends Task {}
export interface CommunityFavoritesTask extends Task {}
/** Pictures taken for a chat. */
export interface ChatTask extends Task {}
export interface GroupsTask extends Task {}
export interface EventsTask extends Task {}
export interface CommunicationsTask extends Task {}
export interface AssistTilesTask extends Task {}
/** The reminder or wellness check of the community that is being written. */
export interface ReminderTask extends Task {}
/** The same for one resident. */
export interface PrivateReminderTask extends Task {}
/** What a list of reminders or wellness checks shows. */
export interface ReminderFilterTask extends Task {}
export interface SpecialAnnouncementTask extends Task {}
/** The behaviours of a live broadcast. */
export interface BroadcastTask extends Task {}
export interface LoginTask extends Task {}
/** A user joins a resident by an invite code. */
export interface ConnectTask extends Task {}
/** A contact whose profile is being set up. */
export interface CreateProfileTask extends Task {}
