import { useState } from 'react';

import { useAppSelector } from '@/core/store/appStore';

import { useChime } from '../useChime';
import type { NotifyContext } from './contexts';
import { idsIn, SMS } from './notifyTypes.logic';

const DIGITS = 10;

export function useNotifyTypes({ texts, read, write }: NotifyContext) {
  const { notifyOptions: options = [], notifyType, reminderSMSOther = '' } = useAppSelector(read) ?? {};
  const chime = useChime();
  const ids = idsIn(notifyType);
  const number = texts ? reminderSMSOther : '';
  const [checked, setChecked] = useState(false);

  const choose = (chosen: string[], rest: { reminderSMSOther?: string } = {}) =>
    write({
      notifyType: chosen.join(','),
      selectedNotifyTypes: options.filter(({ id }) => chosen.includes(id)),
      ...rest,
    });
  const without = (id: string) => ids.filter((one) => one !== id);
  const toggle = (id: string) => {
    if (ids.includes(id)) choose(without(id));
    else if (id !== SMS || number.length === DIGITS) choose([...ids, id]);
    else setChecked(true);
  };
  /** The message goes where the number says: a whole one chooses it. */
  const type = (typed: string) => {
    setChecked(true);
    if (texts) choose([...without(SMS), ...(typed.length === DIGITS ? [SMS] : [])], { reminderSMSOther: typed });
  };
  const isWrong = number.length === DIGITS ? false : number !== '' || ids.includes(SMS);
  /** Gives back whether the choices can be used. */
  const check = () => {
    setChecked(true);
    return !texts || !isWrong;
  };
  return {
    options,
    isChosen: (id: string) => ids.includes(id),
    toggle,
    chime,
    number,
    type,
    check,
    error: checked && isWrong && texts ? 'Invalid Phone Number Added.' : '',
  };
}
