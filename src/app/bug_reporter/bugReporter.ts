import { Dimensions } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { generateDeviceInfo } from '@/core/logging/deviceInfo';
import { log, logFileName } from '@/core/logging/log';
import { logSink } from '@/platform/logSink';
import { nativeAlert } from '@/ui/popups/nativeAlert';

import { issueTrackerClient } from './issueTrackerClient';
import { ticketOf, userForTicket } from './ticket.logic';

interface Report {
  desc?: string;
  userObj?: object;
  /** Whether the user sees how it went. */
  isForeground?: boolean;
}

async function attachLog(ticketId: string) {
  const filename = logFileName();
  const filepath = logSink.addressOf(filename);
  if (!filepath) throw new Error(`There is no ${filename}`);
  await issueTrackerClient.attach(ticketId, { filename, filepath });
}

export const bugReporter = {
  /** Files a ticket with the day's log; nothing comes back when there is no ticket. */
  async create({ desc, userObj = {}, isForeground = true }: Report) {
    const say = (text: string) => {
      if (isForeground) nativeAlert('', text, [{ text: 'OK' }]);
    };
    const { jira } = envConfig;
    if (!jira.url) {
      log.debug('bugReporter:: no address to send to');
      say('Sorry, this app can’t send bug reports. Please tell our support team what happened.');
      return undefined;
    }

    const sizes = { window: Dimensions.get('window'), screen: Dimensions.get('screen') };
    const answer = await issueTrackerClient.create(
      ticketOf({
        desc,
        projects: jira,
        component: jira.component,
        version: runtime.version,
        environment: runtime.env,
        facts: [await generateDeviceInfo(), sizes, userForTicket(userObj)],
      }),
    );
    if (!answer.ok) {
      log.debug('bugReporter::', answer);
      say('Error submitting the bug. Please try again.');
      return undefined;
    }

    const { id, key } = answer.data;
    try {
      await attachLog(id);
      say(`${key} created. Relaunch app to submit it.`);
    } catch (error) {
      log.debug('bugReporter:: no log attached', error);
      say(`Error attaching log file. Please try later. Bug: ${key}`);
    }
    return { ok: true as const, data: { key } };
  },
};
