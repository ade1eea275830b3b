import type { Id } from './common';

export type favChannel = {
  id?: Id;
  channel_number: number;
  call_letters?: string;
  full_name?: string;
  images?: { width: number; url: string }[];
  /** A favourite of the community. */
  facility_fav?: boolean;
};

export type favApp = {
  id: Id;
  name: string;
  /** The one of type "icon" is drawn. */
  logos?: { type: string; url_v2: string }[];
  facility_fav?: boolean;
};

export type favDevice = { id: Id; device_name: string; brand?: string; ec_logo_v2_url?: string };

export type webFav = { id: Id; name: string; url: string; active?: boolean };
