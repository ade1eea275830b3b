import { useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { tellError, tellFailure } from '@/core/dialogs/tell';
import { asAnswer } from '@/core/http/readPages';
import { useAnswerAbout } from '@/core/http/useAnswer';
import { useInTurn } from '@/core/http/useInTurn';
import { sameId } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';

import { useOnce } from '../useOnce';
import { changeWebPage, readWebPages } from './webPages';

const none: webFav[] = [];

/** The web pages that residents may open on their TVs; asked for when they are wanted, and kept once there are any. */
export function useWebFavourites(wanted: boolean) {
  const { working, once } = useOnce();
  const [listed, setListed] = useState(false);
  const asked = wanted || listed;
  const { data, update, ...load } = useAnswerAbout(asked ? 'asked' : '', async (again) => {
    if (!asked) return { ok: true as const, data: none };
    const answer = asAnswer(await readWebPages());
    if (answer.ok) setListed(answer.data.length > 0);
    // What was just said of a change stays: the page itself says that the list is missing.
    if (!answer.ok && !again && !data) tellError('Error loading favourite webpages.');
    return answer;
  });
  const reload = useInTurn(load.reload);
  useBus({ FAV_WEBPAGE_UPDATED: () => void reload() });

  const onToggle = (page: webFav) =>
    once(async () => {
      const active = !page.active;
      const answer = await changeWebPage(page.id, { active });
      if (answer.ok) return update((pages) => pages.map((one) => (sameId(one.id, page.id) ? { ...one, active } : one)));
      tellFailure(answer, 'Error updating favourite webpage.');
      return answer.reason === 'notSent' ? undefined : reload();
    });
  return { pages: data ?? none, failed: load.failed, reload, busy: working || load.loading, onToggle };
}
