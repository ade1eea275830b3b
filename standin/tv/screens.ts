/*
 * Keeps one Screen in memory for each box id asked about, and turns commands from the app and keys
 * of the remote into changes of it. Commands enter through obey and keys through press; whatever
 * alters a Screen passes through change, which counts it and tells the live views. Power and being
 * online belong to the box record instead, so they go through changeBox, some of them after a
 * delay. wordsOf and draw read both sources together, and the picture route draws the state of the
 * moment at each request.
 */
import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';

import type { FastifyInstance } from 'fastify';

import { refuse } from '../http/route';
import { later } from '../outlive';
import { fontFace } from '../pictures/scenes';
import type { Service } from '../service';
import { channels, devices } from '../texts/channels';
import type { Box } from '../world/records';
import { changeBox, isOn } from './boxes';

/** A TV takes its time. */
const TURNS = 3000;
const RESTARTS = 20_000;
/**
 * The wait before a snapshot is sent, and before a TV that is already on switches its input.
 */
const PICTURE = 1000;

interface Screen {
  volume: number;
  muted: boolean;
  /** Its place among all channels. */
  channel: number;
  /** Over the channel: a menu, an app, a device. */
  shows: string;
  /** The last key that changes nothing else. */
  key: string;
  /** The last text that somebody typed or shared. */
  text: string;
  favourite: string;
  restarting: boolean;
  /** Rises with each change. */
  at: number;
}

export interface Command {
  command: string;
  data?: unknown;
}
interface Favourite {
  name?: string;
  call_letters?: string;
  channel_number?: number;
  device_name?: string;
}
/**
 * Without the count, because change raises that itself and no caller may set it.
 */
type Change = Partial<Omit<Screen, 'at'>>;

/**
 * Keys that put something over the channel. press looks here before it falls back to the plain
 * keys below.
 */
const menus: Record<string, string> = { Menu: 'Guide', DeviceHome: 'Menu', More: 'More', Mirun: 'VelmoraTV' };
const keys: Record<string, string> = { Previous: 'Left', Next: 'Right', Select: 'OK' };

/**
 * Gives the position in channels, not the number on the screen. An unknown number gives undefined,
 * which adds nothing when callers spread it, so the old channel stays.
 */
const tuneTo = (number: unknown): Change | undefined => {
  const channel = channels.findIndex(({ channel_number }) => String(channel_number) === String(number).trim());
  return channel < 0 ? undefined : { channel, shows: '' };
};

const titleOf = ({ shows, channel }: Screen) => {
  // Relies on a valid position: tuneTo stores only positions it has found, and press wraps its
  // steps around the list.
  const { channel_number, full_name } = channels[channel]!;
  return shows || `${channel_number} ${full_name}`;
};

/** What the TVs show, and how they obey. */
export class Screens {
  private screens = new Map<string, Screen>();

  constructor(private readonly service: Service) {}

  reset = () => this.screens.clear();

  /**
   * The first request for an id creates and stores its screen, so callers have no missing case to
   * handle. They get the stored object itself, not a copy.
   */
  of(id: string): Screen {
    const screen = this.screens.get(id) ?? {
      volume: 10,
      muted: false,
      channel: 2,
      shows: '',
      key: '',
      text: '',
      favourite: '',
      restarting: false,
      at: 0,
    };
    this.screens.set(id, screen);
    return screen;
  }

  private change(id: string, fields: Change) {
    const screen = this.of(id);
    // The stored object is altered in place, and the count rises even if the values stay the same.
    // A field that is present but undefined would wipe the old value, so optional ones are spread
    // in only when they have one.
    Object.assign(screen, fields, { at: screen.at + 1 });
    this.service.liveViews.changed(id);
  }

