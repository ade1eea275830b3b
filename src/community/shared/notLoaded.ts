/** For a row whose value couldn't be loaded; the page behind it can still be opened. */
export const notLoaded = (load: { failed: boolean }) => (load.failed ? 'This can’t be shown right now.' : undefined);
