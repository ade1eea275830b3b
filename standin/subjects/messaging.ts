/*
 * Seeds chats between residents, relatives and staff, and lets orders and the TV panel write as
 * the resident. What the resident writes passes through `write` to the imported `say`, while
 * seeded talks and `fillChat` use `addTalk` and `addMessage` instead. Contact ids identify the
 * sides, and the staff of a community share one. The panel merges the resident's chats by time and
 * answers in the one where somebody else wrote last.
 */
import { say } from '../chatEvents';
import type { Service } from '../service';
import { aCall, addTalk, aPhoto } from '../world/buildCare';
import {
  addChatRoom,
  addMessage,
  contactOf,
  familyContactId,
  messagesIn,
  privateRoom,
  residentContactId,
  staffContactId,
} from '../world/chat';
import { at, seconds, wallClock } from '../world/clock';
import { fullName } from '../world/people';
import type { ChatRoom, Message, Resident } from '../world/records';
import type { Desk, Place, Tv } from './subject';

/**
 * Limits the lines listed; the choice of the chat to answer still looks at the whole history.
 */
const SHOWN = 3;

const roomWith = ({ world }: Service, resident: Resident, contact: string) =>
  privateRoom(world, resident.community_id, [contact, residentContactId(resident.id)]);

/**
 * The order of the spread matters: `fields` may change the type, but the resident's contact id
 * comes last and can't be replaced.
 */
const write = (service: Service, resident: Resident, room: ChatRoom, fields: Partial<Message>) =>
  say(service, room, { message_type: 'text', ...fields, chat_contact_id: residentContactId(resident.id) });

const askForCall = { message_type: 'callback_request', message_body: 'Please call me back.' };
const askFor = (message_sub_type: 'image' | 'video') => ({ message_type: 'message_request', message_sub_type });

const addFamilyChats = ({ world, named }: Place) => {
  // `lines` is a pair, the talk itself and the number of unread messages, passed on as the last
  // two arguments of `addTalk`.
  const talk = (email: string, name: string, ...lines: [Parameters<typeof addTalk>[4], number]) => {
    const resident = named(name);
    const account = world.accounts.find({ email })!;
    const members = [familyContactId(account.id), residentContactId(resident.id)];
    addTalk(world, privateRoom(world, resident.community_id, members), resident, fullName(account), ...lines);
  };
  // The closing 3 matches the resident's last three entries: the unanswered call, the album and
  // the lemon cake.
  talk(
    'family@example.com',
    'Ann Lee',
    [
      [8700, 'us', '', aCall(8700, 24)],
      [5790, 'us', 'We planted the tulips you picked. Look!'],
      [5788, 'us', '', aPhoto('garden')],
      [5700, 'resident', 'They are lovely. Thank you, dear.'],
      [2890, 'us', '', aCall(2890, 17)],
      [1500, 'us', '', aPhoto('dog')],
      [1490, 'us', 'Biscuit says hello. We’ll visit on Sunday!'],
      [190, 'resident', '', aCall(190, 0, 'notanswered')],
      [185, 'resident', 'Could you bring the blue album on Sunday?'],
      [64, 'resident', 'And some of your lemon cake, please.'],
    ],
    3,
  );
  talk(
    'family2@example.com',
    'Grace Holt',
    [
      [3100, 'us', 'Happy birthday, Grandma!'],
      [3098, 'us', '', aPhoto('cake')],
      [3000, 'resident', 'Thank you, my darling! What a cake.'],
      [400, 'resident', 'Are you still coming on Saturday?'],
    ],
    1,
  );
};

/** Brother and sister talk with their mother in one chat. */
const addSharedChat = ({ world, court, named }: Place) => {
  const ann = named('Ann Lee');
  const sister = world.accounts.find({ email: 'family@example.com' })!;
  const brother = world.accounts.find({ email: 'daniel@example.com' })!;
  const room = addChatRoom(world, {
    community_id: court.id,
    type: 'Group',
    members: [familyContactId(brother.id), familyContactId(sister.id), residentContactId(ann.id)],
  });
  addTalk(world, room, ann, 'Daniel Lee', [
    [4300, 'us', 'Emily and I will cook on Sunday. What would you like?'],
    [4200, 'resident', 'Your apple pie, please.'],
  ]);
  // The sister has read up to the newest message, so this must follow `addTalk`. `at(-1)` finds
  // one because two lines were just added, and its id is turned into a number for the read mark.
  room.read[familyContactId(sister.id)] = Number(messagesIn(world, room).at(-1)!.id);
};

