import { sameId } from '@/core/records/common';
import { getState } from '@/core/store/access';

/** The selected community; the user's first one while none is selected. */
function currentCommunity() {
  const { selectedCommunityId, profile } = getState().user;
  const communities = profile?.facilities ?? [];
  return selectedCommunityId ? communities.find(({ id }) => sameId(id, selectedCommunityId)) : communities[0];
}

const tried = new Map<string, boolean>();

/** Phones with old lists of zones lack some: dates in them couldn't be computed at all. */
function isKnown(zone: string) {
  if (!tried.has(zone)) {
    try {
      new Intl.DateTimeFormat(undefined, { timeZone: zone });
      tried.set(zone, true);
    } catch {
      tried.set(zone, false);
    }
  }
  return tried.get(zone);
}

/** `tz` labels a time, `tzone` computes with it; without one, this phone's own zone has to do. */
export function getZone() {
  const { zone, time_zone } = currentCommunity() ?? {};
  return { tz: zone, tzone: time_zone && isKnown(time_zone) ? time_zone : undefined };
}

export const getTimeZoneFromCommunity = () => getZone().tz;

/** Puts the community's "(EST)" in place of the first "TZ" of a format, quoted as the format's library wants it. */
export function withZoneLabel(format: string, quote: (label: string) => string) {
  const { tz } = getZone();
  return format.replace('TZ', () => (tz ? quote(`(${tz})`) : ''));
}
