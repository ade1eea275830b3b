import { shallowEqual } from 'react-redux';

import { useAppSelector } from '@/core/store/appStore';

import { openResident } from './openResident';

/** The open resident's functions; draws again when one of their answers may have changed. */
export function useResident() {
  useAppSelector(({ navigation: { resident }, room, user }) => {
    const boxes = resident?.controlCenters ?? [];
    return [
      resident?.controlCenters,
      resident?.residentObj,
      user.ccFwConfig,
      ...boxes.map(({ id }) => room.switchStateDocs[id]),
    ];
  }, shallowEqual);
  return openResident;
}