  /** A command from the app; whoever is offline takes none, neither now nor later. */
  obey(id: string, { command, data }: Command) {
    // Both refusals end the command here, before anything is changed or scheduled.
    const box = this.service.world.boxes.get(id) ?? refuse(404, `There is no TV box ${id}.`);
    if (!box.online) refuse(422, 'The TV box is offline.');
    // A command without a branch below is merely noted as the last favourite, while re_pair_remote
    // leaves the screen as it is.
    const fields = (data ?? {}) as { op?: string; type?: string; fav_type?: string; fav_model?: Favourite };
    if (command === 'control') this.press(box, fields.op ?? '');
    else if (command === 'search') this.search(id, fields.type ?? '');
    else if (command === 'favorite_launch') this.launch(id, fields.fav_type ?? '', fields.fav_model ?? {});
    else if (command === 'switch') {
      // For this command the data is the device's id itself, not an object with fields.
      const device = devices.find((one) => one.id === String(data as string))?.device_name ?? 'Another device';
      this.change(id, { shows: device, favourite: device });
    } else if (command === 'snapshot')
      later(this.service, PICTURE, () => this.sendPicture(box, (data as { pubsub_channel?: string }).pubsub_channel));
    else if (command === 'reboot' || command === 'firmware_upgrade') this.restart(id);
    else if (command === 'phone_session') this.service.phones.control(box, { command, data });
    else if (command !== 're_pair_remote') this.change(id, { favourite: command });
  }

  /**
   * Also takes the keys that a caller presses during a video call. The values are read before the
   * change, so each branch works from the old state.
   */
  press({ id, state }: Pick<Box, 'id' | 'state'>, op: string) {
    const { volume, muted, channel } = this.of(id);
    // Adding the length keeps the remainder from going negative: with 10 channels, a step down
    // from 0 gives (0 - 1 + 10) % 10 = 9, and a step up from 9 gives 0.
    const turn = (by: number) => (channel + by + channels.length) % channels.length;
    if (op === 'IncreaseVolume') this.turn(id, volume + 1);
    else if (op === 'DecreaseVolume') this.turn(id, Math.max(0, volume - 1));
    else if (op === 'Mute') this.change(id, { muted: !muted });
    else if (op === 'PageUp') this.change(id, { channel: turn(1), shows: '' });
    else if (op === 'PageDown') this.change(id, { channel: turn(-1), shows: '' });
    else if (op === 'GoBack') this.change(id, { shows: '', key: '' });
    else if (op === 'Power') {
      // The target is fixed at the press and applied when the delay is over, so a second press
      // before the state has changed asks for the same target again.
      const power = isOn({ state }) ? 'off' : 'on';
      later(this.service, TURNS, () => changeBox(this.service, { id, power }));
    } else if (op === 'active_source') {
      // The TV turns on and to the box's own input.
      later(this.service, isOn({ state }) ? PICTURE : TURNS, () =>
        changeBox(this.service, { id, power: 'on', state: { sink_pa: '1000' } }),
      );
    } else if (menus[op]) this.change(id, { shows: menus[op], key: '' });
    else this.change(id, { key: keys[op] ?? op });
  }

  /**
   * Turning the volume either way also ends muting. The change comes first, since sendLevel reads
   * the stored values.
   */
  private turn(id: string, volume: number) {
    this.change(id, { volume, muted: false });
    this.sendLevel(id);
  }

  private search(id: string, text: string) {
    // "Launch Weather" gives the verb "Launch" and the rest "Weather", which becomes both what is
    // shown and the favourite. Text without a verb is tried as a channel number: "7" tunes if
    // there is a channel 7, and otherwise is only kept as text.
    const [, verb, rest] = /^(Launch|Tune to) (.+)$/.exec(text) ?? [];
    this.change(id, {
      text,
      ...(verb === 'Launch' ? { shows: rest } : tuneTo(rest ?? text)),
      ...(verb && { favourite: rest }),
    });
  }

  private launch(id: string, kind: string, { name, call_letters, channel_number, device_name }: Favourite) {
    const favourite = name ?? device_name ?? call_letters ?? kind;
    this.change(id, { favourite, ...(kind === 'Channel' ? tuneTo(channel_number) : { shows: favourite }) });
  }

  /**
   * Goes offline at once, so obey refuses commands until the delay is over. Volume, muting and
   * channel survive the restart; what lay over the channel does not.
   */
  private restart(id: string) {
    this.change(id, { restarting: true });
    changeBox(this.service, { id, online: false });
    later(this.service, RESTARTS, () => {
      this.change(id, { restarting: false, shows: '', key: '' });
      changeBox(this.service, { id, online: true });
    });
  }

