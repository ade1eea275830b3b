/** Resolves to false when the text could not be copied. */
export type CopyText = (text: string) => Promise<boolean>;
