import { type Id, sameId } from '@/core/records/common';
import type { UserState } from '@/core/store/user';

import { isCommunityAdmin, isUserAnAdmin } from './roles';

// Who may open what, for routes, rows and buttons alike. Undefined: not known before the role's permissions have come.

type User = Pick<UserState, 'profile' | 'roleConfig' | 'selectedCommunityId'>;

const staffWith = ({ profile, roleConfig }: User, ...permissions: string[]) =>
  isUserAnAdmin(profile?.role) && (roleConfig ? permissions.some((name) => roleConfig[name] === true) : undefined);

/** Rights hold for the selected community only. */
export const canManageCommunity = (user: User, communityId: Id = user.selectedCommunityId) =>
  sameId(communityId, user.selectedCommunityId) &&
  (isCommunityAdmin(user.profile?.role) || staffWith(user, 'facility_settings'));

/** Who only has the permission for the community's settings invites staff, but makes nobody an administrator. */
export const canInviteAdmins = ({ profile }: User) => isCommunityAdmin(profile?.role);

export const canEditApartment = (user: User) => staffWith(user, 'room_preferences', 'resident_preferences');
export const canEditSpace = (user: User) => staffWith(user, 'room_preferences');

export const canEditResident = ({ roleConfig }: User) =>
  roleConfig ? Boolean(roleConfig.resident_edit || roleConfig.resident_nickname_edit) : undefined;
