import { apiRoutes } from '@/core/http/apiRoutes';
import { appServerClient } from '@/core/http/clients';
import { mapAnswer } from '@/core/http/serverResponse';
import type { VideoSession, videoSessionRequest } from '@/core/records/calls';
import type { FirmwareGate } from '@/core/store/user';
import type { SharedItem } from '@/platform/shareIntake.types';

import { selectedCommunity, withQuery } from './request';

const { client, dashboard, internal, reminder } = apiRoutes;
const { getData, postData, postDataWithCreds } = appServerClient;

/** Texts by name, as each screen's own type says. */
type ScreenTexts = Record<string, unknown>;
type LoginTexts = Record<string, string | { email?: string; mobile_number?: string }>;

type Choice = { id: string | number };
const isChoice = (one: Partial<Choice> | null): one is Choice => one?.id != null;

/** The filters, orders and tabs that lists offer: an odd one must not take the list with it. */
const wholeChoices = (config: Record<string, unknown> | null) =>
  Object.fromEntries(
    Object.entries(config ?? {}).flatMap(([name, choices]) =>
      Array.isArray(choices) ? [[name, choices.filter(isChoice)]] : [],
    ),
  );

/** What the app learns about itself, its role and its texts, and the sessions of video calls. */
export const appServerApi = {
  login: (token: string, name: string) => postData(internal.login, { token, name }),
  getReportUrl: (type: string, resource: object, extra: object = {}) =>
    postData<{ url: string }>(withQuery(reminder.report_url, { type }), {
      resource,
      params: { facilityid: selectedCommunity(), timezone: 'PST', ...extra },
    }),
  checkUpdate: (platform: string, version: string) =>
    getData<{ update_available?: boolean }>(client.check_update, { platform, version }),

  getRoleConfig: (role: string | undefined) => getData<Record<string, boolean>>(client.get_permissions, { role }),
  getFeatureConfig: (version: string) => getData<Record<string, boolean>>(internal.get_feature_config, { version }),
  getAppConfig: (version?: string) => getData<Record<string, unknown>>(client.get_app_config, { version }),
  getFilters: async (role: string) =>
    mapAnswer(await getData<Record<string, unknown>>(dashboard.get_filters, { role }), wholeChoices),
  getPrefsOptions: <Texts = ScreenTexts>(screen: string) => getData<Texts>(internal.get_prefs_options, { screen }),
  getErrorMessages: () => getData<LoginTexts>(internal.get_error_msgs),
  getCcFwConfig: () => getData<Record<string, FirmwareGate>>(client.cc_fw_config),

  getVideoSession: (request: videoSessionRequest, broadcast: boolean) =>
    postDataWithCreds<VideoSession>(
      withQuery(broadcast ? internal.get_broadcast_session : internal.get_session, {
        chat_message_id: request.payload.msg_id,
      }),
      request,
    ),
  notifyCallee: (session_id: string, request: videoSessionRequest) =>
    postDataWithCreds(
      withQuery(internal.generate_token_and_notify, { session_id, chat_message_id: request.payload.msg_id }),
      request,
    ),

  scheduleEvent: (email: string) =>
    getData<{ success: boolean; response?: { collection?: Record<string, unknown>[] } }>(internal.sch_event, { email }),
  /** Links as TVs can open them. */
  constructShareUrlV2: <Item extends SharedItem>(items: Item[]) =>
    postData<{ data: Item[] }>(`${internal.construct_share_url}/v2`, items),
  parseHtml: (url: string) => getData<{ title?: string; images?: string[] }>(internal.parse_html, { url }),
};
