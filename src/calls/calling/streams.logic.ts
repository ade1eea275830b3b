import type { FarStream } from '@/platform/videoSession.types';

interface Size {
  width: number;
  height: number;
}

/** The whole stream as large as the window allows. */
export function fitStream(window: Size, stream: Size): Size {
  if (window.width / window.height > stream.width / stream.height) {
    return { width: (stream.width * window.height) / stream.height, height: window.height };
  }
  return { width: window.width, height: (stream.height * window.width) / stream.width };
}

/** The chosen stream has changed places with the first; one that is gone leaves the others as they are. */
export function inOrder(streams: readonly FarStream[], main?: string): readonly FarStream[] {
  const [first] = streams;
  const chosen = streams.find(({ id }) => id === main);
  if (!first || !chosen) return streams;
  return streams.map((stream) => (stream === first ? chosen : stream === chosen ? first : stream));
}

/** Of the small pictures, two fit into the window: only they are received. */
export function seenAt(offset: number, windowWidth: number): readonly [number, number] {
  const first = Math.floor(offset / (windowWidth / 2));
  return [first, first + 1];
}
