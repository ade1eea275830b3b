import { useState } from 'react';

import type { ManagingFacility } from '@/core/api/clientApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerOnce } from '@/core/http/useAnswer';
import { type Id, sameId } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';
import type { controlCenter } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';

import type { ShareClient } from './shareClient';

const nothing = { ok: true as const, data: undefined };

/** An answer holds only for whom it was asked about: one that comes late belongs to nobody. */
function useAbout<Data>(id: Id | undefined, ask: (id: Id) => Promise<ServerResponse<Data>>) {
  const answer = useAnswerOnce(async () => {
    if (id === undefined) return nothing;
    const given = await ask(id);
    return given.ok ? { ...given, data: { id, found: given.data } } : given;
  }, id);
  const data = sameId(answer.data?.id, id) ? answer.data?.found : undefined;
  return { load: { ...answer, loading: !data && !answer.failed }, data };
}

interface Link {
  chatRoomId: Id;
  boxes: readonly controlCenter[];
}

/**
 * Who gets what is shared: the community, the resident, and the way to them. `onTv`: it starts on the TV, which not everybody
 * may control.
 */
export function useRecipient(client: ShareClient, role: UserRole | undefined, onTv: boolean) {
  const communities = useAnswerOnce(() => client.getFacilities());
  const [communityId, selectCommunity] = useState<Id>();
  const [residentId, selectResident] = useState<Id>();

  const managed: readonly ManagingFacility[] = communities.data ?? [];
  const community = managed.find(({ facility }) => sameId(facility.id, communityId)) ?? managed[0];
  const listed = useAbout(community?.facility.id, (id) => client.getResidents(id, community?.roles[0] ?? role));
  const residents: readonly Resident[] = (listed.data ?? []).filter((one) => !onTv || one.control_tv !== false);
  const resident = residents.find(({ id }) => sameId(id, residentId)) ?? residents[0];

  const link = useAbout<Link>(resident?.id, async (id) => {
    const [room, boxes] = await Promise.all([
      client.getChatRoom(community!.facility.id, id),
      client.getRoomSwitches(id),
    ]);
    if (!room.ok) return room;
    if (!boxes.ok) return boxes;
    return { ok: true, data: { chatRoomId: room.data.id ?? '', boxes: boxes.data.switches ?? [] } };
  });
  return {
    communities: managed.map(({ facility }) => facility),
    community: community?.facility,
    selectCommunity,
    residents,
    resident,
    selectResident,
    /** What stands in the way of a recipient. */
    load: communities.data ? listed.load : communities,
    link: link.data,
    linkLoad: link.load,
  };
}
