/** The space key presses whatever can be pressed, not buttons alone, and Enter presses links; a phone has no such keys. */
export type UsePressKeys = () => void;
