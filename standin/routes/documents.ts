/*
 * Keeps the documents of a community, such as menus and calendars, from upload to deletion. An
 * upload is examined first: pages of a PDF are counted, a menu table is read for its days, and a
 * period already taken is refused. Only then is the file stored and the record added, inactive at
 * first. Documents that share a community, type and group_id compete with each other, both for
 * days and for being the active one.
 */
import { inflateSync } from 'node:zlib';

import { FileAnswer, isNothing, isTrue, notFound, ok, page, refuse, type Call, type Route } from '../http/route';
import { simplePdf } from '../pictures/pdf';
import type { Document } from '../world/careRecords';
import { fromWallClock, iso } from '../world/clock';

const docOf = ({ world, input }: Call): Document => world.documents.get(input.doc_id) ?? notFound();
/**
 * Dates that weren't given are stored as '', which refuseTakenDays takes to mean that there is no
 * period.
 */
const orEmpty = (text: string | undefined) => (isNothing(text) ? '' : (text as string));

/**
 * The \b keeps /Type /Pages from counting, as that entry stands for the tree and not for a page.
 * One such entry and three of /Type /Page give 3.
 */
const pageEntries = (text: string) => text.match(/\/Type\s*\/Page\b/g)?.length ?? 0;
const unpacked = (stream: string) => {
  try {
    return inflateSync(Buffer.from(stream, 'latin1')).toString('latin1');
  } catch {
    // A stream that can't be unpacked adds no pages, so the rest of the file can still be counted.
    return '';
  }
};

/** Pages are counted by their own entries in the file, which many programs pack. */
function pagesIn(file: Buffer) {
  // latin1 turns each byte into one character and back again, so the packed streams survive the
  // trip through text. With utf8 their bytes would be altered.
  const text = file.toString('latin1');
  // The match ends right after the line break behind 'stream', where the data begins: a match at
  // 100 that is 40 long means data from 140 on, up to the next 'endstream'.
  const packed = [...text.matchAll(/\/ObjStm\b[^>]*>>\s*stream\r?\n/g)].map(({ index, 0: { length } }) =>
    unpacked(text.slice(index + length, text.indexOf('endstream', index))),
  );
  const count = [text, ...packed].reduce((sum, part) => sum + pageEntries(part), 0);
  // A count of 0 is refused as well, so callers get at least 1.
  return text.startsWith('%PDF-') && count ? count : refuse(422, 'This file can’t be read.');
}

/**
 * A soft delete leaves the active flag of the record as it was, so it is masked here for archived
 * documents.
 */
const docFor = ({ media, active, ...doc }: Document) => ({
  ...doc,
  active: active && !doc.archived,
  media: { url: media },
});

const docs = ({ world, communityId, input }: Call) => {
  const all = world.documents.where({ community_id: communityId });
  const found = all.filter(
    (doc) => doc.archived === isTrue(input.archived) && (isNothing(input.doc_type) || doc.type === input.doc_type),
  );
  // The active types are taken from all documents of the community, not from the filtered page, so
  // a client learns what is shown in other tabs too.
  return {
    docs: page(found.reverse(), input).map(docFor),
    active_content_types: all.filter((doc) => doc.active).map((doc) => [doc.type, doc.group_id, doc.content_type]),
  };
};

/**
 * Both readMenu and the reference file at the end use this, so the example handed out passes the
 * check of the first row.
 */
const COLUMNS = 'date,meal,dishes';

/** The days that a menu in a table covers, or what is wrong with it. */
function readMenu(table: string) {
  const [columns = '', ...rows] = table.trim().split(/\r?\n/);
  // Only the text before the first comma is read, so commas within the dishes do no harm.
  const days = rows.map((row) => fromWallClock(row.split(',')[0] ?? ''));
  // All problems are gathered and reported together. Rows are numbered as in the file, from 1 with
  // the header first, so index 0 is row 2.
  const problems = [
    ...(columns.replaceAll(' ', '').toLowerCase() === COLUMNS ? [] : [`The first row must be ${COLUMNS}`]),
    ...(rows.length ? [] : ['There are no meals']),
    ...days.flatMap((day, index) => (day.isValid ? [] : [`Row ${index + 2} has no date`])),
  ];
  if (problems.length) return refuse(422, problems.join(';'));
  // Rows may come in any order, so they are sorted to find the first and last day. Invalid dates
  // have been refused by now, and at least one row exists, which the ! below relies on.
  days.sort((a, b) => a.toMillis() - b.toMillis());
  return { start_dates: [iso(days[0]!)], end_dates: [iso(days.at(-1)!)] };
}

