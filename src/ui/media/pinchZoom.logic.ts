/** Where content comes to rest along one axis after it was moved: never so far that its edge leaves the area. */
export function restingOffset(offset: number, content: number, area: number, scale: number) {
  'worklet';
  const room = Math.max(0, (content * scale - area) / 2);
  return Math.min(room, Math.max(-room, offset));
}
