interface Options {
  /** The user sees nothing of it. */
  silent?: boolean;
}
/** Gives back the ticket's key, once there is a ticket. */
type Report = (description: string, options?: Options) => Promise<string | undefined>;

let report: Report = async () => undefined;

/** The app shell gives its bug reporter at start-up: it reads logs and records that widgets don't know. */
export function reportBugsWith(create: Report) {
  report = create;
}

export const reportBug: Report = (description, options) => report(description, options);
