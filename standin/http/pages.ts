/*
 * Serves short help and legal pages from a fixed table, one address for each name. A request for
 * /pages/support finds its row, turns the paragraphs into p elements and hands them with the title
 * to htmlPage, which adds the frame and the shared style. The table is read only, so no request
 * leaves anything behind for the next.
 */
import type { FastifyInstance } from 'fastify';

/** The web pages to which the app's links lead. */
const pages: Record<string, [title: string, ...paragraphs: string[]]> = {
  terms: ['Terms of Use', 'This VelmoraTV runs on your own computer. Use it as you like.'],
  privacy: ['Privacy Policy', 'Everything you enter stays on this computer and is gone when the service stops.'],
  support: [
    'Contact Support',
    'Call us at 202-555-0190, Monday to Friday from 9 AM to 6 PM, or write to hello@velmoratv.example.com.',
  ],
  review: ['Write a Review', 'Thank you for telling others about VelmoraTV.'],
  report: ['Report', 'The reports of your community appear here.'],
  install: [
    'Install Instructions',
    'Connect your source device to Input 1 of the Console, and its output to the TV.',
    'Plug in the Console, turn on the TV and follow the steps on the screen.',
  ],
  'install-overview': [
    'Install Overview',
    'You’ll need the Console, its cables, and the name and password of your Wi-Fi. It takes about 30 minutes.',
  ],
  'source-devices': [
    'Source Devices',
    'A cable box, a satellite box or a streaming player: whatever brings the picture to the TV through an HDMI cable.',
  ],
  roku: [
    'Roku Settings',
    'On the Roku, open Settings, System, Advanced system settings, Control by mobile apps, and choose Enabled.',
  ],
  'audio-level': [
    'Comfortable Audio Level',
    'Set the TV to a volume that your loved one likes, then choose “Save level” in Vantix.',
  ],
  interactive: ['Interactive Mode', 'Your loved one takes part: with calls, photos and reminders.'],
  passive: ['Passive Mode', 'The TV stays as it is, and your calls connect by themselves.'],
  simplified: ['Simplified Mode', 'Power, volume and favorites, and nothing else.'],
  'six-buttons': ['The Six-Button Remote', 'Power, volume up and down, channel up and down, and Home.'],
};

/**
 * Written into each page, so that one answer carries everything. No font is loaded here: without
 * an installed Poppins the system's own font is used.
 */
const style =
  'body{margin:0;background:#f9f5f0;color:#292929;font:18px/1.5 Poppins,system-ui,sans-serif}main{max-width:560px;margin:0 auto;padding:48px 24px}h1{color:#032522;font-size:28px;line-height:36px}button{display:block;width:100%;height:52px;margin:12px 0;border:0;border-radius:6px;background:#73c5c1;color:#032522;font:600 16px Poppins,system-ui,sans-serif}';

/**
 * Title and body go into the markup as they are, so a caller must escape any text that could hold
 * markup signs.
 */
export const htmlPage = (title: string, body: string) =>
  `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>${title}</title><style>${style}</style><main><h1>${title}</h1>${body}</main></html>`;

export const servePages = (app: FastifyInstance) => {
  app.get<{ Params: { name: string } }>('/pages/:name', (request, reply) => {
    // An unknown name gets this pair instead, with the same status as a known page. For "install"
    // the rest pattern gives two paragraphs.
    const [title, ...paragraphs] = pages[request.params.name] ?? [
      'This page doesn’t exist',
      'Please go back to the app.',
    ];
    // The texts hold curly quotes and the markup names no charset, so it has to be named here.
    return reply
      .type('text/html; charset=utf-8')
      .send(htmlPage(title, paragraphs.map((text) => `<p>${text}</p>`).join('')));
  });
};
