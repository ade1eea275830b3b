import { sameId } from '@/core/records/common';
import { getState } from '@/core/store/access';

/** The selected community; the user's first one while none is selected. */
function currentCommunity() {
  const { selectedCommunityId, profile } = getState().user;
  const communities = profile?.facilities ?? [];
  return selectedCommunityId ? communities.find(({ id }) => sameId(id, selectedCommunityId)) : communities[0];
}

/** `tz` labels a time, `tzone` computes with it. */
export function getZone() {
  const community = currentCommunity();
  return { tz: community?.zone, tzone: community?.time_zone };
}

export const getTimeZoneFromCommunity = () => getZone().tz;

/** Puts the community's "(EST)" in place of the first "TZ" of a format, quoted as the format's library wants it. */
export function withZoneLabel(format: string, quote: (label: string) => string) {
  const { tz } = getZone();
  return format.replace('TZ', () => (tz ? quote(`(${tz})`) : ''));
}
