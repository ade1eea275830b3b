import { useOpenId } from '@/core/residents/openRecord';
import { useRelatives } from '@/core/residents/relatives';
import { useRouteParams } from '@/core/routes/useRouteParams';

import { ContactDetailsScreen } from '../shared/contacts/ContactDetailsScreen';

/** One of the open resident's contacts. */
export function ResidentLinkedAccountDetailsScreen() {
  const { id } = useRouteParams('RESIDENT_LINKED_ACCOUNTS_DETAILS');
  const residentId = useOpenId();
  return <ContactDetailsScreen ctx="resident" users={useRelatives(residentId)} currUserId={id} />;
}
