import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { residentApi } from '@/core/api/residentApi';
import { routeNames } from '@/core/routes/routeNames';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { ContactAdminChoice } from '@/residents/shared/contacts/ContactAdminChoice';
import { InviteForm } from '@/residents/shared/contacts/InviteForm';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { BulletLine } from '@/ui/text/BulletLine';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { StepHeading } from './CommInviteResSelectScreen';

const rights = [
  'Manage contacts',
  'Delete contacts',
  'Remotely control TV',
  'Video call',
  'AutoConnect video call',
  'Manage Favorites',
  'Invite contacts',
  'Set reminders',
];

/** Invites a contact of the chosen resident. */
export function CommInviteEmailScreen() {
  const { id = '', name = '' } = useRouteParams('COMM_INVITE_EMAIL_SCREEN');
  const navigation = useNavigation();
  const close = useClose();
  const [admin, setAdmin] = useState(false);
  const [loading, setLoading] = useState(false);
  return (
    <Screen dark headerTitle="Community Accounts" loading={loading}>
      <PageColumn width="form">
        <StepHeading step={2} />
        <MirunTextV2 style={textStyles.body} toBold={[name]}>
          {`Enter the email address of the person you want to invite to connect with ${name}.`}
        </MirunTextV2>
        <InviteForm
          send={(email) => residentApi.addRelative({ id, relation: 'Family', email, active: true, admin })}
          failure="Error adding contact. Please try again later."
          onBusy={setLoading}
          onBack={navigation.goBack}
          announce={(community) =>
            dispatch(socketActions.broadcastMessage({ type: 'COMM_CONTACT_INVITE_UPDATED', community }))
          }
          leave={() => {
            if (navigation.isFocused()) navigation.dispatch(StackActions.popTo(routeNames.COMMUNITY_CONTACTS_SCREEN));
            else close();
          }}
        >
          <View>
            <MirunText style={textStyles.body}>
              {`Do you want this user to have Contact Admin permissions for ${name}? Contact Admins can:`}
            </MirunText>
            {rights.map((right) => (
              <BulletLine key={right} text={right} />
            ))}
          </View>
          <ContactAdminChoice admin={admin} onChange={setAdmin} />
        </InviteForm>
      </PageColumn>
    </Screen>
  );
}
