/** Puts the clock of a test or, as an init script, of a page ahead by milliseconds; it runs on. Complete in itself, so that it can be sent. */
export function shiftDate(ahead: number) {
  const place = globalThis as { Date: DateConstructor; UnshiftedDate?: DateConstructor };
  const Unshifted = (place.UnshiftedDate ??= place.Date);
  place.Date = class extends Unshifted {
    constructor(...given: []) {
      super(...((given.length > 0 ? given : [Unshifted.now() + ahead]) as []));
    }
    static now() {
      return Unshifted.now() + ahead;
    }
  } as DateConstructor;
}
