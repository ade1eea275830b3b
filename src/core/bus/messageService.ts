import type { BusMessage } from './busMap';

type BusListener = (message: BusMessage) => void;

interface Subscription {
  listener: BusListener;
  active: boolean;
}

let subscriptions: Subscription[] = [];

/**
 * The app-wide bus: what happened, told at once to whoever listens now, in the order of subscription. Nothing is stored.
 * A listener that fails is reported and stays subscribed; the others still hear the message.
 */
export const messageService = {
  send(message: BusMessage) {
    for (const subscription of subscriptions) {
      if (!subscription.active) continue;
      try {
        subscription.listener(message);
      } catch (error) {
        console.error(`A listener of "${message.type}" failed`, error);
      }
    }
  },

  listen() {
    return {
      subscribe(listener: BusListener) {
        const subscription = { listener, active: true };
        subscriptions = [...subscriptions, subscription];
        return {
          unsubscribe() {
            subscription.active = false;
            subscriptions = subscriptions.filter((other) => other !== subscription);
          },
        };
      },
    };
  },
};
