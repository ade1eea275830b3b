import { addressKey } from '../world/addresses';

const TOTAL_ATTEMPTS = 5;

/** The one-time codes under way, by the address or number they were sent to. */
export class Codes {
  private readonly failed = new Map<string, number>();

  send(to: string) {
    this.failed.set(addressKey(to), 0);
  }

  /** Nothing when the code is right, else the refusal that the app turns into its text. */
  check(to: string, given: string | undefined, wanted: string) {
    const failures = this.failed.get(addressKey(to));
    if (failures === undefined) return refusal('otp_expired', TOTAL_ATTEMPTS);
    if (failures >= TOTAL_ATTEMPTS) return refusal('too_many_attempts', TOTAL_ATTEMPTS);
    if (given === wanted) {
      this.failed.delete(addressKey(to));
      return undefined;
    }
    this.failed.set(addressKey(to), failures + 1);
    return refusal(failures + 1 < TOTAL_ATTEMPTS ? 'invalid_otp' : 'too_many_attempts', failures + 1);
  }
}

export const refusal = (message: string, current_attempts = 0) => ({
  success: false,
  message,
  total_attempts: TOTAL_ATTEMPTS,
  current_attempts,
});
