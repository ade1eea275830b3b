import type { ActivityLevelSettings } from '@/core/api/roomApi';
import type { SetupEntry } from '@/core/store/activityFeed';

import { type Choices, type EventSetting, firstChoices, toChoice, toSetting } from '../settings/choice.logic';
import type { Question } from '../settings/ChoiceCard';
import type { TvMessageText } from './TvMessage';

export const SITTING = 'user_sitting_prolonged';

/** One question; what is chosen is kept by its category. */
export interface LevelQuestion extends Question {
  category: 'sitting_time' | 'picture' | 'notification' | 'message';
  /** Besides, "form" for the message on the TV. */
  type?: string;
  msg_title?: string;
  msg_desc?: string;
}

interface LevelSection {
  /** "actions": they mean nothing without a sitting time. */
  id?: string;
  main_heading?: string;
  settings?: LevelQuestion[];
  no_indication_text?: string;
  bottom_text?: string;
}

export type LevelTexts = Readonly<Record<string, LevelSection>>;

export interface Stored {
  level: ActivityLevelSettings;
  minutes: number | undefined;
  pictures: readonly EventSetting[];
  notifications: readonly EventSetting[];
}

const storedChoices = ({ level, minutes, pictures, notifications }: Stored): Choices => {
  const of = (list: readonly EventSetting[]) => {
    const setting = list.find(({ event_type }) => event_type === SITTING);
    return setting && toChoice(setting);
  };
  return {
    sitting_time: minutes === undefined ? undefined : String(minutes),
    message: level.show_msg_on_tv ? 'once' : 'never',
    picture: of(pictures),
    notification: of(notifications),
  };
};

/** What is chosen at first, by category: what the room has, else what the server suggests. */
export function firstLevels(texts: LevelTexts, stored?: Stored): Choices {
  const known = stored ? storedChoices(stored) : {};
  const questions = Object.values(texts).flatMap(({ settings = [] }) => settings);
  return Object.fromEntries(
    questions.map((question) => [question.category, known[question.category] ?? firstChoices([question])[question.id]]),
  );
}

/** The answers of every section, as a set-up collects them. */
export const levelEntries = (texts: LevelTexts, choices: Choices, formData: TvMessageText) =>
  Object.fromEntries(
    Object.entries(texts).map(([key, { settings = [] }]) => [
      key,
      settings.flatMap(({ id, category }): SetupEntry[] => {
        const choice = choices[category];
        if (choice === undefined) return [];
        const entry = { ...toSetting(id, choice), category };
        return [category === 'message' && entry.enable ? { ...entry, formData } : entry];
      }),
    ]),
  );