/** Two PDFs of one calendar can't share a day. */
function refuseTakenDays(
  { world }: Call,
  { id, community_id, type, group_id, start_date, end_date }: Omit<Document, 'id'> & { id?: string },
) {
  // A document with an open end on either side takes no days and is let through.
  if (!start_date || !end_date) return;
  // Both end days count. A document from 2026-01-05 to 2026-01-10 clashes with one that starts on
  // 2026-01-10, but not with one from 2026-01-11. The dates are compared as text, which works as
  // long as all are written year first. Leaving out the document's own id lets it keep its days in
  // an update.
  const taken = world.documents
    .where({ community_id, type, group_id, archived: false })
    .some((doc) => doc.id !== id && doc.start_date && doc.start_date <= end_date && start_date <= doc.end_date);
  if (taken) refuse(422, 'Another document is shown on some of these days.');
}

const add = (call: Call) => {
  const { world, communityId, input, files, service } = call;
  const { doc } = files;
  // A key can take the place of a file or an address. The record notes only that there was one, as
  // is_connected, not the key itself.
  const byKey = !isNothing(input.api_key);
  if (!doc && !input.url && !byKey) return refuse(422, 'Please choose a file.');
  const content_type = input.content_type ?? 'file';
  // readMenu's dates are spread after the empty lists and so replace them. Pages are counted only
  // for content of type 'file'; everything else gets 0.
  const fields = {
    community_id: communityId,
    type: input.doc_type ?? 'DINING',
    content_type,
    name: doc?.filename ?? input.name ?? '',
    url: input.url ?? '',
    media: '',
    start_date: orEmpty(input.start_date),
    end_date: orEmpty(input.end_date),
    total_pages: doc && content_type === 'file' ? pagesIn(doc.data) : 0,
    start_dates: [],
    end_dates: [],
    ...(doc && content_type === 'file_csv' && readMenu(doc.data.toString('utf8'))),
    group_id: input.group_id ?? '0',
    active: false,
    archived: false,
    is_connected: byKey,
  };
  // This has to come before media.keep, or a refused document would leave its file behind.
  refuseTakenDays(call, fields);
  return docFor(world.documents.add({ ...fields, media: doc ? service.media.keep(doc) : '' }));
};

/** One document of a tab and care setting is shown on the TVs at a time. */
const activate = (call: Call) => {
  const doc = docOf(call);
  const { community_id, type, group_id } = doc;
  // The comparison by identity needs the very objects that docOf finds. Switching one on switches
  // off the others in its group; switching one off leaves the group with none.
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
      const doc = docOf(call);
      const dates = { start_date: orEmpty(call.input.start_date), end_date: orEmpty(call.input.end_date) };
      // The check works on a copy that carries the new dates, so the stored document stays
      // unchanged when they are refused.
      refuseTakenDays(call, { ...doc, ...dates });
      Object.assign(doc, dates);
      return ok;
    },
  ],
  ['POST /elder_care/facilities/change_doc_active_status', 'staff', activate],
  [
    'DELETE /elder_care/facilities/delete_doc',
    'staff',
    (call: Call) => {
      const doc = docOf(call);
      // An archived document can still be listed and no longer blocks its days. Any other
      // delete_type removes the record altogether.
      if (call.input.delete_type === 'soft') doc.archived = true;
      else call.world.documents.remove(doc.id);
      return ok;
    },
  ],
  [
    'GET /elder_care/facilities/docs/csv/get_pdf',
    'staff',
    (call: Call) => {
      const { name } = docOf(call);
      // The PDF is made anew for each request and holds only this title, not the dishes.
      const data = simplePdf(`Menu: ${name}`);
      return { url: call.service.media.keep({ filename: `${name}.pdf`, type: 'application/pdf', data }) };
    },
  ],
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
      // For an unknown community the value goes to a throwaway object, and the answer is still ok.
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
      `${COLUMNS}\n2026-01-05,Lunch,"Tomato soup, Grilled cheese"\n2026-01-05,Dinner,"Roast chicken, Green beans"\n`,
    ),
  ],
];
