import * as options from './options';
import { runtime, type EnvName } from './runtime';

type EnvSettings = {
  /** The main server, which also holds the socket. */
  api_base_url: string;
  analytics_base_url: string;
  /** The app server: configuration, texts, video sessions and the web pages that screens embed. */
  chat_base_url: string;
  video_url: string;
  calendly_url: string;
  stripe_key: string;
  /** Most requests to the main server in a minute. */
  rate_limit: number;
};

const ownOrigin = globalThis.location?.origin ?? '';

/** The web build may be served by the very servers that it talks to; without a setting it asks where it came from. */
const address = (setting: string | undefined, path = '') => (setting || ownOrigin + path).replace(/\/+$/, '');

// Expo puts build settings in only where their whole name is written out.
const environments: Record<EnvName, EnvSettings> = {
  preprod: {
    api_base_url: address(process.env.EXPO_PUBLIC_PREPROD_API_URL),
    analytics_base_url: address(process.env.EXPO_PUBLIC_PREPROD_ANALYTICS_URL),
    chat_base_url: address(process.env.EXPO_PUBLIC_PREPROD_APP_SERVER_URL),
    video_url: address(process.env.EXPO_PUBLIC_PREPROD_VIDEO_URL),
    calendly_url: address(process.env.EXPO_PUBLIC_PREPROD_BOOKING_URL, '/booking'),
    stripe_key: process.env.EXPO_PUBLIC_PREPROD_STRIPE_KEY ?? '',
    rate_limit: 250,
  },
  prod: {
    api_base_url: address(process.env.EXPO_PUBLIC_PROD_API_URL),
    analytics_base_url: address(process.env.EXPO_PUBLIC_PROD_ANALYTICS_URL),
    chat_base_url: address(process.env.EXPO_PUBLIC_PROD_APP_SERVER_URL),
    video_url: address(process.env.EXPO_PUBLIC_PROD_VIDEO_URL),
    calendly_url: address(process.env.EXPO_PUBLIC_PROD_BOOKING_URL, '/booking'),
    stripe_key: process.env.EXPO_PUBLIC_PROD_STRIPE_KEY ?? '',
    rate_limit: 500,
  },
  beta: {
    api_base_url: address(process.env.EXPO_PUBLIC_BETA_API_URL),
    analytics_base_url: address(process.env.EXPO_PUBLIC_BETA_ANALYTICS_URL),
    chat_base_url: address(process.env.EXPO_PUBLIC_BETA_APP_SERVER_URL),
    video_url: address(process.env.EXPO_PUBLIC_BETA_VIDEO_URL),
    calendly_url: address(process.env.EXPO_PUBLIC_BETA_BOOKING_URL, '/booking'),
    stripe_key: process.env.EXPO_PUBLIC_BETA_STRIPE_KEY ?? '',
    rate_limit: 750,
  },
};

export const envConfig = {
  ...environments,
  ...options,
  /** Where the in-app bug reporter sends its tickets: a relay that adds the tracker's credentials, which no app may carry. */
  jira: {
    beta: process.env.EXPO_PUBLIC_TRACKER_PROJECT ?? '',
    qa: process.env.EXPO_PUBLIC_TRACKER_QA_PROJECT ?? '',
    component: process.env.EXPO_PUBLIC_TRACKER_COMPONENT ?? '',
    /** Only for a relay that asks for one of its own. */
    token: process.env.EXPO_PUBLIC_TRACKER_TOKEN ?? '',
    url: process.env.EXPO_PUBLIC_TRACKER_URL ?? '',
  },
  useragent: { ios: 'Ios', web: 'Web', android: 'Android' },
  api_timeout: 30000,
  socket_ns: '/socket.io',
  socket_ua: 'Mirun_User_v1.0.0',
  client_ua: 'Mirun_Brantel_v1.0.0',
  chat_per_page: 10,
  app_title: 'VelmoraTV',
  logFileName: 'care',
  callData: 'callData',
  RING_TIMER: 'RING_TIMER',
  /** Names under which the app server keeps the permissions of these roles; other roles go by their own name. */
  rolesMap: { Admin: 'admin', Relative: 'relative', FacilityStaff: 'staff' } as Record<string, string>,
  maxChatImageCount: 5,
  supportLink: address(process.env.EXPO_PUBLIC_SUPPORT_URL, '/support'),
  /** Whose e-mails confirm a booked installation call. */
  bookingSender: process.env.EXPO_PUBLIC_BOOKING_SENDER ?? '',
  /** The product's own web site. */
  siteLink: address(process.env.EXPO_PUBLIC_SITE_URL),
  learningHubLink: address(process.env.EXPO_PUBLIC_LEARNING_URL, '/learn'),
  /** The operator's own staff have accounts in the communities, but aren't offered there; empty: nobody is left out. */
  excludedStaffEmailDomain: process.env.EXPO_PUBLIC_EXCLUDED_STAFF_DOMAIN ?? '',
  enterKeyCode: ['Enter', 'NumpadEnter'],
  reminderDateFormat: 'MM-DD-YYYY hh:mm A',
  dateFormat: 'MMM DD, YYYY',
  urlRegex: /^https?:\/\/(www\.)?[-a-zA-Z0-9@:%._+~#=]{1,256}\.[a-zA-Z0-9()]{1,6}\b([-a-zA-Z0-9()@:%_+.~#?&/=]*)$/,
};

/** The settings of the environment in force. */
export const currentEnv = (): EnvSettings => envConfig[runtime.env];
