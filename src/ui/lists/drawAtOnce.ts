/** `overrideProps` of lists whose rows are small: else they draw what is in sight two rows at a time, measuring after each. */
export const drawAtOnce = { initialDrawBatchSize: 12 };
