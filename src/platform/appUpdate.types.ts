export interface AppUpdate {
  /** Fetches the newest version: the app's page in the phone's store, or the web app loaded anew. */
  open(pages: { android: string; ios: string }): void;
  /** Loads the page anew; phones have none. */
  reloadPage?: () => void;
  /** The same from the app's first page. */
  startAnew?: () => void;
}
