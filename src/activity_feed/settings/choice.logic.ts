import type { FeedEventSetting } from '@/core/records/activityFeed';

export interface Option {
  /** "never", or how often. */
  id: string;
  name: string;
  desc?: string;
  selected?: boolean;
}

export type Choices = Readonly<Record<string, string | undefined>>;
export type EventSetting = Pick<FeedEventSetting, 'event_type' | 'enable' | 'frequency'>;

/** "Never" is stored as a setting that is off. */
export const toSetting = (event_type: string, choice: string): EventSetting => ({
  event_type,
  enable: choice !== 'never',
  frequency: choice === 'never' ? 'once' : choice,
});

export const toChoice = ({ enable, frequency }: EventSetting) => (enable ? frequency : 'never');

interface Asked {
  id: string;
  options?: readonly Option[];
}

/** What is chosen at first: the stored setting where there is one, else what the server suggests. */
export const firstChoices = (events: readonly Asked[], stored: readonly EventSetting[] = []): Choices =>
  Object.fromEntries(
    events.map(({ id, options = [] }) => {
      const setting = stored.find(({ event_type }) => event_type === id);
      const wanted = setting && toChoice(setting);
      const chosen = wanted
        ? options.find((option) => option.id === wanted)
        : options.filter(({ selected }) => selected).at(-1);
      return [id, chosen?.id];
    }),
  );

/** An event without a choice is left out. */
export const settingsOf = (events: readonly Asked[], choices: Choices) =>
  events.flatMap(({ id }) => (choices[id] === undefined ? [] : [toSetting(id, choices[id])]));

type Settings = Readonly<Record<string, unknown>>;

/** The stored settings that the page hasn't changed. After a failed save the others are uncertain, and are sent again. */
export const unchanged = <Stored extends Settings>(stored: Stored, shown: Settings) =>
  Object.fromEntries(Object.entries(stored).filter(([id, value]) => value === shown[id])) as Stored;

export const differ = (one: Settings, other: Settings) => Object.keys(one).some((id) => one[id] !== other[id]);
