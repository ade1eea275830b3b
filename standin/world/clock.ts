import { DateTime } from 'luxon';

const ZONE = 'America/New_York';

export const now = () => DateTime.now().setZone(ZONE);

/** A moment of the past days (negative: to come), by the community's clock. */
export const at = (daysAgo: number, time: string) => {
  const [hour, minute] = time.split(':').map(Number);
  return now().minus({ days: daysAgo }).set({ hour, minute, second: 0, millisecond: 0 });
};

export const minutesAgo = (minutes: number) => now().minus({ minutes }).set({ second: 0, millisecond: 0 });

/** With its offset, as the servers write moments. */
export const iso = (moment: DateTime) => moment.toISO({ suppressMilliseconds: true }) ?? '';

/** The community's wall clock with a literal "Z", as dates of reminders travel. */
export const wallClock = (moment: DateTime) => moment.toFormat("yyyy-MM-dd'T'HH:mm:ss'Z'");

/** A wall clock text as the moment that it means in the community. */
export const fromWallClock = (text: string, zone = ZONE) => DateTime.fromISO(text.replace(/Z$/, ''), { zone });

export const seconds = (moment: DateTime) => Math.floor(moment.toSeconds());
