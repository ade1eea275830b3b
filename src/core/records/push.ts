/** A push as the phone or browser hands it on. */
export type PushMessage = {
  data?: {
    type?: string;
    /** JSON. */
    payload?: string;
  };
  notification?: { title?: string; body?: string };
  foreground?: boolean;
  /** The user opened it. */
  userInteraction?: boolean;
};
