import { addFeed } from '../world/buildCare';
import { at } from '../world/clock';
import { settingsOf } from '../world/world';
import type { Place } from './subject';

const placeOf = ({ world, named }: Place, resident: string, name = 'Living Room') =>
  world.subRooms.find({ room_id: named(resident).room_id, name })!;

export const feed = {
  roads: (place: Place) => addFeed(place.world, placeOf(place, 'Ann Lee')),

  mapleCourt: (place: Place) => {
    const { world, named } = place;
    addFeed(world, placeOf(place, 'Ann Lee', 'Bedroom'), 3, false);
    for (const name of ['Grace Holt', 'Rosa Marin', 'Henry Odell']) addFeed(world, placeOf(place, name), 3);
    addFeed(world, placeOf(place, 'Joan Ellis'));
    addFeed(world, placeOf(place, 'Joan Ellis', 'Kitchen'), 6, false);

    for (const kind of ['cough', 'sneeze']) {
      const days = settingsOf(world, 'health', named('Ann Lee').id, kind);
      for (let day = 0; day < 7; day++) days[at(day, '12:00').toISODate() ?? ''] = String((day * 3 + kind.length) % 4);
    }
  },
};
