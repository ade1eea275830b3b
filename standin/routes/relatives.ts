import { forSettings, isTrue, listOf, notFound, ok, page, refuse, type Call, type Route } from '../http/route';
import { addAccount, addLink } from '../world/build';
import { removeLink, residentContactId } from '../world/chat';
import { seconds } from '../world/clock';
import { accountFor, fullName, isAllowedFor, linksOf, linkTo } from '../world/people';
import type { Link } from '../world/records';
import { residentFor } from '../world/residents';

const titles: Record<string, [title: string, subTitle: string]> = {
  allow_video_call: ['Video calls', 'Can make video calls to the TV.'],
  allow_auto_connect: ['AutoConnect', 'Calls can connect without being answered.'],
  control_tv: ['Vantix', 'Can see and control the TV.'],
  drop_in: ['Drop In', 'Can look in through the TV camera.'],
  manage_favs: ['Favorites', 'Can choose the favorites on the TV.'],
  set_reminders: ['Reminders', 'Can set reminders that appear on the TV.'],
  daily_checkin: ['Daily Check-In', 'Is told when a Daily Check-In is answered or missed.'],
  family_invites: ['Invitations', 'Can invite family and friends.'],
};

const relativeOf = ({ world, user }: Call, link: Link) => {
  const account = world.accounts.get(link.account_id);
  return {
    uuid: link.id,
    admin: link.admin,
    owner: link.owner,
    relation_family: link.relation_family,
    nick_name: link.nick_name,
    last_online: link.last_online,
    invited_by_current_user: link.invited_by === user.id,
    invited_by_name: world.accounts.get(link.invited_by) ? fullName(world.accounts.get(link.invited_by)!) : '',
    invited_by_type: link.invited_by && linksOf(world, user).length > 0 ? 'Family' : 'Facility',
    ...link.permissions,
    user: account && {
      id: account.id,
      name: fullName(account),
      first_name: account.first_name,
      last_name: account.last_name,
      email: account.email,
      mobile_number: account.mobile_number,
      profile_picture: { url: account.picture },
      confirmed_at: account.confirmed_at,
    },
  };
};

/** Staff, and those who administer the resident's contacts. */
const managesContacts = ({ world, user }: Call, residentId: string) =>
  isAllowedFor(world, user, residentId, ({ admin, owner }) => admin || owner);

/** One's `own` link is there to read and to leave; all else is for who manages the contacts. */
const managedLink = (call: Call, uuid: string | undefined, forOwn = false): Link => {
  const link = call.world.links.get(uuid) ?? notFound();
  return managesContacts(call, link.resident_id) || (forOwn && link.account_id === call.user.id)
    ? link
    : refuse(403, 'Only a contact admin can do this.');
};

const besidesOwner = (link: Link): Link =>
  link.owner ? refuse(403, 'This can’t be done with the primary administrator.') : link;

const ownLink = ({ world, user, input }: Call): Link =>
  linksOf(world, user).find((link) => link.id === input.uuid || link.resident_id === input.resident_id) ?? notFound();

/** A contact admin lacks no right. */
const EVERY_RIGHT = Object.fromEntries(Object.keys(titles).map((name) => [name, true]));

const invite = (call: Call) => {
  const { world, user, service, input } = call;
  const { email = '', resident_id } = input;
  const resident = world.residents.get(resident_id) ?? notFound();
  const manages = managesContacts(call, resident.id);
  const admin = isTrue(input.admin);
  const own = linkTo(world, user, resident.id)?.permissions;
  if (!manages && (admin || !own?.family_invites)) return refuse(403, 'Only a contact admin can do this.');
  if (!/^\S+@\S+\.\S+$/.test(email)) return refuse(422, 'Please enter an email address.');
  const account = accountFor(world, email) ?? addAccount(world, '', email, { launch_count: 0, confirmed_at: null });
  const known = world.links.find({ account_id: account.id, resident_id: resident.id });
  // Nobody gives a right that they lack.
  const permissions = admin ? EVERY_RIGHT : manages ? {} : own;
  if (!known) addLink(world, account, resident, { admin, invited_by: user.id, permissions });
  service.post({
    to: email,
    subject: `${fullName(user)} invites you to stay in touch with ${resident.name}`,
    text: `Open ${service.url}/ and sign in with this address.`,
  });
  return {
    message: known
      ? `${email} was already invited. We sent the invitation again.`
      : `We sent an invitation to ${email}.`,
  };
};

const endLink = ({ world, service, user }: Call, link: Link) => {
  besidesOwner(link);
  const resident_name = world.residents.get(link.resident_id)?.name ?? '';
  const deleted = world.accounts.get(link.account_id)?.email ?? '';
  service.push(
    link.account_id,
    'RESIDENT_RELATIVE_DELETE',
    { deleted, deleted_by: user.email, resident_name },
    {
      title: 'VelmoraTV',
      body: `You are no longer connected to ${resident_name}.`,
    },
  );
  removeLink(world, link);
  return ok;
};

