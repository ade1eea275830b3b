import { refusal } from '../http/codes';
import { ok, refuse, type Call, type Route } from '../http/route';
import { addAccount, addLink } from '../world/build';
import { iso, now } from '../world/clock';
import { accountFor } from '../world/people';
import type { Account } from '../world/records';

const sendCode = ({ service }: Call, to: string, extra = '') => {
  service.codes.send(to);
  service.post({ to, subject: 'Your VelmoraTV code', text: `Your one-time code is ${service.code}.${extra}` });
  return ok;
};

const signIn = ({ service, token }: Call, account: Account) => {
  // That accepts an invitation.
  account.confirmed_at ??= iso(now());
  service.sessions.bind(token, account.email);
  return ok;
};

const signInByCode = (call: Call) => {
  const { type, value = '', otp = '' } = call.input;
  const to = type === 'link' ? call.service.links.get(otp) : value;
  const account = accountFor(call.world, to ?? '');
  if (type === 'link') {
    call.service.links.delete(otp);
    return account ? signIn(call, account) : refusal('link_expired');
  }
  if (!account) return refusal('user_not_found');
  return call.service.codes.check(value, otp, call.service.code) ?? signIn(call, account);
};

const signInByPassword = (call: Call) => {
  const account = accountFor(call.world, call.input['user[email]'] ?? '');
  return account && account.password === call.input['user[password]']
    ? signIn(call, account)
    : refusal('invalid_password');
};

const sendSignInLink = (call: Call) => {
  const account =
    accountFor(call.world, call.input.email ?? '') ?? refuse(404, 'There is no account with this email address.');
  const secret = `${account.id}-${Math.random().toString(36).slice(2)}${Date.now().toString(36)}`;
  call.service.links.set(secret, account.email);
  return sendCode(call, account.email, ` Or open ${call.service.url}/auth/authenticate?token=${secret}`);
};

const signUp = ({ json, world, service }: Call) => {
  const { user } = json as { user: { email: string; name: string; password: string; mobile_number?: string } };
  if (accountFor(world, user.email))
    return refuse(422, { message: 'There is already an account with this email address. Please sign in.' });
  addAccount(world, user.name, user.email, {
    password: user.password,
    mobile_number: user.mobile_number ?? '',
    picture: '',
    launch_count: 0,
    confirmed_at: null,
  });
  service.post({
    to: user.email,
    subject: 'Please confirm your email address',
    text: `Open ${service.url}/auth/verify-email to finish your account.`,
  });
  return ok;
};

const createAndLink = (call: Call) => {
  const { email = '', connect_code = '' } = call.input;
  const resident = call.world.residents.find({ connect_code: connect_code.trim().toUpperCase() });
  if (!resident) return refuse(422, refusal('invalid_connect_code'));
  const account = accountFor(call.world, email) ?? addAccount(call.world, '', email, { launch_count: 0 });
  if (!call.world.links.find({ account_id: account.id, resident_id: resident.id }))
    addLink(call.world, account, resident);
  sendCode(call, email);
  return { message: 'link_created' };
};

export const signInRoutes: Route[] = [
  ['POST /clients/register', 'anyone', ({ service }: Call) => ({ access_token: service.sessions.register() })],
  [
    'POST /users/send_otp_to_signin',
    'anyone',
    (call: Call) =>
      accountFor(call.world, call.input.value ?? '')
        ? sendCode(call, call.input.value ?? '')
        : refuse(404, refusal('user_not_found')),
  ],
  ['POST /clients/signin_using_otp', 'client', signInByCode],
  ['POST /clients/signin/v2', 'client', signInByPassword],
  ['POST /clients/users/send_signin_link_otp', 'anyone', sendSignInLink],
  [
    'POST /clients/signout',
    'client',
    ({ service, token }: Call) => {
      service.sessions.end(token);
      return ok;
    },
  ],
  ['POST /clients/device_token', 'client', ok],
  ['POST /elder_care/clients/fcm/register', 'client', ok],
  ['POST /users/create', 'anyone', signUp],
  ['POST /users/create_and_link_relative', 'anyone', createAndLink],
  [
    'POST /users/password',
    'anyone',
    ({ service, input }: Call) => {
      const email = input['user[email]'] ?? '';
      service.post({
        to: email,
        subject: 'Choose a new password',
        text: `Open ${service.url}/reset_password to choose a new password.`,
      });
      return ok;
    },
  ],
  [
    'GET /ec/user/invite_resend',
    'anyone',
    ({ service, world, input }: Call) => {
      const account = accountFor(world, input.email ?? '');
      if (!account) return { status: 'There is no invitation for this email address.' };
      service.post({
        to: account.email,
        subject: 'Your invitation to VelmoraTV',
        text: `Open ${service.url}/ to accept it.`,
      });
      return { status: 'ok' };
    },
  ],
];
