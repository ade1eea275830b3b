/**
 * A press counts for what was touched, also when the page moves on under the finger, which on phones it does by itself.
 * In browsers the second of two quick presses does nothing to what the first has brought.
 */
export type UseSteadyPress = () => void;
