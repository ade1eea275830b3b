import { accounts } from '@/accounts/area';
import type { Area } from '@/core/routes/area';
import { dashboard } from '@/dashboard/area';

import { shell } from './navigation/area';

/** Everything that the app is made of, one line an area. */
export const areas: readonly Area[] = [shell, accounts, dashboard];
