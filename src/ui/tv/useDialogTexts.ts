import { useEffect, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { log } from '@/core/logging/log';

/** The server's texts for a dialog, loaded when it first opens. Without them it can still be read and closed. */
export function useDialogTexts<Texts>(screen: string, isOpen: boolean | undefined) {
  const [state, setState] = useState<{ loaded: boolean; texts?: Texts }>({ loaded: false });
  const wanted = Boolean(isOpen) && !state.loaded;
  useEffect(() => {
    if (!wanted) return;
    void appServerApi.getPrefsOptions<Texts>(screen).then((answer) => {
      if (!answer.ok) log.error('Error loading prefs/options.', screen);
      setState({ loaded: true, texts: answer.ok ? answer.data : undefined });
    });
  }, [screen, wanted]);
  return { texts: state.texts, loading: wanted };
}
