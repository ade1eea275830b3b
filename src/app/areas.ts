import { activityFeed } from '@/activity_feed/area';
import { assist } from '@/assist/area';
import { calls } from '@/calls/area';
import { communications } from '@/communications/area';
import { community } from '@/community/area';
import type { Area } from '@/core/routes/area';
import { dailyCheckIn } from '@/daily_checkin/area';
import { dashboard } from '@/dashboard/area';
import { groupsEvents } from '@/groups_events/area';
import { messaging } from '@/messaging/area';
import { pictures } from '@/pictures/area';
import { reminders } from '@/reminders/area';
import { residents } from '@/residents/area';
import { servicePlan } from '@/service_plan/area';
import { tvBox } from '@/tv_box/area';
import { tvControl } from '@/tv_control/area';

/** What signed-in users see, one line an area. The accounts come with the start. */
export const areas: readonly Area[] = [
  activityFeed,
  assist,
  calls,
  communications,
  community,
  dailyCheckIn,
  dashboard,
  groupsEvents,
  messaging,
  pictures,
  reminders,
  residents,
  servicePlan,
  tvBox,
  tvControl,
];
