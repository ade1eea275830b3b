/** Resolves when the code that the areas share is there; wait for it before the `import()` of an area. */
export type LoadShared = () => Promise<void>;
/** Phones have the whole app from the start; a browser fetches what it needs. */
export type AllCodeIsHere = boolean;
