import { useEffect, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerOnce } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';

import { failWith } from './failures';

/** The server's texts for a screen or a dialog, loaded when they are first wanted. What shows them must do without, too. */
export function useServerTexts<Texts>(screen: string, wanted = true) {
  const [asked, setAsked] = useState(wanted);
  if (wanted && !asked) setAsked(true);
  const { data: texts, failed } = useAnswerOnce(async (): Promise<ServerResponse<Texts | undefined>> => {
    if (!asked) return { ok: true, data: undefined };
    const answer = await appServerApi.getPrefsOptions<Texts>(screen);
    if (!answer.ok) log.error('Error loading prefs/options.', screen);
    return answer;
  }, asked);
  return { texts, loading: wanted && texts === undefined && !failed };
}

/** The texts of a screen that is nothing without them: if they can't be had, the error screen stands in place of the app. */
export function useNeededTexts<Texts>(screen: string, failure = 'Error loading prefs/options.') {
  const [texts, setTexts] = useState<Texts>();
  useEffect(() => {
    const load = async () => {
      const response = await appServerApi.getPrefsOptions<Texts>(screen);
      if (!response.ok) throw new Error(`No texts for ${screen}`);
      setTexts(response.data);
    };
    load().catch(() => failWith(failure, load));
  }, [screen, failure]);
  return texts;
}
