/*
 * Manages favorite channels and apps, along with the web pages of a community. Each selection is
 * stored as one text of ids under its owner, and reading turns it back into full channels or apps.
 * The owner follows from the request, in the order resident, room, community, and saving checks
 * permission in that same order. Until an owner has saved a kind, a default selection stands in
 * for it.
 */
import { isTrue, listOf, notFound, ok, page, refuse, type Call, type Route } from '../http/route';
import { apps, type channels, devices, manyChannels } from '../texts/channels';
import { isAllowed, isAllowedFor, staffRole } from '../world/people';
import type { Link } from '../world/records';
import { settingsOf } from '../world/world';

/** Favourites belong to a resident, to a room or to the whole community: whichever the request names. */
const ownerOf = ({ input, communityId }: Call) =>
  input.resident_id
    ? `resident ${input.resident_id}`
    : input.room_id
      ? `room ${input.room_id}`
      : `community ${communityId}`;

/**
 * Channels are written as number and letters, the form that keyOf builds, or they would match
 * nothing.
 */
const START = { Channel: '4:HMTV,7:WDOC,13:MUSE', App: '1,2' };

const COUNT = 120;
/**
 * The number of channels can be set per world; 120 applies when nothing is set.
 */
const channelsOf = ({ world }: Call) => manyChannels(Number(settingsOf(world, 'channels').count ?? COUNT));

/** Selections name a channel by its number and letters. */
const keyOf = (one: { id: string } | (typeof channels)[number]) =>
  'call_letters' in one ? `${one.channel_number}:${one.call_letters}` : one.id;

/**
 * Defaults are replaced kind by kind: an owner who has saved only App '3' gets that app and the
 * default channels. A saved empty text replaces the default too, so a cleared selection doesn't
 * spring back.
 */
const chosen = (call: Call, kind: 'Channel' | 'App', owner = ownerOf(call)) =>
  listOf({ ...START, ...settingsOf(call.world, 'favourites', owner) }[kind]);

const favourites = (call: Call) => {
  // The community's own selection is read whoever the owner is, because each favorite is marked
  // with whether the community has it as well.
  const shared = {
    Channel: chosen(call, 'Channel', `community ${call.communityId}`),
    App: chosen(call, 'App', `community ${call.communityId}`),
  };
  // Going through the saved ids first keeps the order in which they were saved. An id that matches
  // no channel or app is left out.
  const pick = <T extends { id: string }>(all: T[], kind: 'Channel' | 'App') =>
    chosen(call, kind)
      .flatMap((id) => all.filter((one) => keyOf(one) === id))
      .map((one) => ({ ...one, facility_fav: shared[kind].includes(keyOf(one)) }));
  return { Channel: pick(channelsOf(call), 'Channel'), App: pick(apps, 'App') };
};

const channelFavourites = (call: Call) => ({ Channel: favourites(call).Channel, Channel_Not_Supported: [] });

const eligible = (call: Call) => {
  const { input } = call;
  // Number, letters and name are searched as one text, so '7 wd' finds channel 7 with the letters
  // WDOC. An empty query lists all channels.
  const query = (input.query ?? '').toLowerCase();
  return {
    Channel: page(
      channelsOf(call).filter((one) =>
        `${one.channel_number} ${one.call_letters} ${one.full_name}`.toLowerCase().includes(query),
      ),
      input,
      50,
    ),
  };
};

/** What a TV offers, by section: all favourites of a kind, and what it can show by itself. */
const order = ({ service }: Call) => {
  // The picture gets the address of the service in front, so that a device can load it without
  // knowing where this answer came from.
  const own = (id: string, name: string, picture: string, command: string) => ({
    id,
    name,
    image: `${service.url}/pictures/${picture}.svg`,
    command,
  });
  return {
    order: [
      { title: 'TV', tiles: [{ id: 'Channel' }, { id: 'App' }, { id: 'Device' }] },
      {
        title: 'More',
        tiles: [
          own('Photo', 'Family Photos', 'photo-garden', 'show photos'),
          own('WebPage', '', 'logo-page', 'open page'),
        ],
      },
    ],
  };
};

