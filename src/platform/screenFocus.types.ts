import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * While the screen is on top, its first heading names the page. Focus goes to that heading when the screen opens, and back
 * to where it was when the screen returns.
 */
export type UseScreenFocus = (screen: RefObject<View | null>, inView: boolean, appTitle: string) => void;
