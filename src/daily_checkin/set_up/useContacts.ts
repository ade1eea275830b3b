import { allows } from '@/core/access/allows';
import { useOpenId } from '@/core/residents/openRecord';
import { useRelativesLoad } from '@/core/residents/relatives';
import { useAppSelector } from '@/core/store/appStore';

/** Who may see and clear the check-in of the open resident. Undefined while unknown; nobody for users who may not know. */
export function useContacts() {
  const residentId = useOpenId();
  const mayKnow = useAppSelector(({ user }) => allows({ role: 'resident_contacts', module: 'Family' }, user));
  const { relatives, load } = useRelativesLoad(residentId);
  return { contacts: relatives ?? (mayKnow ? undefined : []), load };
}
