/*
 * Reads a tab's documents by giving readPages a function that fetches one page and unwraps its
 * list. A caller can take each page as it arrives through `onPage`, or end the reading through
 * `stillWanted`.
 */
import { readPages } from '@/core/http/readPages';
import type { Id } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';

import { communicationDocsApi, type DocsPage } from './communicationDocsApi';

const PER_PAGE = 10;

interface Options {
  /** The selected community, unless another is meant. */
  facility_id?: Id;
  onPage?: (answer: DocsPage, page: number) => void;
  stillWanted?: () => boolean;
}

/** The documents of a tab, page after page. */
export const readDocuments = (tab: string, { facility_id, onPage, stillWanted }: Options = {}) =>
  readPages<communicationDoc>(
    PER_PAGE,
    async ({ page, per_page }) => {
      // The archive is no doc_type of its own: it is asked for with an empty type and the archived
      // flag.
      const archived = tab === 'ARCHIVE';
      const answer = await communicationDocsApi.listDocs({
        ...(facility_id && { facility_id }),
        doc_type: archived ? '' : tab,
        page,
        perPage: per_page,
        archived,
      });
      if (!answer.ok) return answer;
      // The whole answer goes out here, because the next line passes on `docs` alone and drops
      // active_content_types.
      onPage?.(answer.data, page);
      return { ok: true, data: { data: answer.data.docs } };
    },
    stillWanted,
  );
