import { createContext } from 'react';
import type { View } from 'react-native';

/** Scrolls the screen to the topmost of the given views. */
export const RevealContext = createContext<(views: View[]) => void>(() => {});
