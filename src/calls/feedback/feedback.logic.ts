export const ratings = ['', 'Very Poor', 'Poor', 'Fair', 'Good', 'Excellent'];

const LONGEST = 10_000;
const LONGEST_ON_TV = 100;

export function problemWith(rating: number, comment: string) {
  if (rating === 0) return 'Rating is required';
  return comment.length > LONGEST ? 'Maximum 10000 characters are allowed in feedback.' : '';
}

const withKey = (key: string | undefined, text: string) => (key ? `${key} :: ${text}` : text);

export const ticketText = (comment: string) => `Video call feedback :: ${comment}`;
export const savedText = (comment: string, key?: string) => withKey(key, comment);

/** Asks the TV box to report its own side; its commands have one line. */
export function boxCommandText(comment: string, key?: string) {
  const short = comment.length > LONGEST_ON_TV ? `${comment.slice(0, LONGEST_ON_TV).trim()}...` : comment;
  return `command: raisebug ${withKey(key, ticketText(short))}`.replace(/\s*[\r\n]+\s*/g, ' ');
}
