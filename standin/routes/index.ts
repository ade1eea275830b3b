import type { Route } from '../http/route';
import { appServerRoutes } from './appServer';
import { assistRoutes } from './assist';
import { callRoutes } from './calls';
import { chatRoutes } from './chat';
import { communityRoutes } from './community';
import { dashboardRoutes } from './dashboard';
import { documentRoutes } from './documents';
import { eventRoutes } from './events';
import { favouriteRoutes } from './favourites';
import { feedRoutes } from './feed';
import { groupRoutes } from './groups';
import { installRoutes } from './install';
import { otherRoutes } from './others';
import { relativeRoutes } from './relatives';
import { reminderRoutes } from './reminders';
import { residentRoutes } from './residents';
import { roomRoutes } from './rooms';
import { servicePlanRoutes } from './servicePlan';
import { signInRoutes } from './signIn';
import { staffAccountRoutes } from './staffAccounts';
import { userRoutes } from './users';

/** Addresses that the app's tables name and no screen asks for. */
const UNREAD = [
  'POST /clients/signin/without_password',
  'POST /users/sign_in/v2',
  'POST /users/sign_in/without_password',
  'POST /users/signin_using_otp',
  'GET /elder_care/users/managing_facilities',
  'GET /elder_care/users/role',
  'GET /elder_care/reminders/get_resident_reminders/v2',
  'GET /users/get_profile_photo',
  'POST /elder_care/facilities/make_special_announcement',
  'GET /elder_care/rooms/get_switches_video_camera_status',
  'GET /elder_care/residents/all_nudges',
  'GET /elder_care/residents/eligible_favs',
  'GET /elder_care/residents/get_fav_order',
  'GET /elder_care/facilities/docs/get_active_content_type',
  'GET /elder_care/switches/images',
  'GET /elder_care/facilities/get_pubsub_channel',
  'GET /elder_care/chat/get_recent_chats',
  'GET /elder_care/chat/get_recent_chats/v3',
  'GET /elder_care/chat/has_caller_ended_call',
  'POST /elder_care/chat/update_video_call_joinees',
  'GET /elder_care/chat/get_selected_photos_of_resident',
  'GET /elder_care/video_call/total_duration',
  'GET /elder_care/chat/get_photos_of_resident',
  'GET /elder_care/rooms/get_hourly_activity_feed',
  'GET /elder_care/rooms/get_activity_feed_media_count',
] as const;

/** Every address that the app calls. A new area adds its rows here. */
export const routes: Route[] = [
  ...appServerRoutes,
  ...signInRoutes,
  ...userRoutes,
  ...communityRoutes,
  ...staffAccountRoutes,
  ...dashboardRoutes,
  ...residentRoutes,
  ...relativeRoutes,
  ...roomRoutes,
  ...installRoutes,
  ...feedRoutes,
  ...reminderRoutes,
  ...eventRoutes,
  ...chatRoutes,
  ...callRoutes,
  ...groupRoutes,
  ...assistRoutes,
  ...favouriteRoutes,
  ...documentRoutes,
  ...servicePlanRoutes,
  ...otherRoutes,
  ...UNREAD.map((address): Route => [address, 'user', {}]),
];
