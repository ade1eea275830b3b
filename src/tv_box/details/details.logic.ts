import type { apmtWarning } from '@/core/records/rooms';

import type { ccValues } from './ccValues';

/** The sections of a TV box's page, as the server describes them. */
export interface ccDetailSection {
  id: string;
  name: string;
  items?: ccDetailItem[];
  /** What the box's firmware must have. */
  box_fw_check?: string;
  hideIsZorvek?: boolean;
}

export interface ccDetailItem {
  /** Of `ccValues`, or "cc_con_id". */
  key: string;
  name: string;
  /** A group of items. */
  children?: ccDetailItem[];
  /** The colour of a state, by its code. */
  color?: Record<string, string>;
  /** The value that says how strong the signal is. */
  enable_icon?: string;
  box_fw_check?: string;
  /** Not for this model of smart plug. */
  msp_model_check?: string;
  hide_if_BT?: boolean;
}

interface Box {
  has: (feature: string) => boolean;
  zorvek: boolean;
  plugModel?: string;
  /** Its id in the service plan is known. */
  member: boolean;
}

const fits = ({ box_fw_check }: { box_fw_check?: string }, { has }: Box) => !box_fw_check || has(box_fw_check);

const itemFits = (item: ccDetailItem, box: Box) =>
  fits(item, box) &&
  (!item.msp_model_check || item.msp_model_check !== box.plugModel) &&
  (item.key !== 'cc_con_id' || box.member) &&
  !(item.children && item.hide_if_BT && box.plugModel === 'BT');

/** What there is to say of this box. */
export const visibleSections = (sections: readonly ccDetailSection[], box: Box): ccDetailSection[] =>
  sections
    .filter((section) => fits(section, box) && !(section.hideIsZorvek && box.zorvek))
    .map((section) => ({
      ...section,
      items: section.items
        ?.filter((item) => itemFits(item, box))
        .map((item) => ({ ...item, children: item.children?.filter((child) => itemFits(child, box)) })),
    }));

const pairable = ['Configure', 'Paired, disconnected', 'Connected', 'OTA'];
const away = ['Scan', 'Paired, disconnected', 'Unpaired'];
const SETUP = 6;

export const canUnpair = (values: Partial<ccValues>) => pairable.includes(values.rem_status?.[0] ?? '');

interface Facts {
  warning: apmtWarning;
  /** Of the document that the page has loaded. */
  values: Partial<ccValues>;
  tellsMic: boolean;
  plugOff: boolean;
  onCall: boolean;
  hasRemote: boolean;
}

export type DetailStatus =
  | 'tv_unk'
  | 'tv_on'
  | 'tv_off'
  | 'offline'
  | 'cam_dis'
  | 'msp_not_config'
  | 'msp_not_calib'
  | 'msp_dis'
  | 'control_center_setup'
  | 'console_mic_off'
  | 'msp_off'
  | 'msp_fallback'
  | 'on_call'
  | 'remote_dis';

/** The states on the box's own page. The smart plug decides here whether it is known that the TV is on. */
export function statusLines({ warning, values, ...box }: Facts): DetailStatus[] {
  if (!warning.is_online) return ['tv_unk', 'offline'];
  const plugIsMute = warning.msp_not_configured || warning.msp_not_calibrated || warning.msp_disconnected;
  const rows: [DetailStatus, unknown][] = [
    ['cam_dis', warning.camera_disconnected],
    ['msp_not_config', warning.msp_not_configured],
    ['msp_not_calib', warning.msp_not_calibrated],
    ['msp_dis', warning.msp_disconnected],
    ['control_center_setup', values.current_state?.[0] === SETUP],
    ['console_mic_off', box.tellsMic && values.in_built_mic?.[0] !== 1],
    ['msp_off', box.plugOff],
    ['msp_fallback', warning.msp_fallback],
    ['on_call', box.onCall],
    ['remote_dis', box.hasRemote && away.includes(values.rem_status?.[0] ?? '')],
  ];
  return [
    plugIsMute ? 'tv_unk' : warning.tv_on ? 'tv_on' : 'tv_off',
    ...rows.flatMap(([status, holds]) => (holds ? [status] : [])),
  ];
}
