type DeletionContext =
  | 'delete_account'
  | 'delete_own_link_single_res'
  | 'delete_own_link_multi_res'
  | 'delete_other_link'
  | 'admin_delete_link';

/** Whom and what the deletion concerns, from the screen that offers it. */
export interface DeletionParams {
  ctx: DeletionContext;
  linkedRelativeEmail?: string;
  linkedRelativeName?: string;
  residentName?: string;
  residentId?: string;
  uuid?: string;
}

/** The server's explanation of a deletion. */
export interface deleteAccountInfo {
  title?: string;
  title_body?: string;
  /** Phrases of `title_body`, joined by commas. */
  title_body_bold?: string;
  sub_heading?: string;
  body?: { type: string; text: string; linkText?: string; link?: string; admin?: boolean }[];
}

interface Deletion {
  header: string;
  button: string;
  /** The button as the instruction calls it. */
  called: string;
  /** What follows: the account is gone, or a resident is, or only another one's link. */
  next: 'signOut' | 'home' | 'back';
  heading: string;
  done: (params: DeletionParams) => string;
}

const account: Deletion = {
  header: 'Delete My Account',
  button: 'Delete my account',
  called: 'Delete my account',
  next: 'signOut',
  heading: 'Account deleted',
  done: () => 'You successfully deleted your account.',
};
const link = {
  header: 'Delete Linked Contact',
  button: 'Delete linked contact',
  called: 'Delete Linked Contact',
  heading: 'Link Deleted',
};
const othersLink: Deletion = {
  ...link,
  next: 'back',
  done: ({ linkedRelativeEmail, residentName }) =>
    `You successfully deleted the link between ${linkedRelativeEmail} and ${residentName}`,
};

export const deletions: Record<DeletionContext, Deletion> = {
  delete_account: account,
  // The last link takes the account with it.
  delete_own_link_single_res: { ...account, header: link.header },
  delete_own_link_multi_res: {
    ...link,
    next: 'home',
    done: ({ residentName }) => `You successfully deleted the link between your account and ${residentName}.`,
  },
  delete_other_link: othersLink,
  admin_delete_link: othersLink,
};

/** Puts the people's names into the server's texts, and leaves out what only a primary admin is told. */
export function fillTexts(info: deleteAccountInfo, params: DeletionParams, residents: string[], primaryAdmin: boolean) {
  const { residentName = '', linkedRelativeName = '', linkedRelativeEmail = '' } = params;
  const fill = (text = '') =>
    text
      .replace('${residentName}', () => residentName)
      .replace('${linkedRelativeName}', () => linkedRelativeName)
      .replace('${linkedRelativeEmail}', () => linkedRelativeEmail);
  return {
    title: fill(info.title),
    paragraph: fill(info.title_body?.replaceAll('${residentName}', () => residentName)).replace('${linked_accs}', () =>
      residents.join(' \n'),
    ),
    bold: fill(info.title_body_bold)
      .replace('${linked_accs}', () => residents.join(','))
      .split(',')
      .map((phrase) => phrase.trim())
      .filter(Boolean),
    subHeading: info.sub_heading ?? '',
    rows: (info.body ?? [])
      .filter(({ admin }) => primaryAdmin || admin === false)
      .map((row) =>
        row.type === 'text' ? { text: fill(row.text) } : { text: row.text, linkText: row.linkText, link: row.link },
      ),
  };
}
