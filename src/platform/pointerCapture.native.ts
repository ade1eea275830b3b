import type { PointerCapture } from './pointerCapture.types';

export const pointerCapture: PointerCapture = {
  capture() {},
  onChange: () => () => {},
};
