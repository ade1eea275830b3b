import { notFound, ok, type Call, type Route } from '../http/route';
import { reminderFor } from '../world/reminders';

/** Feedback and what the app server does for links and reports. */
export const otherRoutes: Route[] = [
  ['POST /elder_care/users/save_feedback', 'user', ok],
  ['POST /elder_care/users/save_feedback_without_rating', 'user', ok],
  ['POST /elder_care/users/disable_daily_checkin_feedback', 'user', ok],
  ['POST /elder_care/users/subscribe_wpn', 'user', ok],
  ['POST /elder_care/users/unsubscribe_wpn', 'user', ok],
  [
    'POST /tracker/issue',
    'anyone',
    ({ service, json }: Call) => {
      const ticket = json as { fields: { summary: string; description: string } };
      const id = String(service.mailbox.length + 1);
      service.post({ to: 'bugs', subject: `APP-${id}: ${ticket.fields.summary}`, text: ticket.fields.description });
      return { id, key: `APP-${id}` };
    },
  ],
  [
    'POST /tracker/issue/:id/attachments',
    'anyone',
    ({ service, input, files }: Call) => {
      const { filename, data } = files.file ?? notFound();
      service.post({ to: 'bugs', subject: `APP-${input.id}: ${filename}`, text: `${data.length} bytes` });
      return [{ filename }];
    },
  ],
  ['POST /report_url', 'anyone', ({ service }: Call) => ({ url: `${service.url}/pages/report` })],
  ['GET /parse_html', 'anyone', ({ input }: Call) => ({ title: input.url ?? '', images: [] })],
  ['POST /construct_share_url/v2', 'anyone', ({ json }: Call) => ({ data: json })],
  ['GET /elder_care/reminders/repeat_options', 'user', []],
  [
    'GET /elder_care/reminders/all_private_reminders',
    'user',
    ({ world, input }: Call) => ({
      reminders: world.reminders
        .all()
        .filter((one) => one.subscribers.includes(`Resident:${input.resident_id}`))
        .map((one) => reminderFor(world, one)),
    }),
  ],
];
