import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { canInviteAdmins } from '@/core/access/rights';
import { dashboardApi } from '@/core/api/dashboardApi';
import { selectedCommunity } from '@/core/api/request';
import { ask } from '@/core/dialogs/ask';
import { briefly, tell, tellFailure } from '@/core/dialogs/tell';
import type { popupAlert } from '@/core/records/dialogs';
import { navigateTo } from '@/core/routes/navigateTo';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { AccountRow } from '@/residents/shared/contacts/AccountRow';
import { inOrder, isPending } from '@/residents/shared/contacts/contacts.logic';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { RowList } from '@/ui/lists/RowList';
import { dangerous } from '@/ui/popups/dangerous';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { type Account, matches } from './accounts.logic';
import { announceAccounts, isStillListed, useAccounts } from './useAccounts';

const kinds = {
  manager: { name: 'Admin', list: 'admins', may: 'Admin accounts have access to all permissions.' },
  staff: {
    name: 'Staff',
    list: 'staff',
    may: 'Staff accounts can receive and manage assist requests, communicate with residents, and control their TVs.',
  },
} as const;

interface Removal {
  question: popupAlert;
  success: [heading: string, text: string];
  failure: string;
}

const removal: Removal = {
  question: {
    id: 'deleteAdminAccount',
    heading: 'Remove Staff Member?',
    body: ['This user will be removed from the community.'],
    submitTxt: 'Remove',
    cancelTxt: 'Cancel',
  },
  success: ['Remove Account', 'Account removed successfully.'],
  failure: 'Remove Account Failure',
};

const withdrawal = (email: string): Removal => ({
  question: {
    id: 'cancelAdminListInvite',
    heading: 'Cancel Invite?',
    body: [`Are you sure you want to cancel Invite for ${email}?`],
    boldText: [email],
    submitTxt: 'Yes. Cancel invite',
    cancelTxt: 'No. Don’t cancel invite',
  },
  success: ['Cancel Invite', 'Account invite cancelled successfully.'],
  failure: 'Error Unlinking Account. Please try again later',
});

/** The administrators of the community, or its staff. */
export function AdminListScreen() {
  const { account_type } = useRouteParams('COMMUNITY_ADMINS_SCREEN');
  const kind = kinds[account_type === 'manager' ? 'manager' : 'staff'];
  const { users, load } = useAccounts();
  const [search, setSearch] = useState('');
  const { busy, cover } = useBusy();
  const makesAdmins = useAppSelector(({ user }) => canInviteAdmins(user));
  const invites = kind === kinds.staff || makesAdmins;

  const remove = async (email: string, pending: boolean) => {
    const { question, success, failure } = pending ? withdrawal(email) : removal;
    const sure = await ask({ version: 2, ...dangerous, ...question });
    const facility_id = getState().navigation.facilityPrefs?.facility?.id;
    if (!sure || facility_id === undefined) return;
    const community = selectedCommunity();
    const answer = await cover(dashboardApi.removeAdmin({ email, facility_id }));
    const gone = answer.ok || !(await cover(isStillListed(email)));
    if (!gone) return tellFailure(answer, answer.data.error ?? 'Please try again later.', failure, briefly);
    tell(...success, { type: 'success', ...briefly });
    announceAccounts(community);
  };

  const rows = inOrder(users?.[kind.list] ?? []).filter((account) => matches(account, search));
  const row = ({ user }: Account) => {
    const pending = isPending(user);
    const removable = pending ? invites : kind === kinds.staff;
    return (
      <View style={styles.row}>
        <AccountRow
          user={user}
          action={
            removable ? (
              <TextButton
                title={pending ? 'Cancel Invite' : 'Remove'}
                onPress={() => void remove(user.email ?? '', pending)}
              />
            ) : undefined
          }
        />
      </View>
    );
  };

  return (
    <Screen dark headerTitle="Community Accounts" loading={busy}>
      <PageColumn>
        <View style={styles.panel}>
          <MirunHeading>{`${kind.name} Accounts`}</MirunHeading>
          <MirunText style={textStyles.body}>{kind.may}</MirunText>
          {invites ? (
            <MirunButton
              title={`Invite ${kind.name}`}
              imgName={appImages.add_circle}
              testID="btninviteBtn"
              onPress={() =>
                navigateTo('ADMIN_INVITE_SCREEN', { account_type: kind === kinds.staff ? 'staff' : 'manager' })
              }
            />
          ) : null}
          <MirunSearchBox searchVal={search} onChange={setSearch} onPress={() => setSearch('')} />
        </View>
        {rows.length ? (
          <RowList rows={rows} keyOf={({ user }) => user.email ?? ''} renderRow={row} separators={false} />
        ) : (
          <LoadState
            load={load}
            failed="The accounts can’t be loaded."
            empty={`This Community has no ${kind.name} Accounts`}
            image="favorite"
          />
        )}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ panel: { gap: 12 }, row: { paddingBottom: 12 } });
