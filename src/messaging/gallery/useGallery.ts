/*
 * Loads, keeps and changes the photos and videos of a resident, page by page. Each mix of kind and
 * sender has its own listing in one record, and the pure functions of gallery.logic work out the
 * next state of it. Requests, bus messages and the user's presses all write through change or
 * changeAll, which start from the latest state, so an answer that comes late doesn't undo what
 * happened meanwhile. A ticket for each listing keeps two loads of it from running at once and
 * lets an overtaken answer be dropped.
 */
import { useCallback, useEffect, useRef, useState } from 'react';

import { chatApi } from '@/core/api/chatApi';
import { useBus } from '@/core/bus/useBus';
import { updateSeenFeature } from '@/core/community/appTexts';
import { ask } from '@/core/dialogs/ask';
import { tellUncertain } from '@/core/dialogs/tell';
import { inTurn } from '@/core/http/inTurn';
import { isGone, type ServerResponse, settled } from '@/core/http/serverResponse';
import { useHearing } from '@/core/http/useHearing';
import type { chatMessage } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { getState } from '@/core/store/access';

import type { MediaType } from '../shared/media/media.logic';
import {
  EVERYONE,
  type Listing,
  notLoaded,
  PER_PAGE,
  withArrival,
  withNewest,
  without,
  withPage,
  withSelected,
} from './gallery.logic';

/** Servers need a moment until a new picture can be loaded. */
const READY_AFTER = 2000;

/**
 * Message types without an entry here give undefined, and the bus handler passes over them.
 */
const typeOf: Record<string, MediaType> = { image: 'photos', video: 'videos' };

/** Whether a chat is one with this resident. */
const isOfResident = (room: Id, ownRoom: Id) =>
  sameId(room, ownRoom) ||
  getState().navigation.resident?.chatSelectorData?.chatRooms.some(({ chat_room }) => sameId(chat_room.id, room));

/** A refusal shows by itself: the item stays as it was. After a lost answer the item is read, and tells what became of it. */
async function outcome(
  { id, chat_room_id }: chatMessage,
  answer: ServerResponse,
  isMade: (now: chatMessage) => boolean,
) {
  // The item is looked up again in its own chat, and isMade decides by its present state whether
  // the change took place.
  const known = await settled(answer, async () => {
    const now = await chatApi.getMessageInfo(id, chat_room_id);
    return now.ok && now.data.messages.some(isMade);
  });
  tellUncertain(known);
  return known.ok;
}

interface Place {
  residentId: Id;
  chatRoomId: Id;
  mediaType: MediaType;
}

