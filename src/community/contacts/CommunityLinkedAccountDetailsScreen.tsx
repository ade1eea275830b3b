import { useEffect } from 'react';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { ContactDetailsScreen } from '@/residents/shared/contacts/ContactDetailsScreen';

export function CommunityLinkedAccountDetailsScreen() {
  const { id } = useRouteParams('FACILITY_LINKED_ACCOUNTS_DETAILS');
  const contacts = useAppSelector(({ navigation }) => navigation.facilityPrefs?.commContacts);
  // The way to a resident's call settings opens that resident.
  useEffect(() => () => void dispatch(navigationActions.setResident({ resObj: null, residentObj: null })), []);
  return <ContactDetailsScreen ctx="facility" users={contacts} currUserId={id} />;
}
