/*
 * Offers links on a TV to its community's dining menu and activities calendar, and seeds a
 * community with a file for both and a web page. The panel asks `shown` for one document per tab,
 * and `shown` narrows by community, type and group before dates count.
 */
import type { Document } from '../world/careRecords';
import { at, now, wallClock } from '../world/clock';
import type { Panel, Place, Tv } from './subject';

/** The document that the TVs of a care setting take for a tab. PDFs take turns by their dates. */
const shown = ({ service: { world }, resident }: Tv, type: string): Document | undefined => {
  const { community_id } = resident;
  // Only the calendar can differ by care setting; a menu comes from group '0'.
  const byCareSetting = type === 'CALENDAR' && world.communities.get(community_id)?.settings.care_setting_calendar;
  const careSetting = world.groups.where({ care_setting: true }).find(({ members }) => members.includes(resident.id));
  const group_id = byCareSetting ? (careSetting?.id ?? '') : '0';
  // The active document settles the kind of content. If it's a file, it only opens the search by
  // date below, which doesn't ask for `active`, so another file may be the one shown.
  const chosen = world.documents.find({ community_id, type, group_id, active: true });
  if (chosen?.content_type !== 'file') return chosen?.archived ? undefined : chosen;
  const today = wallClock(now());
  return world.documents
    .where({ community_id, type, group_id, content_type: 'file', archived: false })
    .find(({ start_date, end_date }) => start_date <= today && today <= end_date);
};

export const communications = {
  mapleCourt: ({ world, court }: Place) => {
    // `at` counts days back, so this runs from two days ago through four days ahead: 2 + 1 + 4 = 7
    // days, the last one up to its final second.
    const week = { start_date: wallClock(at(2, '00:00')), end_date: wallClock(at(-4, '23:59').set({ second: 59 })) };
    const document = (type: string, name: string, media: string) =>
      world.documents.add({
        ...week,
        community_id: court.id,
        type,
        content_type: 'file',
        name,
        url: '',
        media,
        total_pages: 7,
        start_dates: [],
        end_dates: [],
        group_id: '0',
        active: true,
        archived: false,
        is_connected: false,
      });
    document('DINING', 'This Week’s Menu.pdf', '/documents/menu.pdf');
    document('CALENDAR', 'Activities.pdf', '/documents/activities.pdf');
    world.webPages.add({
      community_id: court.id,
      name: 'Springfield Library',
      url: 'https://library.example.com',
      active: true,
    });
  },

  panel: (tv: Tv): Panel | undefined => {
    const links = Object.entries({ DINING: 'Dining Menu', CALENDAR: 'Calendar' }).flatMap(([type, title]) => {
      const doc = shown(tv, type);
      // A tab without a document adds no link, and without links there is no panel.
      return doc ? [{ text: `${title}: ${doc.name || doc.content_type}`, address: doc.media || doc.url }] : [];
    });
    return links.length ? { title: 'Menu and Calendar', links } : undefined;
  },
};
