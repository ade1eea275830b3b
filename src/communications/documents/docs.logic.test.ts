/*
 * Checks the pure rules for which document a tab shows. Choosing one moves the active mark and the
 * active content type within its own type and care setting, a document without a care setting
 * counts for the whole community, and the removal question depends on whether the document is
 * shown now. Lists and clock readings come in as plain arguments, so no server, store or real
 * clock takes part.
 */
import type { communicationDoc } from '@/core/records/community';

import { activated, type ActiveKind, docsIn, isShown, isTypeActive, removalQuestion, type Tab } from './docs.logic';

const doc = (id: string, fields: Partial<communicationDoc> = {}): communicationDoc => ({
  id,
  type: 'CALENDAR',
  content_type: 'file',
  group_id: '7',
  ...fields,
});

test('what is chosen for one care setting changes nothing in the others', () => {
  const docs = [doc('1', { active: true }), doc('2'), doc('3', { group_id: '8', active: true })];
  const active: ActiveKind[] = [
    ['CALENDAR', '7', 'url'],
    ['CALENDAR', '8', 'file'],
  ];
  // Document 2 shares type CALENDAR and group '7' with document 1, so 1 turns false and 2 true; 3
  // belongs to group '8' and keeps its mark.
  const next = activated(docs, active, docs[1]!);
  expect(next.docs.map((one) => one.active)).toEqual([false, true, true]);
  // The entry with 'url' for group '7' has given way to one with 'file', which reads as PDF.
  expect(isTypeActive(next.active, 'CALENDAR', 7, 'PDF')).toBe(true);
  expect(isTypeActive(next.active, 'CALENDAR', 7, 'URL')).toBe(false);
  expect(isTypeActive(next.active, 'CALENDAR', 8, 'PDF')).toBe(true);
  // No document here has section 0, so a normal tab finds none, while the archive ignores the
  // section.
  expect(docsIn(docs, 'CALENDAR', 0)).toEqual([]);
  expect(docsIn(docs, 'ARCHIVE', 0)).toEqual(docs);
});

test('what names no care setting is of the whole community', () => {
  // A null group is read as 0, so the old null entry is recognised and replaced instead of staying
  // beside the new one.
  const next = activated([doc('1', { group_id: null })], [['CALENDAR', null, 'url']], doc('1', { group_id: null }));
  expect(next).toMatchObject({ docs: [{ active: true }], active: [['CALENDAR', 0, 'file']] });
});

const week = { start_date: '2030-05-01T00:00:00Z', end_date: '2030-05-07T23:59:59Z' };

// Both ends of the range count: 23:59:30 on the last day still lies before 23:59:59, and midnight
// after it is too late. The dates matter just for files outside PHOTOS; photos and web pages go by
// `active`.
test.each<[string, communicationDoc, Tab, boolean, string, boolean]>([
  ['a PDF in its last minute', doc('1', week), 'DINING', true, '2030-05-07T23:59:30', true],
  ['a PDF whose days are over', doc('1', week), 'DINING', true, '2030-05-08T00:00:00', false],
  ['a PDF where web pages are shown', doc('1', week), 'DINING', false, '2030-05-03T12:00:00', false],
  ['a PDF without days', doc('1', { active: true }), 'DINING', true, '2030-05-03T12:00:00', false],
  ['the chosen photos', doc('1', { active: true }), 'PHOTOS', false, '2030-05-03T12:00:00', true],
  ['the chosen web page', doc('1', { content_type: 'url', active: true }), 'DINING', true, '2030-05-03T12:00:00', true],
])('before %s goes, staff hear whether it is shown', (_, given, tab, pdfsAreShown, now, shown) => {
  expect(isShown(given, tab, pdfsAreShown, now)).toBe(shown);
  expect(removalQuestion(given, tab, shown).body[0]).toMatch(shown ? /the active document/ : /^Are you sure/);
});
