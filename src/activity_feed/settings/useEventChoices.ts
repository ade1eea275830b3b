import { useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';

import type { FeedRoom } from '../useFeedRoom';
import { type Choices, differ, firstChoices, settingsOf } from './choice.logic';
import { eventKinds, type EventKind, type EventTexts } from './eventKinds';
import { allSaved } from './roomSettings';

interface Loaded {
  texts: EventTexts;
  saved: Choices;
}

/** What is chosen for each event; `edit` starts from what the room has, else from what the server suggests. */
export function useEventChoices(kind: EventKind, { residentId, roomId }: FeedRoom, edit: boolean) {
  const { texts: screen, questions: list, read, save, what } = eventKinds[kind];
  const place = { resident_id: residentId, facility_sub_room_id: roomId };
  const load = useAnswer(
    async (): Promise<ServerResponse<Loaded>> => {
      const [texts, stored] = await Promise.all([
        appServerApi.getPrefsOptions<EventTexts>(screen),
        edit ? read(place) : undefined,
      ]);
      if (!texts.ok) return texts;
      if (stored && !stored.ok) return stored;
      const saved = firstChoices(texts.data[list] ?? [], stored?.data.data);
      return { ok: true, status: 200, data: { texts: texts.data, saved } };
    },
    roomId,
    edit,
  );
  const [chosen, setChosen] = useState<Choices>({});
  const [saving, setSaving] = useState(false);
  const { texts = {}, saved = {} } = load.data ?? {};
  const choices = { ...saved, ...chosen };
  const questions = texts[list] ?? [];
  const some = Object.values(choices).some((choice) => choice !== undefined && choice !== 'never');

  return {
    load,
    texts,
    questions,
    choices,
    saving,
    dirty: differ(choices, saved),
    /** Whether the user wants to be notified of one of the events. */
    notifies: kind === 'notifications' && some,
    choose: (event: string, option: string) => setChosen({ ...chosen, [event]: option }),
    async save() {
      setSaving(true);
      const requests = settingsOf(questions, choices).map((setting) => save(place, setting));
      const done = await allSaved(what, requests, load.reload);
      setSaving(false);
      if (done) load.update((before) => ({ ...before, saved: choices }));
      return done;
    },
  };
}

export type EventChoices = ReturnType<typeof useEventChoices>;
