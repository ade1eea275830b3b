import type { Billing } from './billing';
import type {
  AssistRequest,
  AssistTile,
  Document,
  Execution,
  FeedItem,
  Goal,
  Group,
  Reminder,
  TileResponse,
  WebPage,
} from './careRecords';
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
  links: new Table<Link>(1),
  chatRooms: new Table<ChatRoom>(701),
  messages: new Table<Message>(10001),
  reminders: new Table<Reminder>(801),
  executions: new Table<Execution>(20001),
  groups: new Table<Group>(901),
  assistTiles: new Table<AssistTile>(1001),
  tileResponses: new Table<TileResponse>(1101),
  assistRequests: new Table<AssistRequest>(1201),
  feed: new Table<FeedItem>(30001),
  goals: new Table<Goal>(1301),
  documents: new Table<Document>(1401),
  webPages: new Table<WebPage>(1501),
  /** What accounts pay, by their ids; made when first asked for. */
  billing: new Map<string, Billing>(),
  /** Settings that are only written and read back, by what they belong to. */
  settings: new Map<string, Record<string, string>>(),
});

export type World = ReturnType<typeof emptyWorld>;

/** The settings kept under a name, made when first asked for. */
export const settingsOf = (world: World, ...owner: (string | undefined)[]): Record<string, string> => {
  const key = owner.join('/');
  const settings = world.settings.get(key) ?? {};
  world.settings.set(key, settings);
  return settings;
};
