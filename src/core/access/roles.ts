import type { UserRole } from '@/core/records/user';

type Role = UserRole | null | undefined;

const COMMUNITY_ADMINS = ['admin', 'manager', 'cms_admin'];

/** Whether the user works for the community; everyone else, an absent role included, is family. */
export const isUserAnAdmin = (role: Role) => [...COMMUNITY_ADMINS, 'staff'].includes((role ?? '').toLowerCase());
export const isCommunityAdmin = (role: Role) => COMMUNITY_ADMINS.includes((role ?? '').toLowerCase());
export const isRelative = (role: Role) => role === 'relative' || role === 'Relative';
