import { apiRoutes } from '@/core/http/apiRoutes';
import type { CommaList, Id } from '@/core/records/common';
import type { favApp, favChannel, favDevice, webFav } from '@/core/records/favourites';

import { gated, get, here, inCommunity, post, remove } from './request';

const { favourite } = apiRoutes;

/** Whose favourites: exactly one of the three. */
export type FavouriteOwner = { facility_id?: Id; resident_id?: Id; room_id?: Id };
interface ChannelFavourites {
  Channel?: favChannel[];
  Channel_Not_Supported?: string[];
}
/** What one TV box offers. */
export interface switchFavs {
  Device?: favDevice[];
  App?: favApp[];
  Channel?: favChannel[];
  FacilityDoc?: { id: Id; name: string }[];
}
/** The tiles of a TV by section; "App", "Channel", "Device" and "WebPage" stand for all favourites of their kind. */
export interface favsOrder {
  order: { title: string; tiles: { id: string; image?: string; command?: string }[] }[];
}
/** Of the selected community, unless another is named. */
type WebPage = Pick<webFav, 'name' | 'url'> & { active: boolean; facility_id?: Id };

/** Favourite channels, apps and web pages of a community, an apartment or a resident. */
export const favouriteApi = {
  /** The ids are the owner's whole choice of that type. */
  updateFav: (fields: { fav_type: 'Channel' | 'App'; fav_ids: CommaList } & FavouriteOwner) =>
    post(favourite.save, fields, {
      sets: ['favorites', fields.fav_type, fields.facility_id, fields.resident_id, fields.room_id],
    }),
  listFavs: (owner: FavouriteOwner) => get<{ App?: favApp[]; ShowApp?: boolean }>(favourite.favs, owner),
  listResidentChannelFavs: (owner: { resident_id: Id }) => get<ChannelFavourites>(favourite.resident_favs, owner),
  listCommunityChannelFavs: (owner: { facility_id: Id }) => get<ChannelFavourites>(favourite.community_favs, owner),
  listRoomChannelFavs: (owner: { room_id: Id }) => get<ChannelFavourites>(favourite.room_favs, owner),
  listRokuChannels: (owner: FavouriteOwner) =>
    get<favApp[]>(favourite.roku_channels, owner, { list: true, needs: ['id'] }),
  listEligibleChannels: (query: { page: number; per_page: number; query?: string } & FavouriteOwner) =>
    get<{ Channel: favChannel[] }>(favourite.eligible_channels, query, { list: 'Channel' }),
  listSwitchFavs: (switch_id: Id, fav_type: 'All' | 'Device') =>
    get<switchFavs>(favourite.favs_per_switch, { switch_id, fav_type }),
  getFavsOrder: (query: { resident_id: Id; switch_id: Id }) => get<favsOrder>(favourite.get_favs_order_v3, query),
  getFavsCount: (query: { facility_id: Id }) => get<{ count: number }>(favourite.favs_count, query),

  getFavWebpages: (query: { sort_by: string; page: number; per_page: number; active?: boolean }) =>
    gated<{ web_favs: webFav[] }>('Communication', { empty: { web_favs: [] } }, () =>
      get(favourite.get_web_favs, inCommunity(query), { list: 'web_favs', needs: ['id'] }),
    ),
  addFavWebpage: (page: WebPage) => post<{ id?: Id }>(favourite.add_web_favs, here(page)),
  updateFavWebpage: (page: WebPage & { web_fav_id: Id }) =>
    post(favourite.update_web_favs, here(page), { sets: ['web page', page.web_fav_id] }),
  deleteFavWebpage: (web_fav_id: Id) => remove(favourite.delete_web_favs, { web_fav_id }),
};
