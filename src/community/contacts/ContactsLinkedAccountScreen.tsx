import { ContactListScreen } from '@/residents/shared/contacts/ContactListScreen';

import { useCommunityContacts } from './useCommunityContacts';

export function ContactsLinkedAccountScreen() {
  const { contacts, load } = useCommunityContacts();
  return <ContactListScreen ctx="community" users={contacts} load={load} />;
}
