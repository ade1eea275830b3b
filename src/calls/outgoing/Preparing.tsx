import { Overlay } from '@/ui/overlays/Overlay';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { callDesk, type CallWish, type RoomCallWish } from '../shared/callDesk';

/** Lies over the page until there is something to ask or the call begins. The back key gives the call up. */
export const Preparing = ({ wish }: { wish: CallWish | RoomCallWish }) => (
  <Overlay onClose={() => callDesk.leave(wish.id)}>
    <MirunLoadingView />
  </Overlay>
);
