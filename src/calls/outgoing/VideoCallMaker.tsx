import { type ReactNode, useEffect, useState } from 'react';

import { Overlay } from '@/ui/overlays/Overlay';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { callDesk, type CallWish, type RoomCallWish } from '../shared/callDesk';
import type { Show } from './chooseRoom';
import { makeCall } from './makeCall';
import { makeRoomCall } from './makeRoomCall';

/** Takes the user through the questions before a call. */
export default function VideoCallMaker({ wish }: { wish: CallWish | RoomCallWish }) {
  const [question, setQuestion] = useState<ReactNode>();
  useEffect(() => {
    const show: Show = (draw) =>
      new Promise((resolve) => {
        setQuestion(
          draw((answer) => {
            setQuestion(undefined);
            resolve(answer);
          }),
        );
      });
    void ('roomId' in wish ? makeRoomCall(wish, show) : makeCall(wish, show)).finally(() => callDesk.leave(wish.id));
  }, [wish]);

  return (
    question ?? (
      <Overlay>
        <MirunLoadingView />
      </Overlay>
    )
  );
}
