import { useEffect, useRef } from 'react';

import type { BusMap, BusMessage } from './busMap';
import { messageService } from './messageService';

export type BusHandlers = {
  [Type in keyof BusMap]?: (payload: BusMap[Type], message: BusMessage<Type>) => void;
};

function deliver(handlers: BusHandlers, message: BusMessage) {
  const handler = handlers[message.type as keyof BusMap] as
    | ((payload: unknown, message: BusMessage) => void)
    | undefined;
  handler?.(message.payload, message);
}

/** Handles the given message types until the returned function is called. */
export function onBus(handlers: BusHandlers) {
  const subscription = messageService.listen().subscribe((message) => deliver(handlers, message));
  return () => subscription.unsubscribe();
}

/** Handles the given message types while the component is shown, always with its newest handlers. */
export function useBus(handlers: BusHandlers) {
  const newest = useRef(handlers);
  useEffect(() => {
    newest.current = handlers;
  });
  useEffect(() => {
    const subscription = messageService.listen().subscribe((message) => deliver(newest.current, message));
    return () => subscription.unsubscribe();
  }, []);
}
