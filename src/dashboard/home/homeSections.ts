import { FeedCards } from '@/activity_feed/shared/FeedCards';
import { MissedCalls } from '@/calls/shared/MissedCalls';
import type { Permission } from '@/core/access/allows';
import type { LinkedResident } from '@/core/records/residents';
import type { HomeSection } from '@/core/residents/homeSection';
import { CheckInExplainer } from '@/daily_checkin/shared/CheckInExplainer';
import { CheckInRow } from '@/daily_checkin/shared/CheckInRow';
import { CheckInSection } from '@/daily_checkin/shared/CheckInSection';
import { StayInTouch } from '@/messaging/shared/StayInTouch';
import { PlanSection } from '@/service_plan/shared/PlanSection';
import { UsageModePrompt } from '@/tv_box/shared/UsageModePrompt';

import { Feedback } from './menu/Feedback';
import { AssistRequests, Contacts, Favorites, Health, Photos, Reminders } from './menu/rows';
import { MissingParts } from './MissingParts';
import { Notices } from './notices/Notices';
import { ApartmentLine } from './profile/ApartmentLine';
import { ProfileCard } from './profile/ProfileCard';
import { RoomCards } from './rooms/RoomCards';
import { WellnessChecks } from './wellness/WellnessChecks';

/** Whom the home shows, and who looks at it. */
export interface HomeView {
  resident: LinkedResident;
  staff: boolean;
  /** The resident's TV runs in a mode in which nobody there answers. */
  passive: boolean;
}

export interface HomeEntry {
  name: string;
  Section: HomeSection;
  gate?: (view: HomeView) => Permission;
}

/** A section of its own, or the rows of one card. */
type HomePlace = HomeEntry | { name: string; rows: readonly HomeEntry[] };

// A link that doesn't know a permission yet lets its row through: only `false` hides.

/** The home from top to bottom. Each section is complete: an area adds its own here with one line. */
export const homeSections: readonly HomePlace[] = [
  {
    name: 'service plan',
    Section: PlanSection,
    gate: ({ staff, resident }) => ({ xtra: !staff && resident.primary_admin === true }),
  },
  { name: 'notices', Section: Notices },
  { name: 'missing parts', Section: MissingParts },
  {
    name: 'check-in',
    Section: CheckInSection,
    gate: ({ staff, passive, resident }) => ({
      facility: 'show_dth_setup',
      xtra: !staff && !passive && resident.daily_checkin === true,
    }),
  },
  { name: 'apartment', Section: ApartmentLine, gate: () => ({ role: 'resident_preferences' }) },
  { name: 'profile', Section: ProfileCard },
  {
    name: 'wellness',
    Section: WellnessChecks,
    gate: ({ staff }) => ({ module: staff ? 'AdminToResidentMessage' : 'Chat' }),
  },
  { name: 'rooms', Section: RoomCards },
  {
    name: 'activity feed',
    Section: FeedCards,
    gate: ({ resident }) => ({ role: 'activity_feed', xtra: resident.admin }),
  },
  { name: 'stay in touch', Section: StayInTouch, gate: ({ passive }) => ({ role: 'stay_in_touch', xtra: !passive }) },
  {
    name: 'menu',
    rows: [
      {
        name: 'favorites',
        Section: Favorites,
        gate: ({ staff, resident }) => ({
          role: 'manage_favorites',
          module: 'ResidentFavs',
          xtra: staff || resident.manage_favs,
        }),
      },
      { name: 'photos', Section: Photos, gate: ({ passive }) => ({ xtra: !passive }) },
      { name: 'assists', Section: AssistRequests, gate: () => ({ role: 'assist_request', module: 'AssistRequest' }) },
      {
        name: 'reminders',
        Section: Reminders,
        gate: (view) => ({
          role: 'private_reminders',
          facility: 'show_reminders',
          module: 'Reminder',
          xtra: showsReminders(view),
        }),
      },
      {
        name: 'contacts',
        Section: Contacts,
        gate: ({ staff, resident }) => ({
          role: 'resident_contacts',
          module: 'Family',
          xtra: staff || resident.family_invites,
        }),
      },
      {
        name: 'check-in row',
        Section: CheckInRow,
        gate: ({ passive, resident }) => ({
          role: 'daily_checkin',
          facility: 'show_dth_setup',
          xtra: !passive && resident.admin,
        }),
      },
      { name: 'health', Section: Health, gate: ({ staff }) => ({ facility: 'mirun_talk', xtra: !staff }) },
    ],
  },
  { name: 'feedback', Section: Feedback },
  { name: 'usage mode', Section: UsageModePrompt },
  { name: 'check-in explainer', Section: CheckInExplainer },
  { name: 'missed calls', Section: MissedCalls },
];

function showsReminders({ staff, passive, resident }: HomeView) {
  if (staff) return !passive;
  if (!resident.reminder_preferences?.includes('REMINDERS') || resident.set_reminders === false) return false;
  return resident.set_reminders === undefined || !passive;
}
