import { get, here, post, remove } from '@/core/api/request';
import { addPicFormdata, getFormData } from '@/core/forms/formData';
import { apiRoutes } from '@/core/http/apiRoutes';
import type { Id } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';

import type { ActiveKind, Provider } from './docs.logic';

const { cal_din, client } = apiRoutes;

/** A file of this phone. */
export interface PickedFile {
  uri: string;
  fileName: string;
}

export interface NewDoc {
  facility_id: Id;
  doc_type: string;
  content_type: communicationDoc['content_type'];
  /** Null for documents that are shown on all days. */
  start_date?: string | null;
  end_date?: string | null;
  name?: string;
  url?: string;
  api_key?: string;
  group_id?: Id | number;
  doc?: PickedFile;
}

/** What the residents' TVs show as menu, calendar and photos. */
export const communicationDocsApi = {
  listDocs: ({ page = 1, perPage = 10, ...query }: ListQuery) =>
    get<DocsPage>(cal_din.get_docs, here({ ...query, page, per_page: perPage }), { list: 'docs', needs: ['id'] }),
  addDoc({ doc, ...fields }: NewDoc, extension = '.pdf', signal?: AbortSignal) {
    const form = getFormData(fields);
    addPicFormdata(form, 'doc', doc, 'doc', extension);
    form.append('version', '2');
    return post<communicationDoc>(cal_din.add_doc, form, { options: { signal } });
  },
  /** One is shown at a time. */
  changeStatus: (fields: { doc_id: Id; active: boolean }) =>
    post(cal_din.active_status, fields, { sets: ['shown document'] }),
  /** "soft" archives. */
  deleteDoc: (doc_id: Id, delete_type: 'soft' | 'hard') => remove(cal_din.remove_doc, { doc_id, delete_type }),
  updateDoc: (fields: { doc_id: Id; start_date: string; end_date: string }) =>
    post(cal_din.update_doc, fields, { sets: ['days of a document', fields.doc_id] }),
  refreshDoc: ({ external_type, name }: Provider) => get(cal_din.refresh_doc, here({ external_type, name })),
  totalPagesInPdf(file: PickedFile) {
    const form = new FormData();
    addPicFormdata(form, 'file', file, 'file', '.pdf');
    return post<{ total_pages: number }>(client.total_pages_in_pdf, form);
  },
  /** A menu in a table, drawn as a PDF. */
  getCsvPdf: (doc_id: Id) => get<{ url?: string }>(cal_din.get_csv_pdf, { doc_id }),
  /** The servers offer it; the app reads `active_content_types`, which come with the documents. */
  getActiveContentType: (query: Record<string, unknown>) => get(cal_din.get_active_content_type, query),
};

export interface DocsPage {
  docs: communicationDoc[];
  active_content_types?: ActiveKind[] | null;
}

interface ListQuery {
  /** The selected community, unless another is meant. */
  facility_id?: Id;
  /** Empty for those of all tabs. */
  doc_type: string;
  archived: boolean;
  page?: number;
  perPage?: number;
}
