interface CallScreenOptions {
  appName: string;
  /** Android asks the user with these to let the app show calls. */
  permission: { title: string; text: string; cancel: string; accept: string };
  /** Android's notice while a call is on. */
  service: { channelName: string; title: string };
}

/** What the phone's call screen reports. */
export type CallScreenEvent =
  | 'answerCall'
  | 'endCall'
  /** The user ended there what they had answered there, and what goes on in the app. */
  | 'hangUp'
  | 'didDisplayIncomingCall'
  /** The device has no call screen, its user doesn't let the app use it, or iOS doesn't now. */
  | 'didNotDisplay'
  | 'didPerformDTMFAction'
  | 'didReceiveStartCallAction'
  | 'didPerformSetMutedCallAction'
  | 'didToggleHoldCallAction'
  /** What the call screen reported before the app ran. */
  | 'didLoadWithCKEvents'
  /** The token for iOS' own kind of call pushes. iOS shows their calls itself, before the app knows of them. */
  | 'register';

export type CallScreenRouter = (event: CallScreenEvent, ...details: unknown[]) => void;

/** The phone shows the app's calls like its own, also when it is locked. */
export interface CallScreen {
  setup(options: CallScreenOptions): Promise<unknown>;
  setAvailable(): void;
  /** Reported back as displayed or not. */
  show(call: { id: string; caller: string }): void;
  /** In place of the call screen: a notice that rings and leads to the app. Null ends it. */
  ring(title: string | null): void;
  /**
   * iOS lets an app run behind the lock screen, and its sound go on, only while the call screen has the call: one that was
   * answered there stays until it is over.
   */
  end(id: string, isOver?: boolean): void;
  /** Brings the app in front of whatever the phone shows. */
  toForeground(): void;
  /** Android does that only if the user lets the app cover others. */
  mayCoverOthers(): boolean;
  /** Opens the phone's settings for it. */
  askToCoverOthers(): void;
  /** Reports each event once, until the returned function is called. */
  listen(router: CallScreenRouter): () => void;
}
