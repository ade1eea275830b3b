import { USAGE_MODE } from '@/core/config/options';

import type { switchStateDoc } from './rooms';

/** Older boxes name their camera without saying that it is connected. */
export function getModifiedState<Doc extends switchStateDoc | null | undefined>(doc: Doc): Doc {
  if (!doc || doc.video_camera_connected === 1) return doc;
  return { ...doc, video_camera_connected: Object.keys(doc.camera_info ?? {}).length ? 1 : 0 };
}

const passiveModes: readonly unknown[] = [
  USAGE_MODE.PASSIVE,
  USAGE_MODE.SIMPLIFIED_PASSIVE,
  USAGE_MODE.SIX_BUTTON_PASSIVE_MODE,
];

export const isPassiveMode = (usageMode: string | null | undefined) => passiveModes.includes(usageMode);
