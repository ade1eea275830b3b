type Report = (description: string) => Promise<unknown>;

let report: Report = async () => {};

/** The app shell gives its bug reporter at start-up: it reads logs and records that widgets don't know. */
export function reportBugsWith(create: Report) {
  report = create;
}

export const reportBug: Report = (description) => report(description);
