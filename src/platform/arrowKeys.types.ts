import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The up and down keys go from row to row of an open list; a phone has no such keys. */
export type UseArrowKeys = (list: RefObject<View | null>) => void;
