import { inTurn } from '@/core/http/inTurn';

/** Long enough for somebody to go on typing. */
const PAUSE = 500;

/** Saves what was typed once it has stood for a moment: one save at a time, and the newest values last. */
export function saveTyped<Values>(save: (values: Values) => Promise<unknown>) {
  const saveInTurn = inTurn(save);
  let typed: { values: Values } | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** Doesn't wait for the moment to pass. */
  const flush = () => {
    clearTimeout(timer);
    if (!typed) return;
    const { values } = typed;
    typed = undefined;
    void saveInTurn(values);
  };
  return {
    change(values: Values) {
      typed = { values };
      clearTimeout(timer);
      timer = setTimeout(flush, PAUSE);
    },
    flush,
  };
}
