/** The space key flips switches, check boxes and radio buttons; a phone has no such key. */
export type UseSpaceKey = () => void;
