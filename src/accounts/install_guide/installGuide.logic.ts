import type { profile } from '@/core/records/user';

export interface InstructionSegment {
  text?: string;
  /** The first step: with and without a booked call. */
  text1?: string;
  text2?: string;
  type?: 'desctext' | 'bolddesctext' | 'link' | 'pinText' | 'bold' | (string & {});
  link?: string;
  subText?: string[];
  /** Indents the row. */
  subtext?: unknown;
  bold_text?: string;
  pinText?: string;
  pin?: string;
}
export type Instructions = InstructionSegment[][];

export interface SwitchInstallationInfo {
  step?: string;
  installation_type?: string;
}

/** What the answers to the installation's questions call for; until all are given, the questions. */
export function chooseView({ step, installation_type: type }: SwitchInstallationInfo = {}) {
  if (step !== '/verdict') return 'questions';
  return type === 'professional' || type === 'self' ? type : 'virtual';
}

const query = (fields: Record<string, string | undefined>) =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`)
    .join('&');

/** The page that goes on with the questions where the user left off. */
export const questionsUrl = (template: string, step = '', installation: string, user: profile | null) =>
  template
    .replace('${STEP}', () => encodeURI(step))
    .replace('${INST_ID}', () => encodeURIComponent(installation))
    .replace('${USER_DETAILS}', () =>
      query({ first_name: user?.first_name, last_name: user?.last_name, email: user?.email }),
    );

export const bookingUrl = (page: string, user: profile | null) =>
  `${page}?${query({ name: user?.user_name, email: user?.email })}`;
