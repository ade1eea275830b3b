import { type Id, sameId } from '@/core/records/common';

/** The title of a chat: the other one's name, or the names of all others as "Ann, Bob & Cleo". */
export function formatChatThreadName(members: readonly { id: Id; name?: string }[], otherId: Id, myId: Id) {
  if (members.length === 2) return members.find(({ id }) => sameId(id, otherId))?.name;
  const others = members.filter(({ id }) => !sameId(id, myId));
  return others
    .map(({ name }) => name?.trim())
    .filter(Boolean)
    .join(', ')
    .replace(/,([^,]*)$/, ' &$1')
    .trim();
}