const addStaffChats = ({ world, court, named }: Place) => {
  const talk = (name: string, lines: Parameters<typeof addTalk>[4], unread: number) => {
    const resident = named(name);
    // The staff contact is the community's, not a person's, so the colleague's name is passed
    // separately.
    const members = [staffContactId(court.id), residentContactId(resident.id)];
    addTalk(world, privateRoom(world, court.id, members), resident, 'Dana Price', lines, unread);
  };
  talk(
    'Ann Lee',
    [
      [1700, 'us', 'The book club meets at 3 today, in the Library.'],
      [1640, 'resident', 'I’ll be there.'],
      [110, 'resident', 'Is there yoga tomorrow?'],
    ],
    1,
  );
  talk(
    'Walter Finch',
    [
      [2600, 'us', 'We’ll come by to look at your Console this afternoon.'],
      [260, 'resident', '', aCall(260, 0, 'notanswered')],
    ],
    1,
  );
  // The 4 counts the replies since the package notice, the request for a call included.
  talk(
    'Henry Odell',
    [
      [900, 'us', 'Your package is at the front desk.'],
      [330, 'resident', 'Thank you.'],
      [325, 'resident', 'Could someone bring it up?'],
      [80, 'resident', 'It’s the one from my daughter.'],
      [75, 'resident', 'Please call me back.', { message_type: 'callback_request' }],
    ],
    4,
  );
  talk('Irene Cole', [[4300, 'us', '', aCall(4300, 6)]], 0);
};

export const messaging = {
  mapleCourt: (place: Place) => {
    const { world, named } = place;
    addFamilyChats(place);
    addSharedChat(place);
    addStaffChats(place);
    world.goals.add({
      account_id: world.accounts.find({ email: 'family@example.com' })!.id,
      resident_id: named('Ann Lee').id,
      message_type: 'video_call',
      start_date: wallClock(at(20, '17:00')),
      disable: false,
      repeat: {
        type: 'Custom',
        custom_data: { frequency: 'Weekly', every: 1, weekly_days: ['Monday', 'Wednesday', 'Sunday'] },
      },
    });
  },

  orders: ({ service, accountOf, residentOf }: Desk) => ({
    /** The resident writes to a relative or, without `to`, to the staff; or asks to be called back. */
    say: ({
      resident,
      to,
      text = '',
      type = 'text',
      fields,
    }: {
      resident: string;
      to?: string;
      text?: string;
      type?: string;
      /** Whatever else the message says, such as its `assist_tile_name`. */
      fields?: Partial<Message>;
    }) => {
      const person = residentOf(resident);
      const contact = to ? familyContactId(accountOf(to).id) : staffContactId(person.community_id);
      // `fields` can override even the type and text, but not the sender, which `write` sets.
      const message = { message_type: type, message_body: text, ...fields };
      const { id, chat_room_id } = write(service, person, roomWith(service, person, contact), message);
      return { chat_message_id: id, chat_room_id };
    },
    /** Fills the chat of a resident and a relative with a long history, which nobody is told of. */
    fillChat: ({ resident, to, count }: { resident: string; to: string; count: number }) => {
      const person = residentOf(resident);
      const contacts = [familyContactId(accountOf(to).id), residentContactId(person.id)];
      const room = roomWith(service, person, contacts[0]!);
      const now = seconds();
      // Odd numbers come from the resident (index 1) and even ones from the relative. Times are a
      // minute apart and end now: with a count of 3 they're 120, 60 and 0 seconds ago.
      for (let number = 1; number <= count; number += 1)
        addMessage(service.world, room, {
          chat_contact_id: contacts[number % 2]!,
          message_type: 'text',
          message_body: `Message ${number}`,
          created_at: now - (count - number) * 60,
        });
      return { chat_room_id: room.id };
    },
  }),

  panel: ({ service, resident }: Tv) => {
    const { world } = service;
    const own = residentContactId(resident.id);
    // Those whom the family has left have nobody who reads.
    const rooms = world.chatRooms
      .where({ creator_type: 'ChatContact' })
      .filter(({ members }) => members.includes(own) && members.length > 1);
    // Several chats are mixed here, so sorting by time is what makes the last messages the newest.
    // Video calls and deleted messages are dropped first, so they neither show nor decide which
    // chat is answered.
    const messages = rooms
      .flatMap((room) => messagesIn(world, room))
      .filter(({ message_type, is_deleted }) => message_type !== 'video_call' && !is_deleted)
      .sort((a, b) => a.created_at - b.created_at);
    // The newest message from somebody else picks the chat to answer and the picture shown; later
    // messages of the resident don't change it. With nothing received, the chat with the staff is
    // used.
    const last = messages.filter(({ chat_contact_id }) => chat_contact_id !== own).at(-1);
    const room =
      world.chatRooms.get(last?.chat_room_id) ?? roomWith(service, resident, staffContactId(resident.community_id));
    const others = room.members.filter((id) => id !== own).map((id) => contactOf(world, id).name);
    // The room is fixed when the panel is built, so a message arriving meanwhile doesn't redirect
    // a press.
    const send = (fields: Partial<Message>) => () => write(service, resident, room, fields);
    return {
      title: 'Messages',
      lines: messages
        .slice(-SHOWN)
        .map((one) => `${one.sender_name || one.chat_contact_name}: ${one.message_body || one.message_type}`),
      pictures: last?.media.thumbnail_url ? [last.media.thumbnail_url] : [],
      ask: `Write to ${others.join(' and ')}`,
      buttons: {
        // Empty text stops here and nothing is sent.
        Send: (text: string) => text && write(service, resident, room, { message_body: text }),
        'Ask for a Call': send(askForCall),
        'Ask for a Photo': send(askFor('image')),
        'Ask for a Video': send(askFor('video')),
        'Send a Picture': send(aPhoto('garden')),
      },
    };
  },
};
