import type { UseSteadyPress } from './steadyPress.types';

export const useSteadyPress: UseSteadyPress = () => {};
