/** A press counts for what was touched, also when the page moves on under the finger; on phones it does by itself. */
export type UseSteadyPress = () => void;
