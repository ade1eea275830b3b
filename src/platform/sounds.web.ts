import { Asset } from 'expo-asset';

import type { LoadSound } from './sounds.types';

export const loadSound: LoadSound = (source, { loops = false, volume = 1 } = {}) => {
  let audio: HTMLAudioElement | undefined;
  return {
    play(ended) {
      audio ??= new Audio(Asset.fromModule(source).uri);
      Object.assign(audio, { loop: loops, volume, currentTime: 0, onended: ended && (() => ended()) });
      // Silent on pages where nobody has pressed anything yet, and when it is stopped before it began.
      audio.play().catch(() => {});
    },
    stop: () => audio?.pause(),
  };
};
