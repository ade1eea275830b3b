import { runtime } from '@/core/config/runtime';
import { apiRoutes } from '@/core/http/apiRoutes';
import type { ServerResponse } from '@/core/http/serverResponse';
import { getClientType } from '@/core/http/userAgent';
import { log } from '@/core/logging/log';
import { sentIn } from '@/core/records/leaveOut';
import type { ResidentRelation } from '@/core/records/residents';
import type { UserCommunity, UserRole } from '@/core/records/user';
import type { SocketChannel } from '@/core/store/socket';

import { get, post, postJson } from './request';

const { client, featureSeen, feedback, switchInstall, activityFeed } = apiRoutes;

interface SignInAnswer {
  success: boolean;
  /** The reason of a refusal, as a code of the error texts. */
  message?: string;
  total_attempts?: number;
  current_attempts?: number;
}
export type AddressKind = 'email' | 'mobile_number';
interface SignUpFields {
  email: string;
  username: string;
  name: string;
  password: string;
  password_confirmation: string;
  mobile_number: string;
}
export interface ManagingFacility {
  facility: Omit<UserCommunity, 'roles'>;
  roles: UserRole[];
}
interface InstallationDetails {
  step: string;
  installation_type: 'professional' | 'self';
}

/** The phone as a client of the service, and the account of its user. */
export const clientApi = {
  register(device_id: string) {
    log.debug('DeviceID:', device_id);
    const fields = { device_id, client_type: getClientType(), version: `v${runtime.version}` };
    return post<{ access_token?: string }>(client.register, fields, { ofPhone: true });
  },
  clientSignIn: ({ email, password, access_token }: { email: string; password: string; access_token: string }) =>
    post<SignInAnswer>(
      client.client_sign_in,
      { 'user[email]': email, 'user[password]': password },
      { token: access_token },
    ),
  clientSignInUsingOtp: ({
    access_token,
    ...fields
  }: {
    type: AddressKind | 'link';
    value: string;
    otp: string;
    access_token: string;
  }) => post<SignInAnswer>(client.clients_signin_using_otp, fields, { token: access_token }),
  clientToken: ({ device_token, access_token }: { device_token: string; access_token: string }) =>
    post(client.device_token, { device_token }, { token: access_token }),
  /** E-mails a link along with the code. The servers offer it; the app signs in with `sendOtpSignIn`. */
  signInOtp: (email: string) => post(client.sign_in_otp, { email }),
  sendOtpSignIn: (fields: { type: AddressKind; value: string; create_account?: boolean }) =>
    post(client.send_otp_to_signin, fields),
  sendOtpMobileVerification: (mobile_number: string) =>
    post(client.send_otp_for_mobile_verification, { mobile_number }),
  verifyMobileNumber: (fields: { mobile_number: string; otp: string }) =>
    post(client.verify_mobile_number_using_otp, fields),
  signUp: (user: SignUpFields) => postJson(`${client.create}?eldercare_user=true&attach_switch=false`, { user }),
  forgotPassword: ({ email, source }: { email: string; source: string }) =>
    post(client.forgot_password, { 'user[email]': email, source }),
  resendConfirmation: ({ email }: { email: string }) => get<{ status: string }>(client.resend_confirmation, { email }),
  signOut: () => post(client.client_sign_out),

  async managingFacilitiesV2(token?: string): Promise<ServerResponse<ManagingFacility[]>> {
    const route = client.managing_facilities_v2;
    const answer = await get<ManagingFacility[]>(route, {}, { token, list: true, needs: ['facility.id'] });
    // Who has no community is signed out: only an empty list says so.
    const saysNothing = answer.ok && !answer.data.length && sentIn(answer.data) > 0;
    return saysNothing ? { ok: false, reason: 'unreadable', data: {} } : answer;
  },
  async getResidents(facility_id: string, token?: string) {
    const answer = await get<{ data: ResidentRelation[] }>(client.residents, { facility_id }, { token, list: 'data' });
    // A link can outlive its resident.
    if (answer.ok) answer.data.data = answer.data.data.filter(({ resident }) => resident?.id);
    return answer;
  },
  getChannels: () => get<{ channels: SocketChannel[] }>(client.channels, {}, { list: 'channels', needs: ['channel'] }),
  getChannel: () => get<{ channel: string }>(client.client_channel),

  profileSetupComplete: () => post(client.profile_setup, undefined, { sets: ['profile'], alone: true }),
  updateLaunchCount: (fields: { launch_count: true }) => post(client.update_launch_count, fields),
  createAndLinkRelative: (fields: { email: string; connect_code: string }) =>
    post<{ message?: string }>(client.create_and_link_relative, fields),
  removeFromResidentRecents: (ids: string[]) =>
    post(
      client.remove_from_resident_recents,
      { facility_ids: ids.join(',') },
      { removes: ['recents', ...ids], alone: true },
    ),
  seenFeature: () =>
    get<{ app_features: { type: string }[] }>(featureSeen.seen_app, {}, { list: 'app_features', needs: ['type'] }),
  updateSeenFeature: ({ featureType, version }: { featureType: string; version: string }) =>
    post(
      featureSeen.update_seen_app,
      { feature_type: featureType, version },
      { sets: ['seen', featureType], alone: true },
    ),

  submitFeedback: (answer: {
    residentId: string;
    featureName: string;
    reasons: string;
    comments: string;
    rating: number;
  }) =>
    post(feedback.feedback, {
      resident_id: answer.residentId,
      feature_name: answer.featureName,
      reasons: answer.reasons,
      comment: answer.comments,
      rating: answer.rating,
    }),
  submitFeedbackWithoutRating: (fields: {
    resident_id?: string;
    feature_name: string;
    reasons: string | readonly string[];
    comment: string;
  }) => post(feedback.feedback_without_rating, fields),
  dailyCheckInFeedback: ({
    residentId,
    reasons,
    comments,
  }: {
    residentId: string;
    reasons: string[];
    comments: string;
  }) => post(feedback.dailyCheckInFeedback, { resident_id: residentId, reasons: reasons.join(','), comment: comments }),
  reportActivityFeedFalseDetection: ({ id, reasons, comment }: { id: string; reasons: string[]; comment: string }) =>
    post(activityFeed.report_false_detection, {
      switch_activity_id: id,
      feature_name: 'false_detection',
      reasons: reasons.join(', '),
      comment,
    }),
  getSwitchDealers: (resident_id: string) =>
    get<{ data: { dealer_channel: string }[] }>(feedback.switch_dealers, { resident_id }, { list: 'data' }),
  getInstallationDetails: (query: { id: string }) =>
    get<InstallationDetails>(switchInstall.get_installation_details, query),
};
