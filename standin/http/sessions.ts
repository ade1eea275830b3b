import { createHash, randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/**
 * Which token belongs to whom. The app keeps the token that it got before anyone signed in, so the
 * token can't name its user: with a file, sign-ins outlive a restart. Only hashes are kept.
 */
export class Sessions {
  private readonly emails: Map<string, string>;

  constructor(private readonly file?: string) {
    this.emails = new Map(Object.entries(readSessions(file)));
  }

  register(): string {
    const token = randomBytes(24).toString('hex');
    this.bind(token, '');
    return token;
  }

  /** The e-mail address signed in with a token: empty before the sign-in, nothing for an unknown token. */
  emailOf(token: string): string | undefined {
    return this.emails.get(hash(token));
  }

  bind(token: string, email: string) {
    this.emails.set(hash(token), email);
    this.save();
  }

  end(token: string) {
    this.emails.delete(hash(token));
    this.save();
  }

  endAllOf(email: string) {
    for (const [key, value] of this.emails) if (value === email) this.emails.delete(key);
    this.save();
  }

  private save() {
    if (!this.file) return;
    mkdirSync(dirname(this.file), { recursive: true });
    writeFileSync(this.file, JSON.stringify(Object.fromEntries(this.emails)));
  }
}

const hash = (token: string) => createHash('sha256').update(token).digest('hex');

const readSessions = (file: string | undefined): Record<string, string> => {
  try {
    return file ? (JSON.parse(readFileSync(file, 'utf8')) as Record<string, string>) : {};
  } catch {
    return {};
  }
};
