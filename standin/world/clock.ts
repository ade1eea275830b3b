import { DateTime, IANAZone } from 'luxon';

const HOUR = 3_600_000;

/** Asking for an offset takes long, and a world has thousands of times; it only ever changes on the hour. */
class CommunityZone extends IANAZone {
  private readonly offsets = new Map<number, number>();
  override offset(moment: number) {
    const hour = Math.floor(moment / HOUR) * HOUR;
    const known = this.offsets.get(hour) ?? super.offset(hour);
    this.offsets.set(hour, known);
    return known;
  }
}

const ZONE = new CommunityZone('America/New_York');

let ahead = 0;

/** Milliseconds since 1970 by the service's own clock. */
export const time = () => Date.now() + ahead;

/** Puts the clock at a moment, from which it runs on; a text without an offset is the community's time. Absent: the present. */
export const setClock = (moment?: string) => {
  const wanted = moment ? DateTime.fromISO(moment, { zone: ZONE }).toMillis() : Date.now();
  if (Number.isNaN(wanted)) throw new Error(`This is no moment: ${moment}`);
  ahead = wanted - Date.now();
  return ahead;
};

export const now = () => DateTime.fromMillis(time(), { zone: ZONE });

/** A moment of the past days (negative: to come), by the community's clock. */
export const at = (daysAgo: number, clock: string) => {
  const [hour, minute] = clock.split(':').map(Number);
  return now().minus({ days: daysAgo }).set({ hour, minute, second: 0, millisecond: 0 });
};

export const minutesAgo = (minutes: number) => now().minus({ minutes }).set({ second: 0, millisecond: 0 });

/** With its offset, as the servers write moments. */
export const iso = (moment: DateTime) => moment.toISO({ suppressMilliseconds: true }) ?? '';

/** The community's wall clock with a literal "Z", as dates of reminders travel. */
export const wallClock = (moment: DateTime) => moment.toFormat("yyyy-MM-dd'T'HH:mm:ss'Z'");

/** A wall clock text as the moment that it means in the community. */
export const fromWallClock = (text: string, zone: string | IANAZone = ZONE) =>
  DateTime.fromISO(text.replace(/Z$/, ''), { zone });

export const seconds = (moment = now()) => Math.floor(moment.toSeconds());
