import { type ComponentType, type ReactNode, useEffect, useRef, useState } from 'react';

import { log } from '@/core/logging/log';

const TRY_AGAIN = 2000;

interface Options<Props> {
  /** What is shown until the code is there. */
  waiting?: (props: Props) => ReactNode;
  /** Without it, the code is asked for until it comes. */
  onMissing?: (props: Props) => void;
}

/**
 * A dialog whose code comes when it is first needed. Unlike React's own `lazy`, code that couldn't be had is asked for again
 * the next time, and the dialogs beside it go on: one lost file must not cost the calls that follow.
 */
export function late<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  { waiting, onMissing }: Options<Props> = {},
) {
  return function Late(props: Props) {
    const [Dialog, setDialog] = useState<ComponentType<Props>>();
    const first = useRef(props);
    useEffect(() => {
      let open = true;
      let timer: ReturnType<typeof setTimeout>;
      const get = () =>
        void load().then(
          (loaded) => open && setDialog(() => loaded.default),
          (error: unknown) => {
            log.error('The code of a dialog is missing', error);
            if (!open) return;
            if (onMissing) onMissing(first.current);
            else timer = setTimeout(get, TRY_AGAIN);
          },
        );
      get();
      return () => {
        open = false;
        clearTimeout(timer);
      };
    }, []);
    return Dialog ? <Dialog {...props} /> : waiting?.(props);
  };
}
