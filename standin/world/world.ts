import type { Account, Box, ChatRoom, Community, Link, Membership, Message, Resident, Room, SubRoom } from './records';
import { Table } from './table';

/** Everything that the service knows. A scenario fills it; a restart or a reset begins again. */
export const emptyWorld = () => ({
  accounts: new Table<Account>(1),
  communities: new Table<Community>(1),
  memberships: new Table<Membership>(1),
  residents: new Table<Resident>(201),
  rooms: new Table<Room>(301),
  subRooms: new Table<SubRoom>(401),
  boxes: new Table<Box>(501),
  links: new Table<Link>(601),
  chatRooms: new Table<ChatRoom>(701),
  messages: new Table<Message>(10001),
});

export type World = ReturnType<typeof emptyWorld>;
