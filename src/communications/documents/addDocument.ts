import { createOnce } from '@/core/http/createOnce';
import { asAnswer } from '@/core/http/readPages';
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

/** Adds a document, once. */
export function addDocument(fields: NewDoc, { known, extension, signal }: Options) {
  const { facility_id, doc_type, content_type, doc, start_date, url, name = doc?.fileName } = fields;
  return createOnce<communicationDoc, communicationDoc>({
    // Who picks a file again after a look at the list wants it once more.
    key: doc ? `${doc.fileName} ${Date.now()}` : [facility_id, doc_type, content_type, sectionOf(fields)].join(' '),
    known,
    create: () => communicationDocsApi.addDoc(fields, extension, signal),
    // After a sign-out nothing is asked in the name of the next user.
    list: async () =>
      asAnswer(signal?.aborted ? { items: [], dropped: true } : await readDocuments(doc_type, { facility_id })),
    isSent: (one) =>
      one.content_type === content_type &&
      (name === undefined || one.name === name) &&
      (url === undefined || one.url === url) &&
      clockReading(one.start_date) === clockReading(start_date) &&
      sameId(sectionOf(one), sectionOf(fields)),
  });
}
