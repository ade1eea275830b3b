import { useEffect, useState } from 'react';

import { soundPlayer } from '@/core/media/soundPlayer';

const stop = () => {
  soundPlayer.stopNotification();
  soundPlayer.stopWellnessNotification();
};

/** Lets the user hear on this phone what the TV plays. It falls silent with the screen. */
export function useChime(wellness = false) {
  const [playing, setPlaying] = useState(false);
  useEffect(() => stop, []);
  const toggle = () => {
    if (playing) stop();
    else soundPlayer[wellness ? 'playWellnessNotification' : 'playNotification'](() => setPlaying(false));
    setPlaying(!playing);
  };
  return { playing, toggle };
}
