import { wait } from '@/core/utils/timing';
import { loadShared } from '@/platform/lazyCommon';

const LONGEST_PAUSE = 10_000;

/** Fetches a part of the app that comes in its own file, with more than one try: people are on the move. */
export async function loadCode<Part>(load: () => Promise<Part>): Promise<Part> {
  for (let pause = 1000; ; pause *= 3) {
    try {
      await loadShared();
      return await load();
    } catch (error) {
      if (pause > LONGEST_PAUSE) throw error;
      await wait(pause);
    }
  }
}