/** Who invited somebody may take that back until they have accepted. */
const removeInvite = (call: Call) => {
  const { world, user, input } = call;
  const link = world.links.get(input.uuid);
  const own = link?.invited_by === user.id && !world.accounts.get(link.account_id)?.confirmed_at;
  return endLink(call, own ? link : managedLink(call, input.uuid, true));
};

const allRelatives = (call: Call) => ({
  data: page(call.world.residents.where({ community_id: call.communityId }), call.input, 30).map((resident) => ({
    resident: residentFor(call.world, resident, call.user),
    relatives: call.world.links.where({ resident_id: resident.id }).map((link) => relativeOf(call, link)),
  })),
});

export const relativeRoutes: Route[] = [
  [
    'GET /elder_care/residents/get_relatives',
    'user',
    (call: Call) => ({
      relatives: call.world.links.where({ resident_id: call.input.resident_id }).map((link) => relativeOf(call, link)),
    }),
  ],
  ['GET /elder_care/residents/all/get_relatives', forSettings, allRelatives],
  ['POST /elder_care/residents/add_relative', 'user', invite],
  [
    'DELETE /elder_care/residents/remove_relative',
    'user',
    (call: Call) => endLink(call, managedLink(call, call.input.uuid, true)),
  ],
  ['POST /elder_care/residents/relatives/remove_invite', 'user', removeInvite],
  ['GET /elder_care/relatives/permanent_delete_at', 'user', () => ({ timestamp: seconds() + 30 * 86400 })],
  [
    'GET /elder_care/residents/relatives/get_permissions',
    'user',
    (call: Call) => {
      const { permissions } = managedLink(call, call.input.uuid, true);
      return Object.entries(titles).map(([key, [title, sub_title]]) => ({
        key,
        title,
        sub_title,
        value: permissions[key] ?? false,
      }));
    },
  ],
  [
    'POST /elder_care/residents/relatives/update_permissions',
    'user',
    (call: Call) => {
      const name = call.input.name ?? '';
      if (!Object.hasOwn(titles, name)) return refuse(422, 'There is no such permission.');
      for (const uuid of listOf(call.input.uuid)) managedLink(call, uuid).permissions[name] = isTrue(call.input.value);
      return ok;
    },
  ],
  [
    'POST /elder_care/residents/relatives/update_admin',
    'user',
    (call: Call) => {
      const link = besidesOwner(managedLink(call, call.input.uuid));
      link.admin = isTrue(call.input.admin);
      if (link.admin) Object.assign(link.permissions, EVERY_RIGHT);
      return ok;
    },
  ],
  [
    'POST /elder_care/residents/relatives/update_nick_name',
    'user',
    (call: Call) => {
      ownLink(call).nick_name = (call.input.nick_name ?? '').trim();
      return ok;
    },
  ],
  [
    'POST /elder_care/residents/relatives/update_relation_family',
    'user',
    (call: Call) => {
      ownLink(call).relation_family = call.input.relation_family ?? '';
      return ok;
    },
  ],
  ['GET /elder_care/residents/relatives/nudges', 'user', (call: Call) => ownLink(call).nudges],
  [
    'POST /elder_care/users/update_nudge_modal_status',
    'user',
    (call: Call) => {
      const { user, input, world } = call;
      delete user.nudges[(input.modal ?? '').replace(/_nudge$/, '')];
      for (const link of linksOf(world, user)) {
        if (!input.resident_id || link.resident_id === input.resident_id)
          link.nudges = link.nudges.filter((name) => name !== input.modal);
      }
      return ok;
    },
  ],
  [
    'GET /elder_care/residents/is_primary_admin_for_resident_daily_checkin',
    'user',
    ({ world, input }: Call) => ({
      is_primary_admin: world.links.get(input.uuid)?.owner ?? false,
    }),
  ],
  [
    'GET /elder_care/residents/is_primary_admin_for_daily_checkin',
    'user',
    ({ world, user }: Call) => ({
      is_primary_admin: linksOf(world, user).some((link) => link.owner && link.permissions.daily_checkin),
    }),
  ],
  // The app asks for "the relative's contact" and means the resident, as this relative's chat knows them.
  [
    'GET /elder_care/users/resident_relative/chat_contact',
    'user',
    ({ input }: Call) => ({ id: residentContactId(input.resident_id ?? '') }),
  ],
  [
    'GET /elder_care/chat/resident_chat_profile',
    'user',
    ({ input }: Call) => ({ id: residentContactId(input.resident_id ?? '') }),
  ],
];
