import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

/** The open resident as the community's list has them now; who isn't in the list, as they were opened. */
export const useOpenRecord = (): LinkedResident | undefined =>
  useAppSelector(({ navigation, resident }) => {
    const open = navigation.resident?.residentObj;
    return residentSelector(resident, open?.id) ?? open ?? undefined;
  });

/** Whether an answer still belongs to the open resident: another one may be open by the time it comes. */
export const isOpen = (residentId: Id) => sameId(getState().navigation.resident?.residentObj?.id, residentId);