  /** How loud it is there, to those who watch the TV. */
  sendLevel(id: string) {
    const box = this.service.world.boxes.get(id);
    const resident = box && this.service.world.residents.find({ room_id: box.room_id });
    const { volume, muted } = this.of(id);
    // The starting volume of 10 is sent as 40, and from 25 on the level stays at 100. Muting sends
    // 0 but keeps the stored volume for later.
    if (resident)
      this.service.send([`resident_channel_${resident.id}`], 'speak_volume', {
        facility_id: box.community_id,
        switch_id: id,
        volume_level: muted ? 0 : Math.min(100, volume * 4),
      });
  }

  /**
   * Only the address is sent; the drawing is made when somebody fetches it. A channel named by the
   * asker takes precedence over the resident's own.
   */
  private sendPicture({ id, community_id, room_id, online }: Box, channel?: string) {
    const resident = this.service.world.residents.find({ room_id });
    if (online)
      this.service.send([channel ?? `resident_channel_${resident?.id}`], 'VANTIX', {
        facility_id: community_id,
        switch_id: id,
        image_url: this.service.url + this.pictureOf(id),
      });
  }

  pictureOf(id: string) {
    // Power is part of the name because changeBox doesn't raise the count: the address has to
    // differ after either kind of change.
    const power = String(this.service.world.boxes.get(id)?.state.power_state);
    return `/tv/picture/${id}/${this.of(id).at}_${power}.svg`;
  }

  /** The same in words. */
  wordsOf(box: Box) {
    const screen = this.of(box.id);
    const { restarting, volume, muted, key, text, favourite } = screen;
    // Checked before power, which a restart doesn't touch.
    if (restarting) return ['It restarts. That takes a while.'];
    if (!isOn(box)) return ['It is off.'];
    return [
      `It is on: ${titleOf(screen)}.`,
      muted ? 'The sound is off.' : `The volume is ${volume}.`,
      ...(key ? [`Last key: ${key}`] : []),
      ...(text ? [`Last text: ${text}`] : []),
      ...(favourite ? [`Last favorite: ${favourite}`] : []),
    ];
  }

  draw(box: Box) {
    const screen = this.of(box.id);
    const { volume, muted, key, shows } = screen;
    const on = isOn(box) && !screen.restarting;
    // Launched names and unknown keys reach the drawing as they were typed. "<" becomes "&#60;"
    // and "&" becomes "&#38;", as either could break the SVG markup.
    const safe = (text: string) => text.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`);
    // Steps of 67 degrees give neighbouring channels clearly different colours: channel 2 gets hue
    // 134, channel 3 gets 201.
    const ground = shows ? '#084440' : `hsl(${screen.channel * 67} 45% 32%)`;
    // The bar is 8 units wide for each step of volume, so 10 gives 80, and it stops growing at
    // 460.
    const content = [
      `<text x="320" y="180" font-size="44" text-anchor="middle">${safe(titleOf(screen))}</text>`,
      key ? `<text x="320" y="235" font-size="24" text-anchor="middle">${safe(key)}</text>` : '',
      `<text x="24" y="336" font-size="20">${muted ? 'Muted' : `Volume ${volume}`}</text>`,
      `<rect x="150" y="322" width="${muted ? 0 : Math.min(460, volume * 8)}" height="14" rx="7"/>`,
    ].join('');
    return [
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 360" width="1280" height="720">${fontFace()}`,
      `<rect width="640" height="360" fill="${on ? ground : '#000'}"/>`,
      `<g fill="#fff" font-family="Poppins">${on ? content : ''}</g></svg>`,
    ].join('');
  }
}

/** Its picture, as the box sends it to those who watch, and what they see until then. */
export const servePicture = (app: FastifyInstance, service: Service) => {
  app.get('/assets/loading.png', async (_request, reply) =>
    reply.type('image/png').send(await readFile(resolve(__dirname, '../../src/assets/pictures/greylogo.png'))),
  );
  // The name in the address is ignored; it only makes each state's address a new one. What is
  // drawn is the box as it is now, hence no-store.
  app.get<{ Params: { box: string } }>('/tv/picture/:box/:name', (request, reply) => {
    const box = service.world.boxes.get(request.params.box);
    if (!box) return reply.code(404).send({ error: 'There is no such TV.' });
    return reply.type('image/svg+xml').header('cache-control', 'no-store').send(service.screens.draw(box));
  });
};
