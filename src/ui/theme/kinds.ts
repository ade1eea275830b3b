import { paletteColor, type ColorName } from './colors';

type Kind = { color: ColorName; txtColor: ColorName };

/** The kinds of button, so that no screen picks colours: `<MirunButton kind="quiet" …/>`. */
export const kinds = {
  /** The one thing to do: one per screen or card. */
  main: { color: 'teal', txtColor: 'winter_green_1' },
  /** Other good things to do: "Message", "Resend Code". */
  second: { color: 'teal_8', txtColor: 'winter_green_3' },
  /** "Cancel", "Go Back", "Clear". */
  quiet: { color: 'light_ochre_7', txtColor: 'gray_1' },
  /** Ends, removes or forces something. */
  danger: { color: 'magenta_5', txtColor: 'warm_black_1' },
  /** "Edit", "View": words without a box. */
  link: { color: 'transparent', txtColor: 'winter_green_5' },
} as const satisfies Record<string, Kind>;

export type ButtonKind = keyof typeof kinds;

/** Words that can be read on a fill: white on teal or pink can't. */
export function wordsOn(fill: string | undefined): ColorName {
  const value = paletteColor(fill);
  return Object.values(kinds).find((kind) => paletteColor(kind.color) === value)?.txtColor ?? 'white';
}
