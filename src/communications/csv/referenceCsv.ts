import { currentEnv } from '@/core/config/envConfig';
import { apiRoutes } from '@/core/http/apiRoutes';
import { genericFileDownload } from '@/core/media/downloads';

type Headings = Parameters<typeof genericFileDownload>[2];

/** A menu as the servers read it, to be filled in. */
export const downloadReferenceCsv = (headings?: Headings) =>
  genericFileDownload(`${currentEnv().chat_base_url}${apiRoutes.internal.get_reference_csv}`, 'sample.csv', headings);
