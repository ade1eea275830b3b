import type { ActivityLevelSettings } from '@/core/api/roomApi';

import type { Stored } from './level.logic';

export interface ActionRow {
  /** Of long sitting: the field that says whether it happens. */
  key?: keyof ActivityLevelSettings;
  /** Of other events: the list that says how often. */
  category?: 'picture' | 'notification';
  heading: string;
  img?: string;
}

export interface ActionSection {
  /** "wellness_event" or "activity_level". */
  id: string;
  title?: string;
  events?: { id: string; question?: string; isVTVEnabled?: boolean; settings?: ActionRow[] }[];
  /** In place of the events while no sitting time is set. */
  empty_event?: { heading?: string; description_line_1?: string; description_line_2?: string };
}

export function actionValue(section: string, event: string, { key, category }: ActionRow, stored: Stored) {
  if (section !== 'wellness_event') return key && stored.level[key] ? 'Yes' : 'No';
  const list = category === 'picture' ? stored.pictures : stored.notifications;
  const setting = list.find(({ event_type }) => event_type === event);
  if (!setting?.enable) return 'No';
  return setting.frequency === 'once' ? '1st time every day' : 'Every time';
}

/** 90 minutes are "1.5 hours ". */
export function sittingText(minutes: number | undefined) {
  const hours = (minutes ?? 0) / 60;
  return hours ? `${hours} ${hours > 1 ? 'hours' : 'hour'} ` : '';
}
