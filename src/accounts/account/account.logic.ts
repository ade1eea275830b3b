import type { profile } from '@/core/records/user';

export interface AccountForm {
  firstName: string;
  lastName: string;
  mobileNumber: string;
  preferred_resolution: string;
  preferred_framerate: number;
}

/** As the server names them. */
export const namesIn = ({ firstName, lastName }: AccountForm) => ({ first_name: firstName, last_name: lastName });

const choices = <Value extends string | number>(values: readonly Value[]) =>
  values.map((id) => ({ id, name: String(id) }));

export const resolutions = choices(['1920x1080', '1280x720', '640x480', '352x288']);
export const frameRates = choices([30, 15, 7, 1]);

export const didFormChange = (before: AccountForm, now: AccountForm) =>
  (Object.keys(before) as (keyof AccountForm)[]).some((field) => before[field] !== now[field]);

/** A picture of this phone that was just saved counts before the server's. */
export const getUserPicSource = (picture: profile['profile_picture']) => picture?.uri || picture?.url || undefined;
