import { log } from '@/core/logging/log';
import { loadSound } from '@/platform/sounds';

const ringtone = loadSound(require('@/assets/sounds/incoming.wav'), { loops: true });
const ringing = loadSound(require('@/assets/sounds/outgoing.wav'), { loops: true, volume: 0.3 });
const reminderChime = loadSound(require('@/assets/sounds/reminder.wav'));
const wellnessChime = loadSound(require('@/assets/sounds/wellness.wav'));

/** Tones sound until they are stopped, chimes once. */
export const soundPlayer = {
  playRinging: () => ringtone.play(),
  stopRinging: () => ringtone.stop(),
  playOutgoing() {
    log.debug('Playback');
    ringing.play();
  },
  stopOutgoing: () => ringing.stop(),
  playNotification: (ended?: () => void) => reminderChime.play(ended),
  stopNotification: () => reminderChime.stop(),
  playWellnessNotification: (ended?: () => void) => wellnessChime.play(ended),
  stopWellnessNotification: () => wellnessChime.stop(),
};
