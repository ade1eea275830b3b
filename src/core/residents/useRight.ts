import { useEffect, useEffectEvent, useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import type { Id } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { useMinutes } from '@/core/time/useMinutes';

import { readRights, tellMoved, tellNoRight } from './readRights';

interface View {
  needs: readonly (keyof LinkedResident)[];
  /** What one can do there. */
  deed: (name: string) => string;
}

/** What shows a resident's TV, camera or activity while it is open, by its name. */
const views = {
  Vantix: { needs: ['control_tv'], deed: (name) => `control ${name}’s TV` },
  'Drop In': { needs: ['control_tv', 'drop_in'], deed: (name) => `drop in on ${name}` },
  'Activity Feed': { needs: ['admin'], deed: (name) => `see ${name}’s activity` },
} satisfies Record<string, View>;

/** Closes such a view, and says why, once the family's right to it has been withdrawn or the resident has moved. */
export function useRight(name: keyof typeof views, residentId: Id | undefined, close: () => void) {
  const { needs, deed }: View = views[name];
  const resident = useAppSelector(({ user, resident: state }) =>
    isUserAnAdmin(user.profile?.role) ? undefined : residentSelector(state, residentId),
  );
  const [home] = useState(resident?.room_id);
  const [unlinked, setUnlinked] = useState(false);
  const ask = useEffectEvent(() => {
    if (resident) void readRights(resident).then((linked) => linked ?? setUnlinked(true));
  });
  const now = useMinutes();
  useEffect(() => ask(), [now]);

  const withdrawn = unlinked || needs.some((right) => resident?.[right] === false);
  const moved = home !== undefined && resident !== undefined && resident.room_id !== home;
  const end = useEffectEvent(() => {
    const person = resident?.name ?? '';
    if (withdrawn) tellNoRight(name, deed(person));
    else tellMoved(name, person);
    close();
  });
  useEffect(() => {
    if (withdrawn || moved) end();
  }, [withdrawn, moved]);
}
