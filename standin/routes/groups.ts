import { isTrue, listOf, notFound, ok, refuse, type Call, type Route } from '../http/route';
import type { Group } from '../world/careRecords';
import { chatRoomInfo, contactIdOf, countersOf, groupRoom } from '../world/chat';
import { staffRole } from '../world/people';
import { residentFor } from '../world/residents';

const groupOf = ({ world, input }: Call, id = input.group_id): Group => world.groups.get(id) ?? notFound();

export const groupFor = ({ members, picture, ...group }: Group) => ({
  ...group,
  profile_picture: { url: picture },
  total_members: members.length,
});

const fill = ({ world, input, files, service }: Call, group: Group) => {
  const name = input.name?.trim();
  if (!name) return refuse(422, 'Please enter a name.');
  const others = world.groups.where({ community_id: group.community_id }).filter(({ id }) => id !== group.id);
  if (others.some((other) => other.name === name)) return refuse(422, 'Group Name already exist for this Community');
  Object.assign(group, {
    name,
    description: input.description ?? '',
    chat: isTrue(input.chat),
    add_new_resident: isTrue(input.add_new_resident),
  });
  if (input.resident_ids !== undefined)
    group.members = listOf(input.resident_ids).filter((id) => world.residents.get(id));
  if (files.profile_picture) group.picture = service.media.keep(files.profile_picture);
  return ok;
};

const create = (call: Call) => {
  const { world, communityId, input } = call;
  const blank = {
    community_id: communityId,
    name: '',
    description: '',
    chat: false,
    add_new_resident: false,
    picture: '',
    members: [],
  };
  const group = world.groups.add({ ...blank, care_setting: isTrue(input.care_setting) });
  try {
    return fill(call, group);
  } catch (refusal) {
    world.groups.remove(group.id);
    throw refusal;
  }
};

const withoutCareSetting = ({ world, communityId }: Call) => {
  const settled = new Set(
    world.groups.where({ community_id: communityId, care_setting: true }).flatMap((group) => group.members),
  );
  return world.residents.where({ community_id: communityId }).filter((resident) => !settled.has(resident.id));
};

export const groupRoutes: Route[] = [
  [
    'GET /elder_care/groups/all',
    'staff',
    ({ world, communityId, input }: Call) => ({
      groups: world.groups
        .where({ community_id: communityId })
        .filter((group) => input.care_setting === undefined || group.care_setting === isTrue(input.care_setting))
        .map(groupFor),
    }),
  ],
  ['POST /elder_care/groups/add', 'staff', create],
  ['PUT /elder_care/groups/update', 'staff', (call: Call) => fill(call, groupOf(call))],
  [
    'DELETE /elder_care/groups/remove',
    'staff',
    (call: Call) => {
      const { id, community_id } = groupOf(call, call.input.id);
      if (!staffRole(call.world, call.user, community_id)) notFound();
      call.world.groups.remove(id);
      return ok;
    },
  ],
  [
    'GET /elder_care/groups/get_members_details',
    'staff',
    ({ world, user, input }: Call) => ({
      residents: [...new Set(listOf(input.group_id).flatMap((id) => world.groups.get(id)?.members ?? []))]
        .flatMap((id) => world.residents.get(id) ?? [])
        .map((resident) => residentFor(world, resident, user)),
    }),
  ],
  [
    'POST /elder_care/groups/add_members',
    'staff',
    (call: Call) => {
      const group = groupOf(call);
      group.members = [...new Set([...group.members, ...listOf(call.input.resident_ids)])];
      return ok;
    },
  ],
  [
    'POST /elder_care/groups/remove_member',
    'staff',
    (call: Call) => {
      const group = groupOf(call);
      const leaving = listOf(call.input.resident_id);
      group.members = group.members.filter((id) => !leaving.includes(id));
      return ok;
    },
  ],
  [
    'POST /elder_care/groups/remove_all_members',
    'staff',
    (call: Call) => {
      groupOf(call).members = [];
      return ok;
    },
  ],
  [
    'GET /elder_care/facilities/check_all_residents_in_care_setting',
    'staff',
    (call: Call) => {
      const count = withoutCareSetting(call).length;
      return { result: count === 0, residents_without_care_setting: count };
    },
  ],
  [
    'GET /elder_care/chat/get_group_chat_room',
    'user',
    (call: Call) => {
      const { world, user } = call;
      const group = groupOf(call);
      return chatRoomInfo(world, groupRoom(world, group), contactIdOf(world, user, group.community_id));
    },
  ],
  [
    'GET /elder_care/chat/get_group_chat_rooms',
    'staff',
    ({ world, user, communityId, input }: Call) => {
      const reader = contactIdOf(world, user, communityId);
      return Object.fromEntries(
        listOf(input.group_ids).flatMap((id) => {
          const group = world.groups.get(id);
          if (!group) return [];
          const room = groupRoom(world, group);
          return [
            [
              id,
              {
                id: room.id,
                ...countersOf(world, room, reader),
                ...(isTrue(input.contacts) && chatRoomInfo(world, room, reader)),
              },
            ],
          ];
        }),
      );
    },
  ],
];
