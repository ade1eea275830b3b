import { useState } from 'react';

import { AccessControl } from '@/core/access/AccessControl';
import { residentApi } from '@/core/api/residentApi';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { fill } from '@/core/text/fill';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

import { announceInvitation } from '../shared/contacts/announce';
import { ContactAdminChoice } from '../shared/contacts/ContactAdminChoice';
import { InviteForm } from '../shared/contacts/InviteForm';

interface Texts {
  heading?: string;
  is_user_admin?: string;
  admin_access?: string;
  access_to_features?: string;
}

/** Invites somebody to stay in touch with the open resident. */
export function ContactInviteScreen() {
  const { id = '' } = useRouteParams('CONTACT_INVITE_SCREEN');
  const close = useClose();
  const { texts = {} } = useServerTexts<Texts>('invite_contact_text');
  const resident = useAppSelector((state) => residentSelector(state.resident, id));
  const [admin, setAdmin] = useState(false);
  const [loading, setLoading] = useState(false);
  const name = resident?.resident_name || resident?.name || '';
  const text = (line: string | undefined) =>
    line ? <MirunText style={textStyles.body}>{fill(line, { RESIDENT_NAME: name })}</MirunText> : null;

  return (
    <Screen dark headerTitle={`${resident?.name ?? ''}’s Contacts`} loading={loading}>
      <PageColumn width="form">
        <MirunHeading>Invite Contact</MirunHeading>
        {text(texts.heading)}
        <InviteForm
          send={(email) => residentApi.addRelative({ id, relation: 'Family', email, active: true, admin })}
          failure="Error adding contact. Please try again later."
          onBusy={setLoading}
          announce={(community) => announceInvitation(id, community)}
          leave={close}
        >
          {text(texts.is_user_admin)}
          {text(texts.admin_access)}
          <AccessControl permission={{ xtra: resident?.admin }}>
            <ContactAdminChoice admin={admin} onChange={setAdmin} />
            {text(texts.access_to_features)}
          </AccessControl>
        </InviteForm>
      </PageColumn>
    </Screen>
  );
}
