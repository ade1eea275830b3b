import type { favsOrder, switchFavs } from '@/core/api/favouriteApi';
import type { Id } from '@/core/records/common';
import type { favApp, favChannel, favDevice, webFav } from '@/core/records/favourites';

/** What a TV can start, as lists of favourites show it. */
export interface favTile {
  /** For channels their number and letters, as favourites are saved; on the tiles of one TV box the record's own id. */
  id: Id;
  name?: string;
  img_url?: string;
  number?: number | string | null;
  /** "channel", "app", "device", "webPage", or what the order of a TV box calls its own tiles, such as "Photo". */
  type: string;
  /** The server's record; on the tiles of one TV box what starts them. */
  Obj?: favChannel | favApp | Launch | null;
  /** For TV boxes that can't start favourites by `Obj`. */
  command?: string;
}

/** Goes to the TV box as it is. */
export interface Launch {
  fav_type: string;
  model?: favChannel | favApp | favDevice | webFav;
}

const OVERVIEW_LOGO = 66;
const LOGO = 130;
/** Larger ones are not logos. */
const TOO_WIDE = 2000;

export function nearestImage(images: favChannel['images'], target: number) {
  let nearest: { width: number; url?: string } = { width: TOO_WIDE };
  for (const image of images ?? [])
    if (Math.abs(image.width - target) < Math.abs(nearest.width - target)) nearest = image;
  return nearest.url;
}

const iconOf = ({ logos }: favApp) => logos?.filter(({ type }) => type === 'icon').at(-1)?.url_v2;

export const channelId = ({ channel_number, call_letters = '' }: favChannel) => `${channel_number}:${call_letters}`;

const channelTile = (channel: favChannel, name: string | undefined, logo: number): favTile => ({
  id: channelId(channel),
  name,
  img_url: nearestImage(channel.images, logo),
  number: channel.channel_number,
  type: 'channel',
  Obj: channel,
});

/** In the list of favourites. */
export const favouriteChannel = (channel: favChannel) => channelTile(channel, channel.call_letters, OVERVIEW_LOGO);
export const favouriteApp = (app: favApp): favTile => ({
  id: app.id,
  name: app.name,
  img_url: app.logos?.[0]?.url_v2,
  type: 'app',
  Obj: app,
});

/** Among all that can be chosen. */
export function channelToPick(channel: favChannel) {
  const { full_name, call_letters } = channel;
  const name = full_name && full_name !== call_letters ? `${full_name}-${call_letters}` : call_letters;
  return channelTile(channel, name, LOGO);
}
/** A favourite that is no longer on offer: only its id is known. */
export function channelById(id: string): favTile {
  const [number = '', name] = id.split(':');
  return { id, name, img_url: '', number, type: 'channel', Obj: null };
}
/** Favourites and the list to choose from come by different routes: their ids meet as text. */
export const appToPick = (app: favApp): favTile => ({
  id: String(app.id),
  name: app.name,
  img_url: iconOf(app),
  number: null,
  type: 'app',
  Obj: app,
});

/** The favourites of one TV box, and the web pages of its community. */
type BoxLists = Pick<switchFavs, 'App' | 'Channel' | 'Device'> & { WebPage?: webFav[] };

type Entry = favsOrder['order'][number]['tiles'][number];

const expand = (entry: Entry, lists: BoxLists): favTile[] => {
  switch (entry.id) {
    case 'App':
      return (lists.App ?? []).map((app) => ({ ...appToPick(app), number: '', Obj: { fav_type: 'App', model: app } }));
    case 'Channel':
      return (lists.Channel ?? []).map((channel) => ({
        ...channelTile(channel, channel.call_letters, LOGO),
        id: channel.id ?? channelId(channel),
        Obj: { fav_type: 'Channel', model: channel },
      }));
    case 'Device':
      return (lists.Device ?? []).map((device) => ({
        ...device,
        name: device.device_name,
        img_url: device.ec_logo_v2_url,
        number: '',
        type: 'device',
        Obj: { fav_type: 'Device', model: device },
      }));
    case 'WebPage':
      return (lists.WebPage ?? []).map((page) => ({
        ...page,
        img_url: entry.image,
        type: 'webPage',
        Obj: { fav_type: 'WebPage', model: { ...page } },
        command: entry.command,
      }));
    default:
      return [{ ...entry, img_url: entry.image, type: entry.id, Obj: { fav_type: entry.id } }];
  }
};

/**
 * The tiles of a TV box by section, as its order says. A section that comes twice keeps its first place and its last tiles;
 * an object would put titles such as "2" first.
 */
export const reOrderFavs = (order: favsOrder['order'] | undefined, lists: BoxLists) =>
  new Map((order ?? []).map(({ title, tiles }) => [title, tiles.flatMap((entry) => expand(entry, lists))]));
