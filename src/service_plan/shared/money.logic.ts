/** "$20", "$19.5", "$19.99": as short as it goes. */
export const dollars = (cents: number | null | undefined) => `$${Number(cents ?? 0) / 100}`;
