import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { RootState } from '@/core/store/appStore';

import { isUserAnAdmin } from './roles';

/** In an apartment staff may do everything, families what they may do for one of their residents who lives there. */
export const allowsInRoom = (
  { user, resident }: Pick<RootState, 'user' | 'resident'>,
  roomId: Id,
  may: (resident: LinkedResident) => boolean,
) => isUserAnAdmin(user.profile?.role) || resident.residents.some((one) => sameId(one.room_id, roomId) && may(one));