const save = (call: Call) => {
  const { world, user, communityId, input } = call;
  const { resident_id, room_id, fav_type, fav_ids = '' } = input;
  const manages = ({ permissions }: Link) => permissions.manage_favs;
  // The order of these cases must stay the same as in ownerOf. Otherwise the permission would be
  // checked for one owner and the selection saved for another.
  const allowed = resident_id
    ? isAllowedFor(world, user, resident_id, manages)
    : room_id
      ? isAllowed(world, user, room_id, manages)
      : staffRole(world, user, communityId);
  if (!allowed) return refuse(403, 'You may not choose these favorites.');
  // Any fav_type except 'App' is saved as channels, and missing fav_ids clear the selection.
  // Saving works by writing into the object that settingsOf returns, from which chosen reads
  // later.
  settingsOf(world, 'favourites', ownerOf(call))[fav_type === 'App' ? 'App' : 'Channel'] = fav_ids;
  return ok;
};

const pageFields = ({ input }: Call) => {
  // The address must start with the scheme in small letters and contain no spaces; a missing one
  // is refused as well.
  if (!/^https?:\/\/\S+$/.test(input.url ?? ''))
    return refuse(422, 'Please enter an address that begins with http:// or https://.');
  // All three fields are always given, so an update without a name or an active flag resets them
  // instead of keeping the old values.
  return { name: input.name ?? '', url: input.url ?? '', active: isTrue(input.active) };
};

export const favouriteRoutes: Route[] = [
  ['GET /elder_care/residents/get_favs', 'user', (call: Call) => ({ App: favourites(call).App, ShowApp: true })],
  ['GET /elder_care/residents/get_fav_channels', 'user', channelFavourites],
  ['GET /elder_care/rooms/get_fav_channels', 'user', channelFavourites],
  ['GET /elder_care/facilities/get_fav_channels', 'user', channelFavourites],
  ['GET /elder_care/residents/eligible_channels/v3', 'user', eligible],
  ['GET /devices/apps/v2', 'user', apps],
  ['POST /elder_care/residents/save_favs', 'user', save],
  [
    'GET /elder_care/residents/get_favs_per_switch',
    'user',
    (call: Call) => {
      // The box leads to its room, and the room to a resident. The input is then replaced by that
      // resident id alone, so ownerOf picks the resident, or the community when none is found, and
      // never the room.
      const room = call.world.boxes.get(call.input.switch_id)?.room_id;
      const resident_id = call.world.residents.find({ room_id: room })?.id ?? '';
      return { Device: devices, ...favourites({ ...call, input: { resident_id } }), FacilityDoc: [] };
    },
  ],
  ['GET /elder_care/residents/get_fav_order/v3', 'user', order],
  [
    'GET /elder_care/favs/get_count',
    'user',
    (call: Call) => ({ count: favourites(call).Channel.length + favourites(call).App.length }),
  ],
  [
    'GET /elder_care/facilities/get_web_favs',
    'user',
    ({ world, communityId, input }: Call) => ({
      web_favs: page(
        world.webPages
          .where({ community_id: communityId })
          .filter((one) => !isTrue(input.active) || one.active)
          .sort((a, b) => a.name.localeCompare(b.name)),
        input,
        30,
      ).map(({ id, name, url, active }) => ({ id, name, url, active })),
    }),
  ],
  [
    'POST /elder_care/facilities/add_web_fav',
    'staff',
    (call: Call) => {
      call.world.webPages.add({ community_id: call.communityId, ...pageFields(call) });
      return ok;
    },
  ],
  [
    'POST /elder_care/facilities/update_web_fav',
    'staff',
    (call: Call) => {
      // The page is looked up before its fields are checked, so an unknown id is answered with not
      // found even if the address is wrong too.
      Object.assign(call.world.webPages.get(call.input.web_fav_id) ?? notFound(), pageFields(call));
      return ok;
    },
  ],
  [
    'DELETE /elder_care/facilities/delete_web_fav',
    'staff',
    ({ world, input }: Call) => {
      world.webPages.remove(input.web_fav_id ?? '');
      return ok;
    },
  ],
];
