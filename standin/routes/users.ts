import { isTrue, ok, refuse, type Call, type Route } from '../http/route';
import { channelsOf } from '../socket';
import { addressKey } from '../world/addresses';
import { removeLink } from '../world/chat';
import { accountFor, communitiesOf, fullName, linksOf } from '../world/people';
import { residentFor } from '../world/residents';

const MAX_PORTRAIT = 10_000_000;

const NUDGES = ['video_call', 'reminder', 'daily_checkin', 'user_feedback', 'stay_in_touch', 'its_been_a_while'];
const LINKED_NUDGES = NUDGES.slice(0, 3);

const details = ({ user }: Call) => ({
  id: user.id,
  name: fullName(user),
  first_name: user.first_name,
  last_name: user.last_name,
  email: user.email,
  mobile_number: user.mobile_number,
  receive_sms_missed_call: user.receive_sms_missed_call,
  receive_email_missed_call: user.receive_email_missed_call,
  launch_count: user.launch_count,
  profile_picture: { url: user.picture },
  ...Object.fromEntries(NUDGES.map((name) => [`${name}_nudge_available`, name in user.nudges])),
  ...Object.fromEntries(LINKED_NUDGES.map((name) => [`${name}_nudge_link_uuid`, user.nudges[name] ?? ''])),
});

const managedCommunities = ({ world, user }: Call) =>
  communitiesOf(world, user).map(({ community: { id, name, zone, time_zone, picture, settings }, role }) => ({
    facility: {
      id,
      name,
      zone,
      time_zone,
      profile_picture: { url: picture },
      care_setting_calendar: settings.care_setting_calendar === true,
    },
    roles: [role],
  }));

const linkedResidents = ({ world, user, communityId }: Call) => ({
  data: linksOf(world, user).flatMap((link) => {
    const resident = world.residents.get(link.resident_id);
    if (resident?.community_id !== communityId) return [];
    const { id, owner, admin, nick_name, relation_family, permissions } = link;
    return {
      uuid: id,
      owner,
      admin,
      nick_name,
      relation_family,
      ...permissions,
      resident: residentFor(world, resident, user),
    };
  }),
});

const updateDetails = ({ user, input }: Call) => {
  if (input.first_name !== undefined) user.first_name = input.first_name.trim();
  if (input.last_name !== undefined) user.last_name = input.last_name.trim();
  if (input.receive_sms_missed_call) user.receive_sms_missed_call = isTrue(input.receive_sms_missed_call);
  if (input.receive_email_missed_call) user.receive_email_missed_call = isTrue(input.receive_email_missed_call);
  return ok;
};

const updatePortrait = ({ user, files, service }: Call) => {
  const image = files.image ?? refuse(422, 'Please choose a photo.');
  if (image.data.length > MAX_PORTRAIT) return refuse(413, 'The photo is too large.');
  user.picture = service.media.keep(image);
  return ok;
};

const sendMobileCode = ({ world, user, service, input }: Call) => {
  const number = input.mobile_number ?? '';
  const holder = accountFor(world, number);
  if (holder && holder !== user) return refuse(422, { message: 'mobile_number_in_use' });
  service.codes.send(number);
  service.post({ to: number, subject: 'Verify your mobile number', text: `Your one-time code is ${service.code}.` });
  return ok;
};

const verifyMobile = ({ user, service, input }: Call) => {
  const { mobile_number = '', otp } = input;
  const problem = service.codes.check(mobile_number, otp, service.code);
  if (problem) return refuse(422, problem);
  user.mobile_number = addressKey(mobile_number);
  return ok;
};

const deleteUser = ({ world, user, service }: Call) => {
  service.push(
    user.id,
    'ACCOUNT_DELETE',
    { deleted: user.email, deleted_by: user.email },
    { title: 'VelmoraTV', body: 'Your account was deleted.' },
  );
  linksOf(world, user).forEach((link) => removeLink(world, link));
  world.memberships.where({ account_id: user.id }).forEach((one) => world.memberships.remove(one.id));
  world.accounts.remove(user.id);
  service.sessions.endAllOf(user.email);
  return ok;
};

export const userRoutes: Route[] = [
  ['GET /elder_care/users/details', 'user', details],
  ['GET /elder_care/users/managing_facilities/v2', 'user', managedCommunities],
  ['GET /elder_care/users/resident_relatives/v2', 'user', linkedResidents],
  [
    'GET /elder_care/socketio/channels/v3',
    'user',
    ({ service, user }: Call) => ({ channels: channelsOf(service, user) }),
  ],
  ['GET /clients/users/channel', 'user', ({ user }: Call) => ({ channel: user.id })],
  ['POST /users/update_details', 'user', updateDetails],
  ['POST /users/update_profile_photo', 'user', updatePortrait],
  ['POST /users/send_otp_for_mobile_verification', 'user', sendMobileCode],
  ['POST /users/verify_mobile_number_using_otp', 'user', verifyMobile],
  [
    'POST /users/remove_mobile_number',
    'user',
    ({ user }: Call) => {
      user.mobile_number = '';
      return ok;
    },
  ],
  [
    'POST /elder_care/users/update_details',
    'user',
    ({ user, input }: Call) => {
      if (isTrue(input.launch_count)) user.launch_count += 1;
      return ok;
    },
  ],
  ['POST /elder_care/users/profile_setup_completed', 'user', ok],
  ['POST /elder_care/users/remove_from_resident_recents', 'user', ok],
  ['DELETE /elder_care/users/delete_user', 'user', deleteUser],
  [
    'GET /elder_care/users/get_seen_app_features',
    'user',
    ({ user }: Call) => ({ app_features: user.seenFeatures.map((type) => ({ type })) }),
  ],
  [
    'POST /elder_care/users/update_seen_app_feature',
    'user',
    ({ user, input }: Call) => {
      if (input.feature_type && !user.seenFeatures.includes(input.feature_type))
        user.seenFeatures.push(input.feature_type);
      return ok;
    },
  ],
];
