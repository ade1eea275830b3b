/** The space key presses whatever can be pressed, not buttons alone; a phone has no such key. */
export type UseSpaceKey = () => void;
