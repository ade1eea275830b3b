import { useEffect, useEffectEvent, useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { tell } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { useMinutes } from '@/core/time/useMinutes';

import { readRights, tellNoRight } from './readRights';

interface View {
  needs: readonly (keyof LinkedResident)[];
  /** What the user does there, for "You can’t …". */
  deed: (name: string) => string;
}

/** The views that show a resident's TV, camera or activity. */
const views = {
  Vantix: { needs: ['control_tv'], deed: (name) => `control ${name}’s TV` },
  'Drop In': { needs: ['control_tv', 'drop_in'], deed: (name) => `drop in on ${name}` },
  'Activity Feed': { needs: ['admin'], deed: (name) => `see ${name}’s activity` },
} satisfies Record<string, View>;

type Loss = 'withdrawn' | 'moved' | undefined;

/** Why a view of the resident can't open or stay open, if so. */
function lossOf(name: keyof typeof views, before: LinkedResident, now: LinkedResident | undefined): Loss {
  const { needs }: View = views[name];
  if (!now || needs.some((right) => now[right] === false)) return 'withdrawn';
  return !now.room_id || sameId(now.room_id, before.room_id) ? undefined : 'moved';
}

function tellLoss(name: keyof typeof views, resident: LinkedResident, loss: Loss) {
  if (loss === 'withdrawn') tellNoRight(name, views[name].deed(resident.name));
  if (loss === 'moved') tell(name, `${resident.name} has moved. Please open ${name} again.`);
}

/** Whether a view may open; `now` is what `readRights` has answered. Tells the user why not. */
export function mayOpen(name: keyof typeof views, resident: LinkedResident, now: LinkedResident | undefined) {
  const loss = lossOf(name, resident, now);
  tellLoss(name, resident, loss);
  return !loss;
}

/** Closes an open view, and tells why, once the family's right to it has been withdrawn or the resident has moved. */
export function useRight(name: keyof typeof views, residentId: Id | undefined, close: () => void) {
  const resident = useAppSelector(({ user, resident: state }) =>
    isUserAnAdmin(user.profile?.role) ? undefined : residentSelector(state, residentId),
  );
  const [opened, setOpened] = useState(resident);
  if (!opened && resident) setOpened(resident);
  const [unlinked, setUnlinked] = useState(false);
  const ask = useEffectEvent(() => {
    if (resident) void readRights(resident).then((linked) => linked ?? setUnlinked(true));
  });
  const now = useMinutes();
  useEffect(() => ask(), [now]);

  const loss = opened && lossOf(name, opened, unlinked ? undefined : (resident ?? opened));
  const end = useEffectEvent(() => {
    tellLoss(name, opened!, loss);
    close();
  });
  useEffect(() => {
    if (loss) end();
  }, [loss]);
}
