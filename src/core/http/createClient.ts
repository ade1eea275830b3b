import axios, { type AxiosProgressEvent, type AxiosRequestConfig, type AxiosResponse } from 'axios';

import { envConfig } from '@/core/config/envConfig';
import { log } from '@/core/logging/log';
import { formFiles } from '@/platform/formFiles';
import { network } from '@/platform/network';

import { keepAhead, takeAhead } from './ahead';
import { closeGaps } from './closeGaps';
import type { Failure, FailureData, ServerResponse } from './serverResponse';
import { authorization } from './userAgent';

export interface RequestOptions {
  timeout?: number;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  onUploadProgress?: (event: AxiosProgressEvent) => void;
  /** It still reaches the server when the page is closed at that moment. */
  outlivesPage?: boolean;
}

export type Query = Record<string, unknown>;
export type Body = FormData | object | string;

interface ClientSettings {
  baseURL: string;
  /** Headers of this request, read anew for each one. */
  headers?: () => Promise<Record<string, string>>;
  /** May refuse a request before it is sent, by throwing. */
  admit?: () => void;
  beforeSending?: (address: string, path: string) => void;
}

export interface Call {
  method: 'get' | 'post' | 'put' | 'delete';
  path: string;
  query?: Query;
  body?: Body;
  options?: RequestOptions;
  responseType?: AxiosRequestConfig['responseType'];
}

const is2xx = (status: number) => status >= 200 && status < 300;

// A proxy or a server in trouble answers with a page instead of JSON: callers get a record without a text of its own.
const asFailureData = (data: unknown): FailureData =>
  data !== null && typeof data === 'object' && !Array.isArray(data) ? (data as FailureData) : {};

/** Nothing, a page or a broken text where a record was asked for. Only what was sent may be answered with nothing. */
function isUnreadable({ data, headers }: AxiosResponse, method: Call['method']) {
  if (data === '' || data === null || data === undefined || data.data === null) return method === 'get';
  return typeof data === 'string' && (method === 'get' || String(headers['content-type'] ?? '').includes('text/html'));
}

/** Of these a proxy says that the server behind it gave none. */
const withoutAnswer = new Set([502, 504]);

/** Large files may take their time as long as they move: the wait for an answer begins anew with each part sent. */
function whileItMoves({ signal, onUploadProgress, timeout = envConfig.api_timeout }: RequestOptions) {
  const stop = new AbortController();
  const abort = () => stop.abort();
  let timer: ReturnType<typeof setTimeout> | undefined = setTimeout(abort, timeout);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();
  return {
    signal: stop.signal,
    onUploadProgress(event: AxiosProgressEvent) {
      clearTimeout(timer);
      // The last part may be told of after the answer.
      timer &&= setTimeout(abort, timeout);
      onUploadProgress?.(event);
    },
    end() {
      clearTimeout(timer);
      timer = undefined;
      signal?.removeEventListener('abort', abort);
    },
  };
}

function reasonFor(status: number): Failure['reason'] {
  if (is2xx(status)) return 'unreadable';
  return withoutAnswer.has(status) ? 'unanswered' : 'rejected';
}

function sendable({ 'User-Agent': userAgent, ...headers }: Record<string, string>): Record<string, string> {
  return userAgent && network.mayNameItself ? { ...headers, 'User-Agent': userAgent } : headers;
}

function withoutEmpty(query: Query) {
  return Object.fromEntries(Object.entries(query).filter(([, value]) => value !== undefined && value !== null));
}

/** One server's client: joins paths, times out and turns every outcome into a `ServerResponse`. */
export function createClient({ baseURL, headers, admit, beforeSending }: ClientSettings) {
  let address = baseURL;
  const defaults: Record<string, string> = {};

  async function send<Data>({
    method,
    path,
    query,
    body,
    options = {},
    responseType,
  }: Call): Promise<ServerResponse<Data>> {
    const offline = network.isOffline();
    let sent = false;
    let upload: ReturnType<typeof whileItMoves> | undefined;
    const fail = (failure: Omit<Failure, 'ok'>, cause?: unknown): Failure => {
      if (!options.signal?.aborted) log.error('Request failed:', method, path, failure.reason, failure.status, cause);
      return { ok: false, ...failure };
    };
    try {
      const ownHeaders = await headers?.();
      beforeSending?.(address, path);
      admit?.();
      const data = body instanceof FormData ? await formFiles.ready(body) : body;
      if (body instanceof FormData && formFiles.holdsFiles(body)) upload = whileItMoves(options);
      sent = true;
      const response = await axios.request({
        method,
        url: path ? `${address.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : address,
        params: query && withoutEmpty(query),
        data,
        timeout: upload ? 0 : (options.timeout ?? envConfig.api_timeout),
        signal: options.signal,
        onUploadProgress: options.onUploadProgress,
        ...(upload && { signal: upload.signal, onUploadProgress: upload.onUploadProgress }),
        headers: sendable({ ...defaults, ...options.headers, ...ownHeaders }),
        responseType,
        withCredentials: false,
        // Looking for its cookie holds up every request.
        withXSRFToken: false,
        validateStatus: () => true,
        ...(options.outlivesPage && network.outlivingPage),
      });
      if (is2xx(response.status) && !isUnreadable(response, method)) {
        const answer = responseType ? response.data : closeGaps(response.data);
        return { ok: true, status: response.status, data: (answer === '' ? {} : (answer ?? {})) as Data };
      }
      const { status } = response;
      return fail({ reason: reasonFor(status), status, data: asFailureData(response.data) });
    } catch (error) {
      const neverLeft = !sent || (offline && (error as { code?: string }).code === 'ERR_NETWORK');
      return fail({ reason: neverLeft ? 'notSent' : 'unanswered', data: {} }, error);
    } finally {
      upload?.end();
    }
  }

  return {
    async send<Data>(call: Call): Promise<ServerResponse<Data>> {
      const known = call.method === 'get' ? await takeAhead<Data>(address, call) : undefined;
      return known ?? send<Data>(call);
    },
    askAhead(path: string, query: Query) {
      const call: Call = { method: 'get', path, query };
      keepAhead(address, call, send(call));
    },
    getBaseURL: () => address,
    setBaseURL: (next: string) => {
      address = next;
    },
    /** Used while no user is stored: the sign-in calls pass the token that the server has just issued. */
    setDefaultToken: (token: string | null) => {
      if (token === null) delete defaults.Authorization;
      else Object.assign(defaults, authorization(token));
    },
  };
}
