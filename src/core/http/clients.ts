import { rememberUser, tellNobody } from '@/core/community/asker';
import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import { redact } from '@/core/logging/redact';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';

import { type Body, type Call, createClient, type Query, type RequestOptions } from './createClient';
import { createRateLimit } from './rateLimit';
import type { ServerResponse } from './serverResponse';
import { authorization, getUserAgent } from './userAgent';

interface LogOptions {
  logResponse?: boolean;
}

const { prod } = envConfig;
const logRequest = (address: string, path: string) => log.debug('=======request========', address, path);

/** Only reads of the main server may wait longer than usual. */
const inTime = (options: RequestOptions) => ({ ...options, timeout: undefined });

async function storedUserHeaders(): Promise<Record<string, string>> {
  const user = await appStorage.getUser();
  return user?.access_token ? authorization(user.access_token) : {};
}

const main = createClient({
  baseURL: prod.api_base_url,
  headers: async () => {
    const user = await appStorage.getUser();
    return { 'User-Agent': getUserAgent(user), ...(user?.access_token ? authorization(user.access_token) : {}) };
  },
  // The limit of "prod" holds in every environment.
  admit: createRateLimit(prod.rate_limit),
  beforeSending: logRequest,
});

function logAnswer({ method, path, query }: Call, response: ServerResponse) {
  const asked = method === 'get' ? ` params ${JSON.stringify(query)}` : '';
  log.debug(
    `=========${method.toUpperCase()} ${path}${asked} success ${response.ok} response ${JSON.stringify(redact(response.data))}=========`,
  );
}

/** What screens say of a failure isn't meant for the next user. */
async function hushed<Data>(request: Promise<ServerResponse<Data>>) {
  const sameUser = rememberUser();
  const response = await request;
  if (!response.ok && !sameUser()) tellNobody();
  return response;
}

const toast = (txt: string) => dispatch(userActions.openToastAlert({ txt, btn1Txt: 'OK', ctx: 'app' }));

/** Reads of the main server tell the user when the session has ended or a payment is due, unless the account is gone. */
async function read<Data>(
  call: Call,
  token: string | null,
  { logResponse = true }: LogOptions,
  toastsPayment: boolean,
) {
  if (token !== null) main.setDefaultToken(token);
  const silent = getState().user.accountDeleted;
  const sameUser = rememberUser();
  const response = await hushed(main.send<Data>(call));
  // Another user has signed in: the log is theirs by now, and that the former session has ended is no news.
  if (!sameUser()) return response;
  if (logResponse && call.responseType !== 'blob') logAnswer(call, response);
  if (!silent && !response.ok) {
    if (response.status === 401) toast('Session expired, please login again');
    if (response.status === 402 && toastsPayment) toast(response.data.error || 'Your plan needs a payment to go on.');
  }
  return response;
}

/** The main server. */
export const apiClient = {
  getBaseURL: main.getBaseURL,
  setBaseURL: main.setBaseURL,
  setDefaultToken: main.setDefaultToken,
  askAhead: main.askAhead,

  getData: <Data>(
    path: string,
    query: Query = {},
    options: RequestOptions = {},
    token: string | null = null,
    logOptions: LogOptions = {},
  ) => read<Data>({ method: 'get', path, query, options }, token, logOptions, true),
  getBinaryData: (
    path: string,
    query: Query = {},
    options: RequestOptions = {},
    token: string | null = null,
    logOptions: LogOptions = {},
  ) => read<Blob>({ method: 'get', path, query, options, responseType: 'blob' }, token, logOptions, false),
  async postData<Data>(
    path: string,
    body?: Body,
    options: RequestOptions = {},
    token: string | null = null,
    { logResponse = true }: LogOptions = {},
  ) {
    if (token !== null) main.setDefaultToken(token);
    log.debug('postData :: endpoint ::', path);
    const call: Call = { method: 'post', path, body, options: inTime(options) };
    const sameUser = rememberUser();
    const response = await main.send<Data>(call);
    if (logResponse && sameUser()) logAnswer(call, response);
    return response;
  },
  putData: <Data>(path: string, body: Body, options: RequestOptions = {}) =>
    main.send<Data>({ method: 'put', path, body, options: inTime(options) }),
  deleteData: <Data>(path: string, query: Query = {}) => main.send<Data>({ method: 'delete', path, query }),
};

const callsOf = ({ send, askAhead, getBaseURL, setBaseURL }: ReturnType<typeof createClient>) => ({
  getBaseURL,
  setBaseURL,
  askAhead,
  getData: <Data>(path: string, query: Query = {}) => hushed(send<Data>({ method: 'get', path, query })),
  postData: <Data>(path: string, body: Body = {}, options: RequestOptions = {}) =>
    hushed(send<Data>({ method: 'post', path, body, options: inTime(options) })),
});

const appServer = callsOf(createClient({ baseURL: prod.chat_base_url }));

/** Configuration, texts and video sessions. */
export const appServerClient = {
  ...appServer,
  postDataWithCreds<Data>(path: string, body: Body = {}) {
    const { profile } = getState().user;
    const headers = { ...authorization(profile?.access_token ?? ''), 'User-Agent': getUserAgent(profile) };
    return appServer.postData<Data>(path, body, { headers });
  },
};

/** Talk sessions. */
export const videoServerClient = callsOf(
  createClient({
    baseURL: prod.video_url,
    headers: async () => ({ 'User-Agent': envConfig.client_ua, ...(await storedUserHeaders()) }),
    beforeSending: logRequest,
  }),
);

const analytics = createClient({
  baseURL: prod.analytics_base_url,
  headers: async () => ({ 'Content-Type': 'application/json', ...(await storedUserHeaders()) }),
  beforeSending: logRequest,
});

/** Counts in production only; elsewhere nothing is sent and nothing is answered. */
export const analyticsClient = {
  getBaseURL: analytics.getBaseURL,
  setBaseURL: analytics.setBaseURL,
  setDefaultToken: analytics.setDefaultToken,
  async postData(path: string, body: object, options: RequestOptions = {}, token: string | null = null) {
    if (token !== null) analytics.setDefaultToken(token);
    log.debug('analyticsClient options:data ', options, body);
    if (runtime.env !== 'prod') return undefined;
    const call: Call = { method: 'post', path, body: JSON.stringify(body), options: inTime(options) };
    const response = await analytics.send(call);
    logAnswer(call, response);
    return response;
  },
};

/** The one that a tester has chosen on this phone. */
export async function restoreEnvironment() {
  const name = await appStorage.getEnv();
  if (name) selectEnvironment(name as typeof runtime.env);
}

/** Points all four clients at the servers of the environment in force. */
export function selectEnvironment(name: typeof runtime.env) {
  const servers = envConfig[name];
  runtime.env = name;
  apiClient.setBaseURL(servers.api_base_url);
  appServerClient.setBaseURL(servers.chat_base_url);
  videoServerClient.setBaseURL(servers.video_url);
  analyticsClient.setBaseURL(servers.analytics_base_url);
}
