import { useState } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { getState } from '@/core/store/access';
import { InviteForm } from '@/residents/shared/contacts/InviteForm';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

import { inviteHeading } from './accounts.logic';
import { announceAccounts } from './useAccounts';

/** Invites somebody to work for the community. */
export function AdminInviteScreen() {
  const { account_type } = useRouteParams('ADMIN_INVITE_SCREEN');
  const close = useClose();
  const [loading, setLoading] = useState(false);
  const admin = account_type === 'manager';
  return (
    <Screen dark headerTitle="Community Accounts" loading={loading}>
      <PageColumn width="form">
        <MirunHeading>{admin ? 'Invite Admin' : 'Invite Staff'}</MirunHeading>
        <MirunText style={textStyles.body}>Enter the email address of the person you want to invite.</MirunText>
        <MirunText style={textStyles.body}>
          {admin
            ? 'This person will have full administrative access.'
            : 'Staff members can receive and manage assist requests, communicate with residents, and control their TVs.'}
        </MirunText>
        <InviteForm
          send={(email) =>
            dashboardApi.addAdmin({
              email,
              access_levels: admin ? 'manager' : 'staff',
              facility_id: getState().navigation.facilityPrefs?.facility?.id ?? '',
            })
          }
          failure="Error adding account. Please try again later."
          list="accounts"
          headingOf={inviteHeading}
          onBusy={setLoading}
          announce={announceAccounts}
          leave={close}
        />
      </PageColumn>
    </Screen>
  );
}
