import { forSettings, notFound, ok, refuse, type Call, type Route } from '../http/route';
import { addAccount } from '../world/build';
import { residentContactId } from '../world/chat';
import { accountFor, fullName, staffRole } from '../world/people';
import type { Message } from '../world/records';

const LEVELS = { manager: 'admin', staff: 'staff' } as const;

const accounts = ({ world, communityId }: Call) => ({
  admins: world.memberships.where({ community_id: communityId }).flatMap(({ account_id, role }) => {
    const account = world.accounts.get(account_id);
    if (!account) return [];
    const { first_name, last_name, email, picture, confirmed_at } = account;
    return [
      {
        access_levels: [role === 'staff' ? 'staff' : 'manager'],
        has_signed_up: confirmed_at !== null,
        user_detail: {
          id: account_id,
          name: fullName(account),
          first_name,
          last_name,
          email,
          profile_picture: { url: picture },
          confirmed_at,
        },
      },
    ];
  }),
});

/** Only administrators make administrators, or unmake them. */
const adminsOnly = ({ world, user, communityId }: Call) => {
  if (staffRole(world, user, communityId) === 'staff') refuse(403, 'Your role does not allow this.');
};

const invite = (call: Call) => {
  const { world, service, communityId, input } = call;
  const { email = '', access_levels } = input;
  const role = LEVELS[access_levels as keyof typeof LEVELS];
  if (!/^\S+@\S+\.\S+$/.test(email) || !role) return refuse(422, 'Please enter an email address.');
  const account = accountFor(world, email) ?? addAccount(world, '', email, { confirmed_at: null });
  const member = world.memberships.find({ account_id: account.id, community_id: communityId });
  if (role === 'admin' || (member && member.role !== 'staff')) adminsOnly(call);
  if (member && member.role !== role) {
    member.role = role;
    return { message: `The access level of ${email} was changed.` };
  }
  if (!member) world.memberships.add({ account_id: account.id, community_id: communityId, role });
  service.post({
    to: email,
    subject: `Your invitation to ${world.communities.get(communityId)?.name}`,
    text: `Open ${service.url}/ and sign in with this address.`,
  });
  return {
    message: member
      ? `${email} was already invited. We sent the invitation again.`
      : `We sent an invitation to ${email}.`,
  };
};

const remove = (call: Call) => {
  const { world, user, communityId, input } = call;
  const account = accountFor(world, input.email ?? '') ?? notFound();
  if (account === user) return refuse(422, 'You can’t remove yourself. Please ask another administrator.');
  const member = world.memberships.find({ account_id: account.id, community_id: communityId }) ?? notFound();
  if (member.role !== 'staff') adminsOnly(call);
  world.memberships.remove(member.id);
  return ok;
};

/** How each resident's last call went, whoever it was with. */
const callStats = ({ world, communityId }: Call) => {
  const lastOf = new Map<string, Message>();
  for (const call of world.messages.where({ message_type: 'video_call' })) {
    for (const member of world.chatRooms.get(call.chat_room_id)?.members ?? []) lastOf.set(member, call);
  }
  return world.residents.where({ community_id: communityId }).map(({ id }) => {
    const last = lastOf.get(residentContactId(id));
    return {
      chat_contact_id: id,
      video_call_status: last?.video_call_status ?? '',
      start_time: last?.started_at ?? 0,
      end_time: last?.ended_at ?? 0,
    };
  });
};

export const staffAccountRoutes: Route[] = [
  ['GET /elder_care/facilities/get_admins', 'staff', accounts],
  ['POST /elder_care/facilities/add_admin', forSettings, invite],
  ['POST /elder_care/facilities/remove_admin', forSettings, remove],
  [
    'GET /elder_care/facilities/account_counts',
    forSettings,
    (call: Call) => {
      const levels = accounts(call).admins.map((account) => account.access_levels[0]);
      const residents = call.world.residents.where({ community_id: call.communityId }).map((resident) => resident.id);
      return {
        manager: levels.filter((level) => level === 'manager').length,
        staff: levels.filter((level) => level === 'staff').length,
        relatives: new Set(
          call.world.links
            .all()
            .filter((link) => residents.includes(link.resident_id))
            .map((link) => link.account_id),
        ).size,
      };
    },
  ],
  ['GET /elder_care/facilities/get_resident_call_connection_stats/v2', 'staff', callStats],
];
