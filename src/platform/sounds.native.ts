import { type AudioMode, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import type { LoadSound } from './sounds.types';

// What isn't named stays as a call may have set it.
const mode: Partial<AudioMode> = { interruptionMode: 'mixWithOthers', playsInSilentMode: true };
let ready: Promise<void> | undefined;
/** Other apps' sound goes on underneath, and a silenced phone still plays. */
const prepare = () => (ready ??= setAudioModeAsync(mode as AudioMode).catch(() => {}));

export const loadSound: LoadSound = (source, { loops = false, volume = 1 } = {}) => {
  let player: ReturnType<typeof createAudioPlayer> | undefined;
  let ended: (() => void) | undefined;
  let wanted = false;
  void prepare();

  function load() {
    // A call that begins when its tone stops would go silent with it.
    player = createAudioPlayer(source, { keepAudioSessionActive: true });
    player.loop = loops;
    player.volume = volume;
    player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
      if (!didJustFinish || !wanted || loops) return;
      wanted = false;
      ended?.();
    });
    return player;
  }

  return {
    async play(whenEnded) {
      ended = whenEnded;
      wanted = true;
      await prepare();
      try {
        const current = player ?? load();
        await current.seekTo(0);
        // It may have been stopped in the meantime.
        if (wanted) current.play();
      } catch {
        wanted = false;
      }
    },
    stop() {
      wanted = false;
      player?.pause();
    },
  };
};
