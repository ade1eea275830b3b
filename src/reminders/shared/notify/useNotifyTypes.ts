import { useEffect, useState } from 'react';

import { soundPlayer } from '@/core/media/soundPlayer';
import { useAppSelector } from '@/core/store/appStore';

import type { NotifyContext } from './contexts';

export function useNotifyTypes(context: NotifyContext) {
  const { notifyOptions: options = [], selectedNotifyTypes: chosen = [] } = useAppSelector(context.read) ?? {};
  const [chimePlaying, setChimePlaying] = useState(false);
  const isChosen = (id: string) => chosen.some((option) => option.id === id);

  useEffect(
    () => () => {
      soundPlayer.stopNotification();
      soundPlayer.stopWellnessNotification();
    },
    [],
  );

  const toggle = (id: string) => {
    // A text message needs a number, and nobody asks for one here.
    const added = options.filter((option) => option.id === id && id !== 'SMS_OTHER');
    const selectedNotifyTypes = isChosen(id) ? chosen.filter((option) => option.id !== id) : [...chosen, ...added];
    context.write({ selectedNotifyTypes, notifyType: selectedNotifyTypes.map((option) => option.id).join(',') });
  };

  const toggleChime = () => {
    if (chimePlaying) soundPlayer.stopNotification();
    else soundPlayer.playNotification(() => setChimePlaying(false));
    setChimePlaying(!chimePlaying);
  };
  return { options, isChosen, toggle, chimePlaying, toggleChime };
}
