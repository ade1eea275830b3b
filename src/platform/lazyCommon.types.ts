/** Resolves when the code that the areas share is there; wait for it before the `import()` of an area. */
export type LoadShared = () => Promise<void>;
