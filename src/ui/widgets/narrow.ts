import { createContext } from 'react';

/** True in what is as narrow as a phone in every window: dialogs, and the card of the sign-in and set-up pages. */
export const Narrow = createContext(false);