/** Photos and videos of a resident's chats. What was loaded of each kind and sender stays while another one is shown. */
export function useGallery({ residentId, chatRoomId, mediaType }: Place) {
  // Keyed by kind and sender, such as photos/everyone.
  const [listings, setListings] = useState<Record<string, Listing>>({});
  // Kept by kind, so choosing a sender for photos leaves the videos as they were.
  const [senders, setSenders] = useState<Record<string, string>>({});
  const [deleting, setDeleting] = useState<readonly Id[]>([]);
  const [rebuilt, setRebuilt] = useState<readonly Id[]>([]);
  const sender = senders[mediaType] ?? EVERYONE;
  const key = `${mediaType}/${sender}`;
  const listing = listings[key] ?? notLoaded;
  // The ticket of the request under way for each listing. A ref, because a second call has to see
  // it at once, before any render.
  const asked = useRef<Record<string, symbol | undefined>>({});

  const change = (name: string, next: (before: Listing) => Listing) =>
    setListings((all) => ({ ...all, [name]: next(all[name] ?? notLoaded) }));
  // The same photo can stand in everyone's listing and in its sender's, so a change to one item
  // goes through each of them.
  const changeAll = (next: (before: Listing) => Listing) =>
    setListings((all) => Object.fromEntries(Object.entries(all).map(([name, one]) => [name, next(one)])));

  const askFor = useCallback(
    (page: number) =>
      chatApi.getAllPhotosResident({
        resident_id: residentId,
        page,
        per_page: PER_PAGE,
        ...(mediaType === 'videos' ? { message_type: 'video' as const } : {}),
        ...(sender === EVERYONE ? {} : { email: sender }),
      }),
    [residentId, mediaType, sender],
  );
  // Asks for the page that the given listing stands at. With again, the listing still counts as
  // failed during the new try, so no loading state shows.
  const load = useCallback(
    async (from: Listing, again = false) => {
      if (!residentId || from.complete || asked.current[key]) return;
      const mine = Symbol(key);
      asked.current[key] = mine;
      // Storing a copy also ends the state of being notLoaded, which would otherwise start the
      // effect below once more.
      change(key, () => ({ ...from, failed: again }));
      const answer = await askFor(from.page);
      // A reload or a newly chosen sender has cleared or replaced the ticket, so this answer is
      // out of date.
      if (asked.current[key] !== mine) return;
      asked.current[key] = undefined;
      // Added to the listing as it is now, not to from: photos may have arrived or been deleted
      // during the request.
      change(key, (before) => (answer.ok ? withPage(before, answer.data.messages) : { ...before, failed: true }));
    },
    [residentId, askFor, key],
  );
  const reload = useCallback(() => {
    // Without clearing the ticket, load would return at once while an older request is still out.
    asked.current[key] = undefined;
    return load(notLoaded);
  }, [load, key]);

  // Compared by identity: a listing that was loaded and found empty is another object, so it isn't
  // asked for again.
  const isNew = listing === notLoaded;
  useEffect(() => {
    if (isNew) void load(notLoaded);
  }, [isNew, load]);

  // Set when the newest page couldn't be read again, though older items are still there to show.
  const [outdated, setOutdated] = useState(false);
  const readNewest = async () => {
    // Only the listing on view is read again. The others are dropped instead of going stale, and
    // load anew when they are next shown.
    setListings((all) => (all[key] ? { [key]: all[key] } : {}));
    const answer = await askFor(1);
    setOutdated(!answer.ok);
    if (answer.ok) change(key, (before) => withNewest(before, answer.data.messages));
  };
  // A failed listing goes on from the page that failed; any other has its first page read again.
  useHearing(() => (listing.failed ? load(listing, true) : readNewest()), { missing: listing.failed || outdated });

  useEffect(() => {
    if (mediaType !== 'videos') return undefined;
    // Runs when the videos are left, by a change of kind or by unmounting.
    return () => void updateSeenFeature('manage_video', 1);
  }, [mediaType]);

  useBus({
    RECEIVE_NEW_CHAT_MESSAGE({ message }) {
      const type = typeOf[message.message_type];
      if (!type || !isOfResident(message.chat_room_id, chatRoomId)) return;
      // A listing that was never loaded stays so: with one arrival in it, it would pass for loaded
      // and its first page would not be asked for.
      change(`${type}/${EVERYONE}`, (before) => (before === notLoaded ? before : withArrival(before, message)));
      // The arrival isn't matched with the chosen sender here; the server is asked again instead.
      if (type === mediaType && sender !== EVERYONE) void reload();
      setTimeout(() => setRebuilt((ids) => [...ids, message.id]), READY_AFTER);
    },
    RECEIVE_DELETE_CHAT_MESSAGE: ({ id }) => id && changeAll((one) => without(one, id)),
    SORT_VAL_CHANGE(choice, { ctx }) {
      if (ctx !== 'photos_videos') return;
      const chosen = String(choice);
      setSenders((all) => ({ ...all, [mediaType]: chosen }));
      // A sender's pictures are asked for anew each time.
      if (chosen === EVERYONE) return;
      // Dropping the ticket and going back to notLoaded itself makes the effect above load the
      // first page.
      asked.current[`${mediaType}/${chosen}`] = undefined;
      change(`${mediaType}/${chosen}`, () => notLoaded);
    },
  });

  const saveChoice = async (photo: chatMessage) => {
    const { id, selected = false } = photo;
    const answer = await chatApi.saveSelectedPhotosResident({
      resident_id: residentId,
      [selected ? 'unselect_photo_ids' : 'select_photo_ids']: String(id),
    });
    // The press was shown before it was saved, so a choice that didn't get through is set back to
    // the value before the press.
    if (!(await outcome(photo, answer, (now) => now.selected === !selected)))
      changeAll((one) => withSelected(one, id, selected));
  };
  /** By photo: a slow first press must not reach the server after the second. */
  const choices = useRef(new Map<Id, typeof saveChoice>());
  const handlePhotoSelect = (photo: chatMessage) => {
    // The photo handed on to be saved still has its old value, from which saveChoice tells whether
    // to select or unselect.
    changeAll((one) => withSelected(one, photo.id, !photo.selected));
    const choose = choices.current.get(photo.id) ?? inTurn(saveChoice);
    choices.current.set(photo.id, choose);
    void choose(photo);
  };

  const deleteItem = async (item: chatMessage, name: string) => {
    const { id, chat_room_id, selected } = item;
    const one = mediaType === 'photos' ? 'photo' : 'video';
    const body = selected
      ? `This photo will be permanently deleted and removed from ${name}'s slideshow.`
      : `This ${one} will be permanently deleted.`;
    const sure = await ask({
      version: 2,
      heading: `Delete this ${one}?`,
      body: [body],
      cancelTxt: 'Cancel',
      submitTxt: 'Delete',
    });
    if (!sure) return;
    setDeleting((ids) => [...ids, id]);
    const answer = await chatApi.deleteMessage(chat_room_id, id);
    // An item that the server no longer has counts as deleted too.
    if (isGone(answer) || (await outcome(item, answer, (now) => now.is_deleted === true)))
      changeAll((before) => without(before, id));
    setDeleting((ids) => ids.filter((other) => other !== id));
  };

  return {
    items: listing.items,
    sender,
    complete: listing.complete,
    load: {
      loading: Boolean(residentId) && !listing.complete && !listing.failed,
      failed: listing.failed,
      // Tries the same page again and keeps the items, unlike the inner reload, which starts from
      // nothing.
      reload: () => load(listing),
    },
    // Scrolling doesn't repeat a failed page; that is left to reload or to useHearing.
    loadMore: () => void (listing.failed || load(listing)),
    deleting,
    rebuilt,
    handlePhotoSelect,
    deleteItem,
  };
}
