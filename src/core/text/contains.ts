/** Names of apartments may come as numbers. */
type Text = string | number | null | undefined;

/** Phones write the apostrophe in a way of their own. */
const plain = (text: Text) =>
  String(text ?? '')
    .toLowerCase()
    .replace(/[‘’ʼ´`]/g, "'");
/** They also put a blank after a word that they complete. */
const wanted = (typed: string) => plain(typed.trim());

/** Whether somebody who types this looks for that text. */
export const contains = (text: Text, typed: string) => plain(text).includes(wanted(typed));

/** The same for lists that are searched by the beginning. */
export const beginsWith = (text: Text, typed: string) => plain(text).startsWith(wanted(typed));
