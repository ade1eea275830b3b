import type { CommaList, Id, Picture } from './common';

export type RemoteConfiguration = {
  remote_configuration_standard?: string | boolean | null;
  guide_button?: string | boolean | null;
  guide_button_roku?: string | boolean | null;
};

/** An apartment ("Resident") or a community space. */
export type Room = RemoteConfiguration & {
  id: Id;
  type: 'Resident' | 'Community';
  number?: string;
  display_name?: string;
  /** Names of those who live there as one text; empty: nobody. */
  residents?: string | null;
  profile_picture?: Picture | null;
  notification_preferences?: CommaList;
  phone_number?: string | null;
  unresolved_assist_requests?: number;
};

/** A room inside an apartment, with its TV box; `facility_sub_room` on the wire. */
export type SubRoom = { id: Id; name: string; type?: string };

/** Which TV boxes stand in a room. */
export type apmtSwitches = {
  room_id: Id;
  switch_ids: Id[];
  facility_sub_room_switches: { facility_sub_room: SubRoom; switch_ids: Id[] }[];
  unresolved_assist_requests?: number;
};

/** What a TV box last reported of itself. Every field may be missing. */
export type switchStateDoc = {
  switch_id?: Id;
  resident_id?: Id;
  model?: string;
  /** Firmware, possibly with a leading "v". */
  release_version?: string;
  board_revision?: string;
  /** 0: never reported. */
  updated_at_timestamp?: number;
  /** 6: in set-up. */
  current_state?: number;
  /** 1 on, 0 off, -1 unknown. */
  power_state?: number;
  /** "ffff": no TV is connected. */
  sink_pa?: string;
  in_built_mic?: number;
  /** Written by the app from the hub settings, never sent by the server. */
  use_console_mic_for_calls?: number;
  /** -1: not calibrated. */
  calibrated_vol?: number;
  video_camera_connected?: number;
  camera_info?: { model?: string; serial_number?: string } | null;
  /** Percent; 0 or less: unknown. */
  remote_battery_level?: number;
  remote_control_details?: {
    rcu_conn_state?: number;
    rcu_variant?: number;
    bt_address?: string;
    rcu_sw_version?: string;
    battery_level?: number;
  } | null;
  network_info?: {
    /** "WIRED" for a cable. */
    nw_name?: string;
    /** 1 to 5, or -1. */
    nw_strength?: number;
    mac_id?: string;
    ip_address?: string;
    nw_gateway?: string;
    nw_dns_servers?: string;
    nw_netmask?: string;
  } | null;
  devices?: TvPort[] | null;
  /** Empty: no smart plug is configured. */
  msp_id?: string;
  msp_model?: string;
  msp_status?: number | '';
  /** 2: the plug has switched the TV off. */
  msp_switch_state?: number;
  /** Empty: not calibrated. The spelling is the server's. */
  msp_callibration?: { cold?: number; hot?: number; off?: number } | null;
  msp_fw_version?: string;
  msp_nw_name?: string;
  msp_nw_strength?: number;
  msp_mac?: string;
  msp_ip_address?: string;
  msp_gateway?: string;
  msp_dns_servers?: string;
  msp_subnet_mask?: string;
};

/** 0 to 3 are the inputs HDMI 1 to 4, 8 and 9 the outputs; the device "not_conn" means that nothing is attached. */
export type TvPort = { device_port: number; device_id: string; device_name?: string };

/** The warnings of a room's TV boxes in one record. */
export type apmtWarning = {
  is_online?: boolean;
  camera_disconnected?: string;
  battery_low?: number;
  tv_on?: number;
  msp_not_configured?: string;
  msp_not_calibrated?: string;
  msp_disconnected?: string;
  msp_fallback?: string;
  switch_online_type: 'partial' | 'complete';
  all_camera_disconnected: boolean;
};

/** A TV box. */
export type controlCenter = {
  /** The `switch_id` of its state document. */
  id: Id;
  name?: string;
  friendly_name?: string;
  sn?: string;
  mac_ethernet?: string;
  model?: string;
  build_version?: string;
};

export type hubSetting = {
  setting_name: 'video_call_audio_input' | 'video_call_turn_on_camera' | 'remote_backlight' | 'sleep_timer';
  value: string | boolean;
};

/** What is plugged into the TVs of an apartment, by room. */
export type sourceDevices = {
  facility_sub_room: Pick<SubRoom, 'name'> & Partial<SubRoom>;
  devices: { port: number; device_name?: string; name?: string; category?: string }[];
}[];

/** How far the installation of a TV box is. */
export type SwitchSetup = {
  switch_id: Id;
  resident_id: Id;
  inst_id: string;
  configured_state: '0' | '1' | '2';
  current_state: string;
};
