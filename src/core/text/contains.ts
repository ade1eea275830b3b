/** Phones write the apostrophe in a way of their own. */
const plain = (text: string) => text.toLowerCase().replace(/[‘’ʼ´`]/g, "'");
/** They also put a blank after a word that they complete. */
const wanted = (typed: string) => plain(typed.trim());

type Text = string | null | undefined;

/** Whether somebody who types this looks for that text. */
export const contains = (text: Text, typed: string) => plain(text ?? '').includes(wanted(typed));

/** The same for lists that are searched by the beginning. */
export const beginsWith = (text: Text, typed: string) => plain(text ?? '').startsWith(wanted(typed));
