import { type ReactNode, useEffect } from 'react';

import { useAllowed } from '@/core/access/AccessControl';
import type { Permission } from '@/core/access/allows';
import { useAppSelector } from '@/core/store/appStore';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

interface Props {
  permission: Permission;
  /** Leads to where this user may be. */
  leave: () => void;
  children: ReactNode;
}

/** Links and notices pass by the cards and menus that ask for a right, and may come before it is known. */
export function Allowed({ permission, leave, children }: Props) {
  const known = useAppSelector(({ user }) => Boolean(user.roleConfig && user.facilityConfig && user.moduleConfig));
  const allowed = useAllowed(permission);
  useEffect(() => {
    if (known && !allowed) leave();
  }, [known, allowed, leave]);
  return allowed ? children : <MirunLoadingView />;
}
