import { useAppSelector } from '@/core/store/appStore';

import { useChime } from '../useChime';
import type { NotifyContext } from './contexts';

export function useNotifyTypes(context: NotifyContext) {
  const { notifyOptions: options = [], selectedNotifyTypes: chosen = [] } = useAppSelector(context.read) ?? {};
  const chime = useChime();
  const isChosen = (id: string) => chosen.some((option) => option.id === id);

  const toggle = (id: string) => {
    // A text message needs a number, and nobody asks for one here.
    const added = options.filter((option) => option.id === id && id !== 'SMS_OTHER');
    const selectedNotifyTypes = isChosen(id) ? chosen.filter((option) => option.id !== id) : [...chosen, ...added];
    context.write({ selectedNotifyTypes, notifyType: selectedNotifyTypes.map((option) => option.id).join(',') });
  };

  return { options, isChosen, toggle, chime };
}
