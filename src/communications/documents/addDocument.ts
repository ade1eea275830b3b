import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import { sameId } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';
import { clockReading } from '@/core/time/clockReading';

import { communicationDocsApi, type NewDoc } from './communicationDocsApi';
import { sectionOf } from './docs.logic';
import { readDocuments } from './readDocuments';

interface Options {
  /** The documents that were there before. */
  known: readonly communicationDoc[];
  extension?: string;
  signal?: AbortSignal;
}

/** Adds a document. When the answer gets lost, the server's list tells whether it is there. */
export async function addDocument(
  fields: NewDoc,
  { known, extension, signal }: Options,
): Promise<ServerResponse<communicationDoc>> {
  const answer = await communicationDocsApi.addDoc(fields, extension, signal);
  if (!isUncertain(answer) || signal?.aborted) return answer;
  const { facility_id, doc_type, content_type, doc, start_date, name = doc?.fileName } = fields;
  const { items } = await readDocuments(doc_type, { facility_id });
  const added = items.find(
    (one) =>
      !known.some(({ id }) => sameId(id, one.id)) &&
      one.content_type === content_type &&
      (name === undefined || one.name === name) &&
      clockReading(one.start_date) === clockReading(start_date) &&
      sameId(sectionOf(one), sectionOf(fields)),
  );
  return added ? { ok: true, data: added } : answer;
}
