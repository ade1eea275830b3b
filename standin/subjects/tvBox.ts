import { tellAboutBox, tellAboutResident } from '../events';
import { refuse } from '../http/route';
import type { Box } from '../world/records';
import { settingsOf } from '../world/world';
import type { Desk, Place } from './subject';

/** The settings of a TV box, and what can be watched with it. */
/** A room that a TV box can be moved to. */
const addEmptyRoom = ({ world, named }: Place) => {
  world.subRooms.add({ room_id: named('Ann Lee').room_id, name: 'Kitchen', type: 'Resident' });
};

export const tvBox = {
  roads: addEmptyRoom,

  orders: ({ service, residentOf }: Desk) => ({
    /** What is plugged into a TV box, from HDMI 1 on: "Roku", or a cable box as { device_name: 'Cable box', category: 'STB' }. */
    sourceDevices: ({ box: id, devices }: { box: string; devices: Omit<Box['devices'][number], 'port'>[] }) => {
      const box = service.world.boxes.get(id) ?? refuse(404, `There is no TV box ${id}.`);
      box.devices = devices.map((device, port) => ({ port, ...device }));
      tellAboutBox(service, id, 'STATE_CHANGE');
    },

    /** The mode in which a resident's TV boxes run, and what the app is to ask about it: 1 at home, 2 after an installation. */
    usageMode: ({ resident, mode, ask }: { resident: string; mode?: string; ask?: 0 | 1 | 2 }) => {
      const one = residentOf(resident);
      if (mode) one.usage_mode = mode;
      if (ask !== undefined) one.usage_mode_modal = ask;
      const { usage_mode, usage_mode_modal } = one;
      tellAboutResident(service, one.id, 'USAGE_MODE_CHANGE', { usage_mode, usage_mode_modal });
    },

    /** How many channels there are to choose favorites from. */
    channels: ({ count }: { count: number }) => {
      settingsOf(service.world, 'channels').count = String(count);
    },

    /** A resident's favorites: channels such as "7:WDOC" and apps by their ids. */
    favorites: ({ resident, channels = [], apps = [] }: { resident: string; channels?: string[]; apps?: string[] }) => {
      const owner = `resident ${residentOf(resident).id}`;
      Object.assign(settingsOf(service.world, 'favourites', owner), { Channel: channels.join(), App: apps.join() });
    },
  }),
};
