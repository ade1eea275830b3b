import { htmlPage } from '../http/pages';
import { FileAnswer, ok, type Call, type Route } from '../http/route';
import { at, iso } from '../world/clock';
import { settingsOf } from '../world/world';

const page = (title: string, body: string) => new FileAnswer('text/html; charset=utf-8', htmlPage(title, body));
const form = (action: string, buttons: [value: string, label: string][]) =>
  `<form method="post" action="${action}">${buttons.map(([value, label]) => `<button name="choice" value="${value}">${label}</button>`).join('')}</form>`;
/** Back into an address of this page, whatever was typed there. */
const again = (path: string, name: string, value = '') => `${path}?${name}=${encodeURIComponent(value)}`;
const boxOf = ({ world, input }: Call, id = input.id ?? input.installation ?? '') =>
  world.boxes.get(id.replace('install-', ''));

const DONE = '<p>Thank you. You can go back to the app now.</p>';

/** The install guide's way: the questions on the web, the booking of a call, and what the guide asks about both. */
export const installRoutes: Route[] = [
  [
    'GET /elder_care/get_switch_installation_info',
    'user',
    (call: Call) => boxOf(call)?.install ?? { step: '/verdict', installation_type: 'self' },
  ],
  ['POST /elder_care/hubspot/upload_photo_during_install', 'user', ok],
  [
    'GET /pages/install-questions',
    'anyone',
    ({ input }: Call) =>
      page(
        'How would you like to install VelmoraTV?',
        form(again('/pages/install-questions', 'installation', input.installation), [
          ['virtual', 'On a video call with a specialist'],
          ['self', 'On my own'],
          ['professional', 'An installer should come'],
        ]),
      ),
  ],
  [
    'POST /pages/install-questions',
    'anyone',
    (call: Call) => {
      const box = boxOf(call);
      if (box?.install) box.install = { step: '/verdict', installation_type: call.input.choice ?? 'virtual' };
      return page('All questions answered', DONE);
    },
  ],
  [
    'GET /booking',
    'anyone',
    ({ input }: Call) =>
      page(
        'When should we call you?',
        form(again('/booking', 'email', input.email), [
          ['10:00', 'Tomorrow at 10:00 AM'],
          ['15:30', 'Tomorrow at 3:30 PM'],
        ]),
      ),
  ],
  [
    'POST /booking',
    'anyone',
    ({ world, input }: Call) => {
      settingsOf(world, 'booking', input.email).start_time = iso(at(-1, input.choice === '15:30' ? '15:30' : '10:00'));
      return page('Your call is booked', DONE);
    },
  ],
  [
    'GET /sch_event',
    'anyone',
    ({ world, input }: Call) => {
      const { start_time } = settingsOf(world, 'booking', input.email);
      return { success: true, response: { collection: start_time ? [{ start_time }] : [] } };
    },
  ],
];
