/*
 * Loads the signed-in part on demand and shares one promise among all callers, so `begin` runs
 * once for each successful import.
 */
import { defineArea } from '@/core/routes/area';

let loading: ReturnType<typeof load> | undefined;

async function load() {
  const part = await import('./signedIn');
  // Runs before the part is handed out, so callers receive it already begun.
  part.begin();
  return part;
}

/** Everything that only a signed-in user needs. */
export const loadSignedIn = () =>
  (loading ??= load().catch((error: unknown) => {
    // A kept rejection would answer every later call; clearing it lets the next one import again.
    loading = undefined;
    throw error;
  }));

export const shell = defineArea({
  name: 'shell',
  screens: ['APP_NAVIGATOR', 'ADMIN_NAVIGATOR', 'HOME', 'RESIDENT'],
  load: loadSignedIn,
});
