import { sameId } from '@/core/records/common';
import type { hubSetting, SubRoom } from '@/core/records/rooms';

export interface HubValues {
  video_call_audio_input: string;
  video_call_turn_on_camera: boolean;
  remote_backlight: string;
  sleep_timer: string;
}

/** What the server keeps for a room. What it doesn't list stays unsaid, also when it is sent back. */
export function hubValues(settings: readonly hubSetting[]): HubValues {
  const valueOf = (name: hubSetting['setting_name']) =>
    settings.find(({ setting_name }) => setting_name === name)?.value;
  const text = (name: hubSetting['setting_name']) => String(valueOf(name) ?? '');
  return {
    video_call_audio_input: text('video_call_audio_input'),
    video_call_turn_on_camera: text('video_call_turn_on_camera') === 'true',
    remote_backlight: text('remote_backlight'),
    sleep_timer: text('sleep_timer'),
  };
}

type RoomChoice = SubRoom & { greyout: boolean };

/** The rooms of an apartment that a TV box can be moved to: those with a box first, which the server refuses. */
export const roomChoices = (occupied: readonly SubRoom[], empty: readonly SubRoom[], own: SubRoom): RoomChoice[] => [
  ...occupied.map((room) =>
    sameId(room.id, own.id)
      ? { ...room, greyout: false }
      : { ...room, name: `${room.name} (already assigned)`, greyout: true },
  ),
  ...empty
    .filter(({ id, type }) => type === 'Resident' && !occupied.some((room) => sameId(room.id, id)))
    .map((room) => ({ ...room, greyout: false })),
];
