import { FileAnswer, isNothing, isTrue, notFound, ok, page, refuse, type Call, type Route } from '../http/route';
import type { Document } from '../world/careRecords';

const docOf = ({ world, input }: Call): Document => world.documents.get(input.doc_id) ?? notFound();
const orEmpty = (text: string | undefined) => (isNothing(text) ? '' : (text as string));
/** Pages are counted by their own entries in the file. */
const pagesIn = (file: Buffer) => Math.max(1, file.toString('latin1').match(/\/Type\s*\/Page\b/g)?.length ?? 0);

const docFor = ({ media, ...doc }: Document) => ({ ...doc, media: { url: media } });

const docs = ({ world, communityId, input }: Call) => {
  const all = world.documents.where({ community_id: communityId });
  const found = all.filter(
    (doc) => doc.archived === isTrue(input.archived) && (isNothing(input.doc_type) || doc.type === input.doc_type),
  );
  return {
    docs: page(found.reverse(), input).map(docFor),
    active_content_types: all.filter((doc) => doc.active).map((doc) => [doc.type, doc.group_id, doc.content_type]),
  };
};

const add = ({ world, communityId, input, files, service }: Call) => {
  if (!files.doc && !input.url) return refuse(422, 'Please choose a file.');
  return docFor(
    world.documents.add({
      community_id: communityId,
      type: input.doc_type ?? 'DINING',
      content_type: input.content_type ?? 'file',
      name: files.doc?.filename ?? input.name ?? '',
      url: input.url ?? '',
      media: files.doc ? service.media.keep(files.doc) : '',
      start_date: orEmpty(input.start_date),
      end_date: orEmpty(input.end_date),
      total_pages: files.doc ? pagesIn(files.doc.data) : 0,
      group_id: input.group_id ?? '0',
      active: false,
      archived: false,
    }),
  );
};

/** One document of a tab and care setting is shown on the TVs at a time. */
const activate = (call: Call) => {
  const doc = docOf(call);
  const { community_id, type, group_id } = doc;
  call.world.documents
    .where({ community_id, type, group_id })
    .forEach((one) => (one.active = one === doc && isTrue(call.input.active)));
  return ok;
};

export const documentRoutes: Route[] = [
  ['GET /elder_care/facilities/get_docs', 'staff', docs],
  ['POST /elder_care/facilities/add_doc', 'staff', add],
  [
    'POST /elder_care/facilities/update_doc',
    'staff',
    (call: Call) => {
      Object.assign(docOf(call), {
        start_date: orEmpty(call.input.start_date),
        end_date: orEmpty(call.input.end_date),
      });
      return ok;
    },
  ],
  ['POST /elder_care/facilities/change_doc_active_status', 'staff', activate],
  [
    'DELETE /elder_care/facilities/delete_doc',
    'staff',
    (call: Call) => {
      const doc = docOf(call);
      if (call.input.delete_type === 'soft') Object.assign(doc, { archived: true, active: false });
      else call.world.documents.remove(doc.id);
      return ok;
    },
  ],
  ['GET /elder_care/facilities/docs/csv/get_pdf', 'staff', (call: Call) => ({ url: docOf(call).media })],
  ['GET /ec/refresh_external_doc', 'staff', ok],
  [
    'POST /ec/total_pages_in_pdf',
    'staff',
    ({ files }: Call) => ({ total_pages: pagesIn(files.file?.data ?? refuse(422, 'Please choose a file.')) }),
  ],
  [
    'POST /elder_care/facilities/update_care_setting_calendar',
    'staff',
    ({ world, communityId, input }: Call) => {
      Object.assign(world.communities.get(communityId)?.settings ?? {}, {
        care_setting_calendar: isTrue(input.care_setting_calendar),
      });
      return ok;
    },
  ],
  [
    'GET /get_reference_csv',
    'anyone',
    new FileAnswer(
      'text/csv',
      'date,meal,dishes\n2026-01-05,Lunch,"Tomato soup, Grilled cheese"\n2026-01-05,Dinner,"Roast chicken, Green beans"\n',
    ),
  ],
];
