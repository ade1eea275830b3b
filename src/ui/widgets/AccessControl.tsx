import { useCallback, type ReactNode } from 'react';

import { allows, type Permission } from '@/core/access/allows';
import { useAppSelector } from '@/core/store/appStore';

/** Tells whether the selected community, the user's role and the package allow something. */
export function useAllowed() {
  const facilityConfig = useAppSelector(({ user }) => user.facilityConfig);
  const roleConfig = useAppSelector(({ user }) => user.roleConfig);
  const moduleConfig = useAppSelector(({ user }) => user.moduleConfig);
  return useCallback(
    (permission: Permission | null | undefined) => allows(permission, { facilityConfig, roleConfig, moduleConfig }),
    [facilityConfig, roleConfig, moduleConfig],
  );
}

type Props = { permission?: Permission | null; placeholder?: () => ReactNode; children?: ReactNode };

/** Shows its content only where it is allowed. */
export const AccessControl = ({ permission, placeholder, children }: Props) => (useAllowed()(permission) ? children : placeholder?.()) ?? null;
