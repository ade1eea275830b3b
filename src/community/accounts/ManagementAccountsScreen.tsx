import { useBus } from '@/core/bus/useBus';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { notLoaded } from '../shared/notLoaded';
import { loadAccounts, useAccounts } from './useAccounts';

const howMany = (count: number | undefined) => (count === undefined ? undefined : `${count} Users`);

/** Who has an account in the community; it keeps the lists above it up to date. */
export function ManagementAccountsScreen() {
  const { users, load } = useAccounts();
  const counts = useAppSelector(({ navigation }) => navigation.facilityPrefs?.accountsCnt);
  const { showInfo } = useShowInfo();
  useBus({ ADMIN_INVITE_UPDATED: () => void loadAccounts() });
  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn>
        <MirunHeading>Community Accounts</MirunHeading>
        <LabelLinkField
          labelText="Admins"
          linkText={howMany(users?.admins.length)}
          errMsg={users ? undefined : notLoaded(load)}
          onPress={() => navigateTo('COMMUNITY_ADMINS_SCREEN', { account_type: 'manager' })}
        />
        <LabelLinkField
          labelText="Staff"
          linkText={howMany(users?.staff.length)}
          errMsg={users ? undefined : notLoaded(load)}
          onPress={() => navigateTo('COMMUNITY_ADMINS_SCREEN', { account_type: 'staff' })}
        />
        <LabelLinkField
          labelText="Contacts"
          linkText={howMany(counts && (counts.relatives ?? 0))}
          onInfoPress={() => showInfo('All friends and family who are connected to residents.')}
          onPress={() => navigateTo('COMMUNITY_CONTACTS_SCREEN')}
        />
      </PageColumn>
    </Screen>
  );
}
