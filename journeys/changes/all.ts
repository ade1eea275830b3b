import { account } from './account';
import { assist } from './assist';
import type { Change } from './change';
import { checkIn } from './checkIn';
import { communications } from './communications';
import { community } from './community';
import { feed } from './feed';
import { goals } from './goals';
import { groups } from './groups';
import { messaging } from './messaging';
import { reminders } from './reminders';
import { residents } from './residents';
import { tvBox } from './tvBox';

/** What people change, in every area. */
export const changes: Change[] = [
  ...account,
  ...assist,
  ...checkIn,
  ...communications,
  ...community,
  ...feed,
  ...goals,
  ...groups,
  ...messaging,
  ...reminders,
  ...residents,
  ...tvBox,
];
