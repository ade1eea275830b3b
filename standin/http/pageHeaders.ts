const SELF = "'self'";

/** Where the page may take each kind of content from. Who needs an exception adds it here, with the reason. */
const policy: Record<string, string[]> = {
  'default-src': [SELF],
  'script-src': [
    SELF,
    // The video tools that make large videos smaller are WebAssembly.
    "'wasm-unsafe-eval'",
    // The payment provider's card fields: their script must come from there, and from its servers nearby.
    'https://js.stripe.com',
    'https://*.js.stripe.com',
  ],
  // The video tools and the video provider's script start workers, some from text.
  'worker-src': [SELF, 'blob:'],
  // Widgets write their styles into the page.
  'style-src': [SELF, "'unsafe-inline'"],
  'font-src': [SELF, 'data:'],
  // Pictures lie on the servers and on hosts of their choice; those just taken or chosen are blobs.
  'img-src': [SELF, 'data:', 'blob:', 'https:'],
  'media-src': [SELF, 'data:', 'blob:', 'https:'],
  // The servers that the build's settings name, the video provider's many, and chosen files, which are read as blobs.
  'connect-src': [SELF, 'data:', 'blob:', 'https:', 'wss:'],
  // Live views, help pages, documents and the payment provider's card fields. Communities show their residents plain pages
  // too, which staff look at first: browsers refuse these by themselves wherever the app came by https.
  'frame-src': [SELF, 'blob:', 'https:', 'http:'],
  'object-src': ["'none'"],
  'base-uri': [SELF],
  'form-action': [SELF],
  'frame-ancestors': [SELF],
};

/** What a host of the web app sends with each of its files. */
export const pageHeaders = {
  'content-security-policy': Object.entries(policy)
    .map(([kind, sources]) => [kind, ...sources].join(' '))
    .join('; '),
  'x-frame-options': 'SAMEORIGIN',
  'x-content-type-options': 'nosniff',
  // Addresses in the app name residents.
  'referrer-policy': 'same-origin',
};
