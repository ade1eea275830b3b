import { tellAboutBox } from '../events';
import { refuse } from '../http/route';
import { seconds } from '../world/clock';
import type { Service } from '../service';
import type { Desk, Panel, Tv } from './subject';

const POWER = { on: 1, off: 0, unknown: -1 };

interface BoxOrder {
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

const change = (service: Service, { id, online, power, battery, state, install }: BoxOrder) => {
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
};

export const tvControl = {
  orders: ({ service }: Desk) => ({
    /** Changes a TV box and sends the events that such a change causes. */
    box: (order: BoxOrder) => change(service, order),

    /** The page of a live view says something to the app, such as { type: 'hangUp', reason: 'video_call' }. */
    liveView: ({ box, message }: { box: string; message: { type: string; [field: string]: unknown } }) =>
      service.liveViews.say(box, message),
  }),

  panel: ({ service, box: { id, online, state } }: Tv): Panel => {
    if (!online) return { title: 'The TV', buttons: { 'Plug In': () => change(service, { id, online: true }) } };
    const isOn = state.power_state === POWER.on;
    return {
      title: 'The TV',
      lines: [isOn ? 'It is on.' : 'It is off.'],
      buttons: {
        [isOn ? 'Turn Off' : 'Turn On']: () => change(service, { id, power: isOn ? 'off' : 'on' }),
        Unplug: () => change(service, { id, online: false }),
      },
    };
  },
};
