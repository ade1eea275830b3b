import type { Resident } from '@/core/records/residents';
import { useOpenId } from '@/core/residents/openRecord';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

export interface Subject {
  /** The link between the user and the resident. */
  uuid: string;
  resident: Resident;
  nickName: string;
}

/** Asked from a resident's home the questions are about that resident, in the first set-up about the user's first link. */
export function useSubject(ctx: 'res' | undefined): Subject | undefined {
  const openId = useOpenId();
  const open = useAppSelector(({ resident }) => residentSelector(resident, openId));
  const first = useAppSelector(({ navigation }) => navigation.createUserProfile?.user);
  if (ctx === 'res') return open && { uuid: open.uuid ?? '', resident: open, nickName: open.nick_name ?? '' };
  return first && { uuid: first.uuid, resident: first.resident, nickName: first.nick_name ?? '' };
}
