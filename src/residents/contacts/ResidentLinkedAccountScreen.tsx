import { useRelativesLoad } from '@/core/residents/relatives';
import { useAppSelector } from '@/core/store/appStore';

import { ContactListScreen } from '../shared/contacts/ContactListScreen';

/** The contacts of the open resident. */
export function ResidentLinkedAccountScreen() {
  const residentId = useAppSelector(({ navigation }) => navigation.resident?.resObj?.residentId ?? '');
  const { relatives, load } = useRelativesLoad(residentId);
  return <ContactListScreen ctx="resident" residentId={residentId} users={relatives} load={load} />;
}
