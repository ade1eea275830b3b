const LONGEST_SUMMARY = 250;
const lineBreak = /\r\n|\n|\r/g;

/** Of no use in a ticket. */
const texts = ['appConfig', 'filtersConfig', 'errorMessagesConfig'];
const secret = new Set(['profile_picture', 'access_token', 'auth_token']);

/** A copy of the user's record that may leave the phone. */
export function userForTicket(user: object) {
  const told = Object.fromEntries(Object.entries(user).filter(([key]) => !texts.includes(key)));
  return JSON.parse(JSON.stringify(told, (key, value: unknown) => (secret.has(key) ? undefined : value))) as object;
}

interface Report {
  desc?: string;
  projects: { beta: string; qa: string };
  component: string;
  version: string;
  environment: string;
  /** Each is told on a line of its own. */
  facts: object[];
}

export function ticketOf({ desc, projects, component, version, environment, facts }: Report) {
  const forQa = desc?.startsWith('#QA') || desc?.startsWith('#qa');
  const told = forQa ? desc?.slice(3) : desc;
  return {
    fields: {
      project: { key: forQa ? projects.qa : projects.beta },
      summary: (told ?? '').slice(0, LONGEST_SUMMARY).replace(lineBreak, ' '),
      description: [...(told ? [told] : []), ...facts.map((fact) => JSON.stringify(fact))].join('\n'),
      versions: [{ name: version }],
      environment,
      issuetype: { name: 'Bug' },
      components: component ? [{ name: component }] : [],
    },
  };
}
