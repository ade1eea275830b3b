import { fill } from '@/core/text/fill';

type Segment = { text: string; bold?: boolean; link?: boolean };

/** Cuts a text at every occurrence of the phrases; the phrases themselves stay in as marked segments. */
function mark(text: string, phrases: readonly string[], as: 'bold' | 'link'): Segment[] {
  // The longest first: a phrase inside another one must not cut it.
  const wanted = phrases.filter(Boolean).sort((one, other) => other.length - one.length);
  if (!wanted.length) return [{ text }];
  const pattern = new RegExp(
    `(${wanted.map((phrase) => String(phrase).replace(/[.*+?^${}()|[\]\\]/g, '\\$&')).join('|')})`,
  );
  return text
    .split(pattern)
    .map((piece, index): Segment => (index % 2 ? { text: piece, [as]: true } : { text: piece }))
    .filter((segment) => segment.text);
}

/** The runs of a text with bold words and a phrase that is a link wherever it stands. */
export const textSegments = (
  text: string,
  toBold: readonly (string | null | undefined)[] = [],
  linkText = '',
): Segment[] =>
  mark(text, [linkText], 'link').flatMap((segment) =>
    segment.link
      ? [segment]
      : mark(
          segment.text,
          toBold.filter((word) => word != null),
          'bold',
        ),
  );

/** The paragraph before the first separator and the lines after it; only the paragraph names the resident, and only once. */
export function bulletPieces(text: string, splitter: string, residentName: string) {
  const [first = '', ...rest] = text.split(splitter);
  return {
    paragraph: fill(first, { RESIDENT_NAME: residentName }),
    bullets: rest.map((line) => line.trim()).filter(Boolean),
  };
}
