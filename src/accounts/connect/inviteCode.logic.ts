export const CODE_LENGTH = 6;

/** Six letters or digits; people type them in any case and with anything between. */
export const cleanCode = (typed: string) => typed.replace(/[^a-z0-9]/gi, '').toUpperCase();
