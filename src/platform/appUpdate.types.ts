/** Fetches the newest version: the app's page in the phone's store, or the web app loaded anew. */
export type OpenUpdate = (pages: { android: string; ios: string }) => void;
