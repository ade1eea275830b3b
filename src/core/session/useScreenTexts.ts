import { useEffect, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';

import { failWith } from './failures';

/** The server's texts for a screen; nothing until they have come. Without them the error screen stands in place of the app. */
export function useScreenTexts<Texts>(screen: string) {
  const [texts, setTexts] = useState<Texts>();
  useEffect(() => {
    const load = async () => {
      const response = await appServerApi.getPrefsOptions<Texts>(screen);
      if (!response.ok) throw new Error(`No texts for ${screen}`);
      setTexts(response.data);
    };
    load().catch(() => failWith('Error loading prefs/options.', load));
  }, [screen]);
  return texts;
}
