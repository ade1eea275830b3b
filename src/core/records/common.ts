/** Servers send ids as text, old routes now and then as numbers: compare them with `sameId`. */
export type Id = string;

export const sameId = (a: Id | number | null | undefined, b: Id | number | null | undefined) =>
  a != null && b != null && String(a) === String(b);

const asKept = (text: string | null | undefined) => (text ?? '').replaceAll('\r\n', '\n').trim();
/** Forms send line breaks as two characters, and servers trim: this knows a text that went there and came back. */
export const sameText = (a: string | null | undefined, b: string | null | undefined) => asKept(a) === asKept(b);

/** A picture on a server. */
export type Picture = { url?: string | null };

/** A picture or another file on this phone. */
export type LocalFile = { uri: string; name?: string; type?: string };

/** One option or several, joined by commas; "NONE" or empty means none. */
export type CommaList = string;

/** "YYYY-MM-DDTHH:mm:ssZ" as the community's clocks show it. The Z is a habit of the servers and doesn't mean UTC. */
export type WallClock = string;

/** Seconds since 1970. */
export type Seconds = number;
