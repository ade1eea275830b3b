import { useState } from 'react';

import { callsOf } from '@/community/shared/communityCalls';
import { isUserAnAdmin } from '@/core/access/roles';
import { appServerApi } from '@/core/api/appServerApi';
import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { tell, tellError, tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { Relative, RelativePermission } from '@/core/records/residents';
import { isPassiveMode } from '@/core/records/tvBox';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { useBusy } from '@/core/routes/useBusy';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

import { listOf, openForCallSettings } from '../callLists';
import { announceContacts } from './announce';
import { cancelInvite, tellCancelled } from './cancelInvite';
import { type CallRights, type RevokeText, revokeLines } from './contacts.logic';
import type { Link } from './links';

const nothing = async () => ({ ok: true as const, data: [] as RelativePermission[] });

function useCallRights({ ctx, resident }: Link): CallRights {
  const record = useAppSelector((state) => residentSelector(state.resident, resident.id));
  const task = useAppSelector(({ navigation }) => navigation.resident);
  const facility = useAppSelector(({ navigation }) => navigation.facilityPrefs?.facility);
  const community =
    ctx === 'facility'
      ? callsOf(facility ?? {})
      : { options: task?.parentVCOpts ?? [], autoConnect: task?.parentAutoConnect ?? [] };
  return {
    community: community.options.includes('FROM_FAMILY'),
    resident: listOf(record?.video_call_preferences).includes('FROM_FAMILY'),
    autoConnect: community.autoConnect.includes('FAMILY') && listOf(record?.allow_auto_connect).includes('FAMILY'),
    passive: isPassiveMode(record?.usage_mode),
  };
}

/** What a contact may do for one resident, and what the user may change about it. */
export function useAccountPermissions(link: Link, onRoleChange: (admin: boolean) => void, onGone: () => void) {
  const { contact, resident } = link;
  const { uuid, user, owner, admin } = contact;
  const profile = useAppSelector((state) => state.user.profile);
  const record = useAppSelector((state) => residentSelector(state.resident, resident.id));
  const several = useAppSelector((state) => state.resident.residents.length > 1);
  const { busy, cover } = useBusy();
  const [revoking, setRevoking] = useState<string[]>();

  const staff = isUserAnAdmin(profile?.role);
  const self = profile?.email === user.email;
  const shows = !owner && !admin && !self && Boolean(staff || record?.admin);
  const permissions = useAnswer(shows ? () => residentApi.relativeGetPermission(uuid) : nothing, uuid, shows);

  const toggle = async ({ key, value }: RelativePermission) => {
    const answer = await cover(residentApi.relativeUpdatePermission({ uuid, name: key, value: !value }));
    if (answer.ok)
      return permissions.update((all) => all.map((entry) => (entry.key === key ? { ...entry, value: !value } : entry)));
    if (isUncertain(answer)) void permissions.reload();
    tellFailure(answer, answer.data.error ?? 'Error updating the permission', 'Update Permission Error!!!', {
      id: 'updatePermissionError',
    });
  };

  const makeAdmin = async (becomes: boolean) => {
    const community = selectedCommunity();
    const answer = await cover(residentApi.relativeMakeAdmin({ uuid, admin: becomes }));
    if (answer.ok || isUncertain(answer)) {
      setRevoking(undefined);
      announceContacts(community);
    }
    if (!answer.ok)
      return tellFailure(answer, answer.data.error ?? 'Error making the user as administrator', 'Make Administrator', {
        id: 'makeAdminError',
      });
    onRoleChange(becomes);
    tell(
      'Contact Role Updated',
      `${user.name} is now ${becomes ? 'an Administrator' : 'a Contact'} for ${resident.name}`,
      { id: 'makeAdminSuccess', submitTxt: 'Continue' },
    );
  };

  /** What the contact would lose, as far as this user is told. */
  const askToRevoke = async () => {
    const [texts, primary] = await cover(
      Promise.all([
        appServerApi.getPrefsOptions<{ body?: RevokeText[] }>('revoke_permission'),
        residentApi.primaryAdminForResident({ uuid, resident_id: resident.id }),
      ]),
    );
    if (!texts.ok) log.error('Error loading prefs/options.');
    const athome = staff && getState().user.facilityConfig?.show_dth_setup?.show === true;
    setRevoking(
      revokeLines(
        (texts.ok && texts.data.body) || [],
        primary.ok && primary.data.is_primary_admin === true,
        athome ? 'mirun_dci_owner' : 'dci_owner',
        { residentName: resident.name, linkedRelativeEmail: user.email ?? '' },
      ),
    );
  };

  const withdraw = async () => {
    const done = await cancelInvite(
      { uuid, email: user.email ?? '', residentId: resident.id },
      {
        id: 'cancelContactInvite',
        heading: 'Cancel invite?',
        data: uuid,
        submitTxt: 'Yes. Cancel invite',
        cancelTxt: "No. Don't cancel invite",
      },
      { heading: 'Unlinking Contact Error!!!', id: 'contactUnlinkFailure' },
    );
    if (!done) return;
    tellCancelled('contactUnlinkSuccess');
    onGone();
  };

  const deleteLink = () =>
    navigateTo('ACCOUNT_DELETE_CONFIRMATION_SCREEN', {
      ctx: staff
        ? 'admin_delete_link'
        : !self
          ? 'delete_other_link'
          : several
            ? 'delete_own_link_multi_res'
            : 'delete_own_link_single_res',
      linkedRelativeName: user.name,
      linkedRelativeEmail: user.email,
      residentId: resident.id,
      uuid,
      residentName: resident.name,
    });

  const openCommunityCalls = () =>
    navigateTo('FACILITY_PREFS_VIDEO_CALL_PREFS', {
      id: getState().user.selectedCommunityId,
      ctx: 'facility-prefs',
      ref: 'lnkd-res-prefs',
    });
  const openResidentCalls = async () => {
    const isHere = rememberPlace();
    const now = await cover(residentApi.getInfo(resident.id));
    if (!isHere()) return;
    if (!now.ok) return tellError('The resident’s settings can’t be loaded. Please try again.');
    openForCallSettings(now.data);
    navigateTo('RESIDENT_PREF', {
      screen: routeNames.RESIDENT_VIDEO_CALL_PREFS,
      params: { ctx: 'resident-prefs', ref: 'lnkd-res-prefs' },
    });
  };

  return {
    calls: useCallRights(link),
    staff,
    self,
    record,
    shows,
    permissions,
    loading: busy,
    revoking,
    stopRevoking: () => setRevoking(undefined),
    toggle: (entry: RelativePermission) => void toggle(entry),
    makeAdmin: (becomes: boolean) => void makeAdmin(becomes),
    askToRevoke: () => void askToRevoke(),
    withdraw: () => void withdraw(),
    deleteLink,
    openCommunityCalls,
    openResidentCalls: () => void openResidentCalls(),
  };
}

export type AccountPermissionsState = ReturnType<typeof useAccountPermissions>;
export type { Relative };
