/** What people call a resident who is this to them. */
const callNames: Record<string, string> = {
  Mom: 'Mom',
  Dad: 'Dad',
  Grandma: 'Grandma',
  Grandpa: 'Grandpa',
  Parents: 'Mom and Dad',
  Grandparents: 'Grandma and Grandpa',
};

export const proposedNickName = (relation: string | undefined) => callNames[relation ?? ''] ?? '';
