/*
 * Loads the questions of one kind for a room, tracks what the user picks and saves the difference.
 * `first` is what the page starts with and `stored` what the server has; the two can differ, since
 * a suggestion is shown before it is saved. Picks lie over `first` in `chosen`, until a save
 * succeeds and both take them over.
 */
import { useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { useBusy } from '@/core/routes/useBusy';

import type { FeedRoom } from '../useFeedRoom';
import { type Choices, differ, firstChoices, settingsOf, toChoice, unchanged } from './choice.logic';
import { eventKinds, type EventKind, type EventTexts } from './eventKinds';
import { allSaved } from './roomSettings';

interface Loaded {
  texts: EventTexts;
  first: Choices;
  /** What the server has a setting for. */
  stored: Choices;
}

/** What is chosen for each event; `edit` starts from what the room has, else from what the server suggests. */
export function useEventChoices(kind: EventKind, { residentId, roomId }: FeedRoom, edit: boolean) {
  const { texts: screen, questions: list, read, save, what } = eventKinds[kind];
  const place = { resident_id: residentId, facility_sub_room_id: roomId };
  const load = useAnswer(
    async (): Promise<ServerResponse<Loaded>> => {
      // Without `edit` no settings are read, so `settings` below is empty and the server's
      // suggestions decide.
      const [texts, stored] = await Promise.all([
        appServerApi.getPrefsOptions<EventTexts>(screen),
        edit ? read(place) : undefined,
      ]);
      if (!texts.ok) return texts;
      if (stored && !stored.ok) return stored;
      const settings = stored?.data.data ?? [];
      const data = {
        texts: texts.data,
        first: firstChoices(texts.data[list] ?? [], settings),
        stored: Object.fromEntries(settings.map((setting) => [setting.event_type, toChoice(setting)])),
      };
      return { ok: true, status: 200, data };
    },
    roomId,
    edit,
  );
  const [chosen, setChosen] = useState<Choices>({});
  const { busy, cover } = useBusy();
  const { texts = {}, first = {}, stored = {} } = load.data ?? {};
  const choices = { ...first, ...chosen };
  const questions = texts[list] ?? [];
  const some = Object.values(choices).some((choice) => choice !== undefined && choice !== 'never');

  return {
    load,
    texts,
    questions,
    choices,
    saving: busy,
    dirty: differ(chosen, stored),
    /** Whether the user wants to be notified of one of the events. */
    notifies: kind === 'notifications' && some,
    choose: (event: string, option: string) => setChosen({ ...chosen, [event]: option }),
    async save() {
      // Goes through `toChoice` so that both sides have the same form: "never" became `enable:
      // false` with the frequency `once`, and must compare as `never`, not as `once`. A suggestion
      // that the server has no setting for is sent too, as it differs from undefined.
      const changes = settingsOf(questions, choices).filter((one) => toChoice(one) !== stored[one.event_type]);
      const requests = changes.map((setting) => save(place, setting));
      const readAgain = () => {
        // Only `stored` is cut down; `chosen` is left alone, so the user's picks stay on the page.
        load.update((before) => ({ ...before, stored: unchanged(before.stored, choices) }));
        void load.reload();
      };
      const done = await cover(allSaved(what, requests, readAgain));
      if (!done) return false;
      // Both take the shown choices before `chosen` is emptied, so nothing on the page jumps back.
      load.update((before) => ({ ...before, first: choices, stored: choices }));
      setChosen({});
      return true;
    },
  };
}

export type EventChoices = ReturnType<typeof useEventChoices>;
