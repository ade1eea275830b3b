import type { ListItem } from './lists';

/** Who receives a reminder, an announcement or a broadcast: a record of its list, and which list that is. */
export type Subscriber = ListItem & { subType?: 'resident' | 'room' | 'group' | 'care_setting' };
