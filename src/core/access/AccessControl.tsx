import type { ReactNode } from 'react';

import { useAppSelector } from '@/core/store/appStore';

import { allows, type Permission } from './allows';

export const useAllowed = (permission: Permission | null | undefined) =>
  useAppSelector(({ user }) => allows(permission, user));

interface AccessControlProps {
  permission?: Permission | null;
  children?: ReactNode;
  /** Shown to those who may not see the content. */
  placeholder?: () => ReactNode;
}

/** Shows its content only to those whom community, role and package allow it. */
export const AccessControl = ({ permission, children, placeholder }: AccessControlProps) =>
  useAllowed(permission) ? children : placeholder?.();
