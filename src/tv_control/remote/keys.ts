import type { ImageName } from '@/ui/theme/appImages';

/** What the "control" command of a TV box asks for. The words are the box's own. */
export type controlOp =
  | 'IncreaseVolume'
  | 'DecreaseVolume'
  | 'Mute'
  | 'Power'
  | 'Up'
  | 'Down'
  | 'Previous'
  | 'Next'
  | 'Select'
  | 'GoBack'
  | 'PageUp'
  | 'PageDown'
  | 'Menu'
  | 'DeviceHome'
  | 'More'
  | 'Mirun'
  | 'active_source';

export interface RemoteKey {
  op: controlOp;
  /** For screen readers, and in place of a picture. */
  label: string;
  picture?: ImageName;
  /** On Zorvek boxes; no picture: the label. */
  zorvekPicture?: ImageName | null;
  /** Degrees. */
  turned?: number;
  size?: number;
  /** Announced over the TV's picture. */
  announces?: 'up' | 'down' | 'mute';
  /** Only there on Zorvek boxes, some only from a firmware on. */
  onlyZorvek?: true;
  feature?: string;
}

/** The keys of the remote; three layouts place them. */
export const keys = {
  power: { op: 'Power', label: 'TV Power', picture: 'cntrl_power' },
  volumeUp: { op: 'IncreaseVolume', label: 'Volume Up', picture: 'cntrl_plus', announces: 'up' },
  volumeDown: { op: 'DecreaseVolume', label: 'Volume Down', picture: 'cntrl_minus', announces: 'down' },
  mute: { op: 'Mute', label: 'Mute', picture: 'cntrl_mute', announces: 'mute' },
  back: { op: 'GoBack', label: 'TV Back', picture: 'cntrl_back' },
  up: { op: 'Up', label: 'Up', picture: 'cntrl_up_arrow' },
  left: { op: 'Previous', label: 'Left', picture: 'cntrl_up_arrow', turned: -90 },
  ok: { op: 'Select', label: 'OK', picture: 'cntrl_ok', size: 66 },
  right: { op: 'Next', label: 'Right', picture: 'cntrl_up_arrow', turned: 90 },
  down: { op: 'Down', label: 'Down', picture: 'cntrl_up_arrow', turned: 180 },
  home: { op: 'Mirun', label: 'Home', picture: 'cntrl_mirun', zorvekPicture: 'cntrl_mirun_velmora' },
  guide: { op: 'Menu', label: 'Guide', picture: 'cntrl_guide', zorvekPicture: null },
  channelUp: { op: 'PageUp', label: 'Channel Up', picture: 'cntrl_plus' },
  channelDown: { op: 'PageDown', label: 'Channel Down', picture: 'cntrl_minus' },
  menu: { op: 'DeviceHome', label: 'Menu', onlyZorvek: true },
  more: { op: 'More', label: 'More', onlyZorvek: true, feature: 'more_button_vantix' },
} as const satisfies Record<string, RemoteKey>;

export type KeyName = keyof typeof keys;
