import { type ReactNode, useEffect, useState } from 'react';

import { callDesk, type CallWish, type RoomCallWish } from '../shared/callDesk';
import type { Show } from './chooseRoom';
import { makeCall } from './makeCall';
import { makeRoomCall } from './makeRoomCall';
import { Preparing } from './Preparing';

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

  return question ?? <Preparing wish={wish} />;
}
