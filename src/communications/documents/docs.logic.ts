import { type Id, sameId } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';
import { type ClockReading, clockReading } from '@/core/time/clockReading';

export type Tab = 'DINING' | 'CALENDAR' | 'PHOTOS' | 'ARCHIVE' | 'WEB_FAVOURITES';
export type Kind = 'PDF' | 'URL' | 'API' | 'CSV';
/** A care setting's id; 0: the whole community. */
export type SectionId = Id | number;

/** An outside provider of dining menus. */
export interface Provider {
  id: Id;
  name?: string;
  external_type?: string;
}

/** Which type of document the TVs take for a tab, in one care setting or (0) in the whole community. */
export type ActiveKind = [tab: string, group_id: SectionId | null, content_type: string];

const kinds: Partial<Record<string, Kind>> = {
  file: 'PDF',
  url: 'URL',
  grove: 'API',
  emenu: 'API',
  file_csv: 'CSV',
};
export const kindOf = (doc: Pick<communicationDoc, 'content_type'>) => kinds[doc.content_type];

export const WHOLE_COMMUNITY = 0;

export const kindsOffered = (tab: Tab, providers: readonly Provider[]): Kind[] => [
  'PDF',
  'URL',
  ...(tab === 'DINING' && providers.length ? (['API'] as const) : []),
  ...(tab === 'DINING' || tab === 'ARCHIVE' ? (['CSV'] as const) : []),
];

export const sectionOf = ({ group_id }: Pick<communicationDoc, 'group_id'>) => group_id ?? WHOLE_COMMUNITY;

export const docsIn = (docs: readonly communicationDoc[], tab: Tab, section: SectionId) =>
  tab === 'ARCHIVE' ? docs : docs.filter((doc) => sameId(sectionOf(doc), section));

const isOf =
  (tab: string, section: SectionId) =>
  ([type, group]: ActiveKind) =>
    type === tab && sameId(group ?? WHOLE_COMMUNITY, section);

export const isTypeActive = (active: readonly ActiveKind[], tab: Tab, section: SectionId, kind: Kind) =>
  active.filter(isOf(tab, section)).some(([, , content_type]) => kinds[content_type] === kind);

/** The lists after a document was made the one that is shown for its tab and care setting. */
export function activated(docs: readonly communicationDoc[], active: readonly ActiveKind[], doc: communicationDoc) {
  const { id, type, content_type } = doc;
  const section = sectionOf(doc);
  const isRival = (other: communicationDoc) => other.type === type && sameId(sectionOf(other), section);
  return {
    docs: docs.map((other) => (isRival(other) ? { ...other, active: sameId(other.id, id) } : other)),
    active: [
      ...active.filter((kind) => !isOf(type, section)(kind)),
      [type, section, content_type] satisfies ActiveKind,
    ],
  };
}

/** PDFs with dates take turns; of the others, the chosen one is shown. */
export function isShown(doc: communicationDoc, tab: Tab, pdfsAreShown: boolean, now: ClockReading) {
  if (doc.content_type !== 'file' || tab === 'PHOTOS') return Boolean(doc.active);
  const [start, end] = [clockReading(doc.start_date), clockReading(doc.end_date)];
  return pdfsAreShown && start !== undefined && end !== undefined && start <= now && now <= end;
}

export const isProvided = (doc: communicationDoc) => kindOf(doc) === 'API';

/** The question before a document is archived or, in the archive, deleted for good. */
export function removalQuestion(doc: communicationDoc, tab: Tab, shown: boolean) {
  if (isProvided(doc))
    return {
      heading: 'Are you sure?',
      body: ['This action cannot be undone.'],
      submitTxt: 'Reset',
      cancelTxt: 'Cancel',
    };
  const verb = tab === 'ARCHIVE' ? 'Delete' : 'Archive';
  return {
    heading: `${verb} ${kindOf(doc)}?`,
    body: [
      shown
        ? 'You are trying to delete the active document. Do you want to continue?'
        : `Are you sure you want to ${verb.toLowerCase()} this ${kindOf(doc)}?`,
    ],
    submitTxt: verb,
    cancelTxt: 'Cancel',
  };
}

/** The same for a menu in a table. */
export const csvQuestion = (isOnlySource: boolean) => ({
  heading: 'Delete CSV?',
  body: [
    isOnlySource
      ? 'CSV is currently the active source for the Dining Menu. Deleting this CSV will remove the Dining Menu tile from all residents’ TVs.'
      : 'Are you sure you want to delete this CSV?',
  ],
  submitTxt: 'Delete CSV',
  cancelTxt: 'Cancel',
});
