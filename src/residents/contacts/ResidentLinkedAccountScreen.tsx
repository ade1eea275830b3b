import { useOpenId } from '@/core/residents/openRecord';
import { useRelativesLoad } from '@/core/residents/relatives';

import { ContactListScreen } from '../shared/contacts/ContactListScreen';

/** The contacts of the open resident. */
export function ResidentLinkedAccountScreen() {
  const residentId = useOpenId();
  const { relatives, load } = useRelativesLoad(residentId);
  return <ContactListScreen ctx="resident" residentId={residentId} users={relatives} load={load} />;
}
