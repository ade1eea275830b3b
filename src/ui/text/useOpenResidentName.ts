import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

/** The resident whose screens are open, as the list of residents calls them now. */
export const useOpenResidentName = () =>
  useAppSelector(({ navigation, resident }) => {
    const open = navigation.resident?.residentObj;
    return residentSelector(resident, open?.id)?.name || open?.name || 'the resident';
  });
