export interface Push {
  data?: {
    type?: string;
    /** JSON. */
    payload?: string;
  };
  notification?: { title?: string; body?: string };
}

export interface PushHandlers {
  /** The name by which the push service knows this device. */
  token(token: string): void;
  inForeground(push: Push): void;
  /** The phone lets the app run until it has ended, for a call a minute longer. */
  inBackground(push: Push): void | Promise<unknown>;
  /** The user tapped it; it may have started the app. */
  opened(push: Push): void;
  failed(reason: unknown): void;
}

export interface LocalNotice {
  id: string;
  title: string;
  message: string;
  /** Comes back when the user taps the notice, as a push's data. */
  userInfo: Record<string, unknown>;
  category?: string;
  playSound?: boolean;
}

export interface Pushes {
  /** Called once, when the app's code is loaded: a push may have started it without any screen. */
  start(handlers: PushHandlers): void;
  /** Shows a notice of the app itself; false where the user doesn't let it. */
  show(notice: LocalNotice): Promise<boolean>;
}
