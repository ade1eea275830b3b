export type EnvName = 'preprod' | 'prod' | 'beta';

/** A random whole number from 0 to 2^32 - 1 as text: short enough for the servers' session fields, and no standard UUID. */
export const generateUuid = () => String(Math.floor(Math.random() * 2 ** 32));

const number = String.raw`(?:\(\d{3}\)[ -]?|\d{3}-)\d{3}[ -]?\d{4}|\d{3}[ -]?\d{3}[ -]?\d{4}`;

/** Values that live as long as the process. They may change at any time and tell nobody: read them when you need them. */
export const runtime = {
  env: 'prod' as EnvName,
  version: '10.13.8',
  /** Names this run of the app, so that a screen can ignore the echo of its own socket messages. */
  sessionId: generateUuid(),
  /** Windows narrower than this get the compact layouts. */
  portraitWidth: 450,
  resolution: '1280x720',
  frame_rate: 30,
  /** Blank, or ten digits in the usual North American spellings, with or without +1 or +91. */
  phoneRegExp: new RegExp(String.raw`^(?:\s*|(?:\+(?:91|1)[ -]?)?(?:${number}))$`),
  oncall: '0' as '0' | '1' | 1,
  swRegistration: null as unknown,
  androidAppUrl: process.env.EXPO_PUBLIC_ANDROID_APP_URL ?? '',
  iosAppUrl: process.env.EXPO_PUBLIC_IOS_APP_URL ?? '',
};

export const isOnCall = () => String(runtime.oncall) === '1';
