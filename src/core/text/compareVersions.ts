const pieces = (text: string) => text.toLowerCase().match(/\d+|[^\d]/g) ?? [];
const isNumber = (piece: string) => /^\d/.test(piece);
const isLetter = (piece: string) => /^[a-z]/.test(piece);
/** Punctuation sorts before digits, digits before letters. */
const rank = (piece: string) => (isNumber(piece) ? 1 : isLetter(piece) ? 2 : 0);

/** Orders version texts by their numbers: 2.10.0 is above 2.9.5, 2.3 below 2.3.0, and 02.3 equals 2.3. */
export function compareVersions(a: string, b: string) {
  const left = pieces(a);
  const right = pieces(b);
  for (let index = 0; index < Math.min(left.length, right.length); index += 1) {
    const [x, y] = [left[index]!, right[index]!];
    const difference = rank(x) - rank(y) || (isNumber(x) ? Number(x) - Number(y) : x < y ? -1 : x > y ? 1 : 0);
    if (difference) return difference;
  }
  return left.length - right.length;
}
