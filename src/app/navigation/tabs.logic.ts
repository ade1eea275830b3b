import { type AccessRecords, allows, type Permission } from '@/core/access/allows';
import { isUserAnAdmin } from '@/core/access/roles';
import type { UserRole } from '@/core/records/user';
import { type RouteKey, routeNames } from '@/core/routes/routeNames';
import type { ImageName } from '@/ui/theme/appImages';

interface Tab {
  route: RouteKey;
  icon: ImageName;
  label: string;
  /** Where all the long ones don't fit side by side. */
  short?: string;
  permission?: Permission;
  testID?: string;
  params?: object;
}

const reminders: Permission = { module: 'GlobalReminder', facility: 'show_reminders', role: 'reminders' };
const {
  HOME_LBL,
  ASSIST_LBL,
  COMMUNITY_REMINDERS_LBL,
  MOBILE_REMINDER_LBL,
  WELLNESS_LBL,
  MOBILE_WELLNESS_LBL,
  GROUPS_LBL,
  COMMUNICATONS_LBL,
} = routeNames;

const tabs: readonly Tab[] = [
  { route: 'HOME', icon: 'iconHome', label: HOME_LBL, testID: 'txtHomeTabNav' },
  {
    route: 'ASSIST_NAVIGATOR',
    icon: 'assist',
    label: ASSIST_LBL,
    permission: { module: 'AssistRequest', role: 'assist_request' },
    testID: 'txtAssistTabNav',
  },
  {
    route: 'REMINDER_NAVIGATOR_V2',
    icon: 'iconReminder',
    label: COMMUNITY_REMINDERS_LBL,
    short: MOBILE_REMINDER_LBL,
    permission: reminders,
    testID: 'txtReminderTabNav',
    params: { type: 'reminders' },
  },
  {
    route: 'WELLNESS_NAVIGATOR',
    icon: 'checkbox_circle_grey_fill',
    label: WELLNESS_LBL,
    short: MOBILE_WELLNESS_LBL,
    permission: reminders,
    testID: 'txtWellnessNav',
    params: { type: 'wellness' },
  },
  {
    route: 'EVENTS_NAVIGATOR',
    icon: 'iconReminder',
    label: 'Events',
    permission: { module: 'Event', facility: 'show_events', role: 'events' },
  },
  {
    route: 'GROUPS_NAVIGATOR',
    icon: 'iconGroup',
    label: GROUPS_LBL,
    permission: { module: 'Group', role: 'groups' },
    testID: 'txtGroupTabNav',
  },
  {
    route: 'COMMUNICATONS',
    icon: 'communications',
    label: COMMUNICATONS_LBL,
    permission: { module: 'Communication', role: 'communications' },
    testID: 'txtCommTabNav',
  },
];

export const tabsFor = (records: AccessRecords) => tabs.filter(({ permission }) => allows(permission, records));

const chats: ReadonlySet<string> = new Set([
  routeNames.RESIDENT_CHAT_INDEX,
  routeNames.ASSISTS_CHAT,
  routeNames.RESIDENT_ASSISTS_CHAT,
  routeNames.GROUP_CHAT_SCREEN,
]);
/** A phone on its side has no height to spare. */
const LOWEST_LANDSCAPE = 500;

interface Place {
  role: UserRole | undefined;
  route: string;
  width: number;
  height: number;
  /** Whether people touch the screen: a window on a computer may be as low as a phone on its side, above all when zoomed. */
  touched: boolean;
}

export const showsTabBar = ({ role, route, width, height, touched }: Place) =>
  isUserAnAdmin(role) && !chats.has(route) && !(touched && width >= height && height < LOWEST_LANDSCAPE);
