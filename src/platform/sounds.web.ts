import { Asset } from 'expo-asset';

import { atNextPress } from './nextPress';
import type { LoadSound } from './sounds.types';

export const loadSound: LoadSound = (source, { loops = false, volume = 1 } = {}) => {
  let audio: HTMLAudioElement | undefined;
  const element = () => (audio ??= new Audio(Asset.fromModule(source).uri));
  // On iPhones only what was loaded by a press may sound later by itself.
  atNextPress(() => element().paused && element().load());
  return {
    play(ended) {
      Object.assign(element(), { loop: loops, volume, currentTime: 0, onended: ended && (() => ended()) });
      // Silent on pages where nobody has pressed anything yet, and when it is stopped before it began.
      element()
        .play()
        .catch(() => {});
    },
    stop: () => audio?.pause(),
  };
};
