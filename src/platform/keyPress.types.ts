/** Calls back with every key that is pressed, wherever the focus is; a phone has no such keys. */
export type UseKeyPress = (listener: () => void) => void;
