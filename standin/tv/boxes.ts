import { tellAboutBox } from '../events';
import { refuse } from '../http/route';
import type { Service } from '../service';
import { seconds } from '../world/clock';

const POWER = { on: 1, off: 0, unknown: -1 };

export interface BoxOrder {
  id: string;
  online?: boolean;
  power?: keyof typeof POWER;
  /** The remote's battery, in percent. */
  battery?: number;
  /** Any other fields of the box's state document. */
  state?: Record<string, unknown>;
  /** How far an installation is; null completes it. */
  install?: { step: string; installation_type: string } | null;
}

export const isOn = ({ state }: { state: Record<string, unknown> }) => state.power_state === POWER.on;

/** Changes a TV box and sends the events that such a change causes. */
export const changeBox = (service: Service, { id, online, power, battery, state, install }: BoxOrder) => {
  const box = service.world.boxes.get(id) ?? refuse(404, `There is no TV box ${id}.`);
  if (online !== undefined) {
    box.online = online;
    tellAboutBox(service, id, 'POWER_STATE_CHANGE_2', { to_val: online });
  }
  const details = box.state.remote_control_details as Record<string, unknown>;
  Object.assign(box.state, {
    ...state,
    updated_at_timestamp: seconds(),
    ...(power && { power_state: POWER[power] }),
    ...(battery !== undefined && {
      remote_battery_level: battery,
      remote_control_details: { ...details, battery_level: battery },
    }),
  });
  if (install !== undefined) {
    box.install = install ?? undefined;
    box.state.current_state = install ? 6 : 0;
  }
  tellAboutBox(service, id, 'STATE_CHANGE', install === null ? { cd_type: 'SETUP_COMPLETED' } : {});
  if (battery !== undefined && battery <= 20)
    tellAboutBox(service, id, battery <= 10 ? 'BATTERY_LEVEL_VERY_LOW' : 'BATTERY_LEVEL_LOW');
  service.liveViews.changed(id);
};
