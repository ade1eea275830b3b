import type { Service } from './service';
import type { Link, Resident } from './world/records';

// A community's staff share one channel. Relatives never join it: each has a channel of their own, so
// that they hear of their residents only.
export const staffChannel = (communityId: string) => `facility_${communityId}`;
export const userChannel = (accountId: string) => `user_${accountId}`;
export const familyChannel = (communityId: string, accountId: string) => `family_${communityId}_${accountId}`;

const relativesOf = (service: Service, residentIds: string[]): Link[] =>
  service.world.links.all().filter((link) => residentIds.includes(link.resident_id));

const channelsAround = (service: Service, communityId: string, residents: Resident[]) => [
  staffChannel(communityId),
  ...new Set(
    relativesOf(
      service,
      residents.map((one) => one.id),
    ).map((link) => userChannel(link.account_id)),
  ),
];

/** Tells the community's staff, and the relatives of all the residents concerned, once. */
export const tellAboutResidents = (
  service: Service,
  communityId: string,
  residents: Resident[],
  type: string,
  payload: Record<string, unknown>,
) => service.send(channelsAround(service, communityId, residents), type, { facility_id: communityId, ...payload });

/** Tells the community's staff and the relatives of a resident. */
export const tellAboutResident = (
  service: Service,
  residentId: string,
  type: string,
  payload: Record<string, unknown> = {},
) => {
  const resident = service.world.residents.get(residentId);
  if (resident)
    tellAboutResidents(service, resident.community_id, [resident], type, { resident_id: residentId, ...payload });
};

/** Tells the community's staff and the relatives of those who live with the TV box. */
export const tellAboutBox = (service: Service, boxId: string, type: string, payload: Record<string, unknown> = {}) => {
  const box = service.world.boxes.get(boxId);
  if (!box) return;
  const residents = box.room_id ? service.world.residents.where({ room_id: box.room_id }) : [];
  service.send(channelsAround(service, box.community_id, residents), type, {
    facility_id: box.community_id,
    switch_id: boxId,
    ...(residents[0] ? { resident_id: residents[0].id } : {}),
    ...payload,
  });
};
