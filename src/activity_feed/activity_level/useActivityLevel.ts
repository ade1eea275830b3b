/*
 * Loads the texts of the activity level questions and, when editing, a room's stored settings,
 * then merges them with what the user picks on screen. The merge happens in answersOver, which
 * runs on each render over the loaded settings and once more in save over freshly read ones.
 * Picked options and the written message live in local state and are sent nowhere until save is
 * called.
 */
import { useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { type Place, roomApi } from '@/core/api/roomApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';

import { type Choices, differ } from '../settings/choice.logic';
import { allSaved } from '../settings/roomSettings';
import { saveEntry } from '../setup/saveSetup';
import { firstLevels, levelEntries, type LevelTexts, SITTING, type Stored } from './level.logic';
import type { TvMessageText } from './TvMessage';

/**
 * Asks for the four groups of settings at the same time and succeeds only as a whole. If several
 * fail, the caller gets the first failure in the order level, sitting, notifications, pictures.
 */
export async function readLevels(place: Place): Promise<ServerResponse<Stored>> {
  const [level, sitting, notifications, pictures] = await Promise.all([
    roomApi.getActivityLevelSettings(place),
    roomApi.getHealthySittingMinutes(place),
    roomApi.getActivityFeedSettings(place),
    roomApi.getActivityFeedPicSettings(place),
  ]);
  if (!level.ok) return level;
  if (!sitting.ok) return sitting;
  if (!notifications.ok) return notifications;
  if (!pictures.ok) return pictures;
  const data = {
    level: level.data,
    minutes: sitting.data.healthy_sitting_max_mins,
    notifications: notifications.data.data,
    pictures: pictures.data.data,
  };
  return { ok: true, status: 200, data };
}

/** How long is too long in a room, and what happens then. */
export function useActivityLevel(place: Place, edit: boolean, passive: boolean) {
  const load = useAnswer(
    async (): Promise<ServerResponse<{ texts: LevelTexts; stored?: Stored }>> => {
      const texts = await appServerApi.getPrefsOptions<LevelTexts>(
        'activity_feed_wellness_actions_notifications_screen',
      );
      // A first setup has nothing stored, so no room request is made and stored stays undefined
      // through the checks below.
      const stored = edit ? await readLevels(place) : undefined;
      if (!texts.ok) return texts;
      if (stored && !stored.ok) return stored;
      return { ok: true, status: 200, data: { texts: texts.data, stored: stored?.data } };
    },
    place.facility_sub_room_id,
    edit,
  );
  const { texts = {}, stored } = load.data ?? {};
  const questions = Object.values(texts).flatMap(({ settings = [] }) => settings);
  const form = questions.find(({ type }) => type === 'form');
  const usual = { title: form?.msg_title ?? '', message: form?.msg_desc ?? '' };
  const [chosen, setChosen] = useState<Choices>({});
  const [written, setWritten] = useState<TvMessageText>();
  const [saving, setSaving] = useState(false);
  /** What was chosen and written here, on top of what a room has. */
  const answersOver = (held: Stored | undefined) => {
    const first = firstLevels(texts, held);
    // Later spreads win: a picked option replaces the starting one, and a passive first setup
    // forces message to 'never' even over a picked option.
    const choices: Choices = { ...first, ...chosen, ...(passive && !edit ? { message: 'never' } : null) };
    // A written message replaces title and text together. Without one, each falls back on its own,
    // and because of || an empty stored title also gives way to the usual one.
    const message = written ?? {
      title: held?.level.msg_title || usual.title,
      message: held?.level.msg_desc || usual.message,
    };
    return { first, choices, message, entries: levelEntries(texts, choices, message) };
  };
  const { first, choices, message, entries } = answersOver(stored);

  return {
    load,
    texts,
    choices,
    message,
    usual,
    saving,
    entries,
    dirty: differ(choices, first),
    choose: (category: string, option: string) => setChosen({ ...chosen, [category]: option }),
    setMessage: setWritten,
    async save() {
      setSaving(true);
      // Settings are read again so that the answers are laid over what the room holds now, not
      // over what was loaded when the screen opened. If this read fails, no requests are built,
      // allSaved is skipped and the result is false.
      const now = await readLevels(place);
      const all = now.ok ? Object.values(answersOver(now.data).entries).flat() : [];
      const sitting_time = all.filter(({ category }) => category === 'sitting_time');
      const actions = all.filter(({ event_type }) => event_type === SITTING);
      // The sitting_time entries travel along with each SITTING entry, and an entry for which
      // saveEntry returns nothing drops out of the list.
      const requests = actions.flatMap((entry) => saveEntry(place, entry, { sitting_time }) ?? []);
      const saved = now.ok && (await allSaved('Action Level settings.', requests, load.reload));
      setSaving(false);
      return saved;
    },
  };
}
