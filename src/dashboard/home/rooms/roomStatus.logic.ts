import type { BoxStatus } from '../../shared/boxStatus.logic';

type RoomStatus = BoxStatus | 'msp_off';

interface Viewer {
  /** Staff, and who administers the resident's contacts or account. */
  seesPlug: boolean;
  admin: boolean;
  passive: boolean;
  /** The resident uses the service's own remote. */
  hasRemote: boolean;
  /** The plug has switched the TV off. */
  plugOff: boolean;
}

const plug: readonly BoxStatus[] = ['msp_not_config', 'msp_not_calib', 'msp_dis', 'msp_fallback'];

/** Of what can be said about a room's TV box, what concerns this user. */
export function roomStatus(
  facts: readonly BoxStatus[],
  { seesPlug, admin, passive, hasRemote, plugOff }: Viewer,
): RoomStatus[] {
  if (facts.includes('offline')) return ['tv_unk'];
  const shown = facts.filter(
    (fact) =>
      (fact !== 'remote_dis' || !passive) &&
      (fact !== 'battery_low' || hasRemote) &&
      (seesPlug || !plug.includes(fact)),
  );
  return plugOff && admin ? [...shown, 'msp_off'] : shown;
}
