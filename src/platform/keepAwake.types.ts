/**
 * Keeps the screen on until the returned function is called; where that can't be, it goes dark as ever. Android also shows
 * the app on a locked phone meanwhile, and lets camera and microphone go on when the user turns to another app.
 */
export type KeepAwake = (reason: string) => () => void;

/** Until the returned function is called, Android doesn't stop the app's timers when the user turns to another app. */
export type KeepTimers = () => () => void;
