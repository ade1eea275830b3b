import { useEffect, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { isUserAnAdmin } from '@/core/access/roles';
import { residentApi } from '@/core/api/residentApi';
import type { Load } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import type { Relative } from '@/core/records/residents';
import { useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { residentSelector } from '@/core/store/resident';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { RowList } from '@/ui/lists/RowList';
import { appImages } from '@/ui/theme/appImages';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { TextButton } from '@/ui/widgets/TextButton';

import { AccountRow } from './AccountRow';
import { cancelInvite, tellCancelled } from './cancelInvite';
import { contactOrder, isPending, roleOf } from './contacts.logic';

interface Props {
  ctx: 'resident' | 'community';
  /** Absent until loaded. */
  users: readonly Relative[] | undefined;
  load: Load;
  /** The open resident, in their own list. */
  residentId?: Id;
}

/** The server keeps it for accounts that are being deleted. */
async function loadDeletionDate() {
  const answer = await residentApi.getRelativePermanentDeleteDate();
  if (answer.ok) dispatch(navigationActions.setPermanentDeleteTimestamp(String(answer.data.timestamp)));
}

/** The family accounts linked to a resident, or to any resident of the community. */
export function ContactListScreen({ ctx, users, load, residentId }: Props) {
  const community = ctx === 'community';
  const profile = useAppSelector(({ user }) => user.profile);
  const name = useOpenRecord()?.name ?? '';
  const record = useAppSelector(({ resident }) => (community ? undefined : residentSelector(resident, residentId)));
  const [search, setSearch] = useState('');
  const [refreshing, setRefreshing] = useState(false);
  useEffect(() => void loadDeletionDate(), []);

  const staff = isUserAnAdmin(profile?.role);
  const opens = community || staff || record?.admin;
  const refresh = async () => {
    setRefreshing(true);
    await Promise.all([loadDeletionDate(), load.reload()]);
    setRefreshing(false);
  };
  const cancel = async ({ uuid, user: { email = '' } }: Relative) => {
    const done = await cancelInvite(
      { uuid, email, residentId: residentId ?? '' },
      { id: 'cancelContactListInvite', submitTxt: 'OK', cancelTxt: 'Cancel' },
      { heading: 'Error!!!', id: 'contactListUnlinkFailure' },
    );
    if (!done) return;
    tellCancelled('contactListUnlinkSuccess');
    void load.reload();
  };

  const invite = (
    <AccessControl permission={{ xtra: staff || record?.admin || record?.family_invites }}>
      <MirunButton
        title="Invite Contact"
        imgName={appImages.add_circle}
        onPress={() =>
          community
            ? navigateTo('COMM_INVITE_RES_SELECT_SCREEN')
            : navigateTo('CONTACT_INVITE_SCREEN', { id: residentId })
        }
        style={community ? null : styles.wide}
      />
    </AccessControl>
  );
  const rows = contactOrder(users ?? [], search, profile?.email);
  const row = (contact: Relative) => {
    const { user } = contact;
    const withdraws = !opens && isPending(user) && contact.invited_by_current_user;
    return (
      <AccountRow
        user={user}
        own={user.email === profile?.email}
        role={roleOf(contact)}
        residents={contact.residents}
        onPress={
          opens
            ? () =>
                navigateTo(community ? 'FACILITY_LINKED_ACCOUNTS_DETAILS' : 'RESIDENT_LINKED_ACCOUNTS_DETAILS', {
                  id: user.id,
                })
            : undefined
        }
        action={withdraws ? <TextButton title="Cancel Invite" onPress={() => void cancel(contact)} /> : undefined}
      />
    );
  };

  return (
    <Screen
      dark
      headerTitle={community ? 'Community Accounts' : `${name}’s Contacts`}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
    >
      <PageColumn>
        {community ? (
          <View style={styles.panel}>
            <MirunHeading>Community Accounts</MirunHeading>
            {invite}
            <MirunSearchBox searchVal={search} onChange={setSearch} onPress={() => setSearch('')} />
          </View>
        ) : (
          invite
        )}
        {rows.length ? (
          <RowList
            rows={rows}
            keyOf={({ uuid, user }) => `${uuid}${user.id}`}
            renderRow={spaced(row)}
            separators={false}
          />
        ) : (
          <LoadState
            load={load}
            failed="The contacts can’t be loaded."
            empty={`This ${community ? 'Community' : 'User'} has no Contacts`}
            image="favorite"
          />
        )}
      </PageColumn>
    </Screen>
  );
}

const spaced = (row: (contact: Relative) => React.ReactElement) => (contact: Relative) => (
  <View style={styles.row}>{row(contact)}</View>
);

const styles = StyleSheet.create({
  panel: { gap: 12 },
  wide: { width: '100%' },
  row: { paddingBottom: 12 },
});
