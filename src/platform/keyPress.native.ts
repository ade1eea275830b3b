import type { UseKeyPress } from './keyPress.types';

export const useKeyPress: UseKeyPress = () => {};
