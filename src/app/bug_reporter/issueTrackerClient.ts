import { envConfig } from '@/core/config/envConfig';
import { createClient } from '@/core/http/createClient';
import { fileHelper } from '@/core/media/fileHelper';

import type { ticketOf } from './ticket.logic';

const credentials = (): Record<string, string> => (envConfig.jira.token ? { Authorization: envConfig.jira.token } : {});

export const issueTrackerClient = {
  create(ticket: ReturnType<typeof ticketOf>) {
    const client = createClient({
      baseURL: envConfig.jira.url,
      headers: async () => ({ 'Content-Type': 'application/json', ...credentials() }),
    });
    return client.send<{ id: string; key: string }>({ method: 'post', path: '', body: ticket });
  },
  attach: (ticketId: string, file: { filename: string; filepath: string }) =>
    fileHelper.uploadFile(
      `${envConfig.jira.url}/${ticketId}/attachments`,
      [{ name: 'file', filetype: 'text/plain', ...file }],
      {},
      { ...credentials(), 'X-Atlassian-Token': 'no-check' },
    ),
};
