import { at, wallClock } from '../world/clock';
import type { Place } from './subject';

export const communications = {
  mapleCourt: ({ world, court }: Place) => {
    const week = { start_date: wallClock(at(2, '00:00')), end_date: wallClock(at(-5, '23:59')) };
    const document = (type: string, name: string, media: string) =>
      world.documents.add({
        ...week,
        community_id: court.id,
        type,
        content_type: 'file',
        name,
        url: '',
        media,
        total_pages: 1,
        group_id: '0',
        active: true,
        archived: false,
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
};
