/*
 * Carries one quick announcement from loading to sending, saving, renaming or deleting. What is
 * written lives in the store under `navigation.specialAnnouncement`: rendering follows `work`,
 * while operations read it afresh through `workNow`. `edits` holds the state the form is compared
 * with, which tells changes made here from those of colleagues. Mounting loads the care settings
 * and then, when editing, the saved record; unmounting resets the store's entry except for
 * `notifyOptions`.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { envConfig } from '@/core/config/envConfig';
import { ask, askToExit } from '@/core/dialogs/ask';
import { tell, tellError, tellFailure, tellChangesSaved } from '@/core/dialogs/tell';
import { DELETED, editsOf } from '@/core/forms/editsOf';
import { type Failure, mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import type { SpecialAnnouncementTask } from '@/core/store/tasks';
import { addToReading, formatReading } from '@/core/time/clockReading';
import { readingNow } from '@/core/time/readingNow';

import { subscribersIn } from '../shared/audience/audience.logic';
import { createReminder } from '../shared/createReminder';
import { removeReminder } from '../shared/removeReminder';
import { started } from '../shared/started';
import { type Parts, partsOf, requestOf, workIn, workOf } from './announcement.logic';

/**
 * Read from the store at the moment of the call, so code running after an `await` sees present
 * values and not those of an old render.
 */
const workNow = () => getState().navigation.specialAnnouncement ?? {};
/**
 * On 10 May 2026 this gives 10 May 2025, in the configured reminder format.
 */
const aYearAgo = () => formatReading(addToReading(readingNow(), -1, 'year'), envConfig.reminderDateFormat);
const requestNow = () => requestOf(workNow(), selectedCommunity(), aYearAgo());
type Request = ReturnType<typeof requestOf>;
/**
 * Also sent after failed requests, since a failed answer does not prove that the server changed
 * nothing.
 */
const listChanged = () => messageService.send({ type: 'SPECIAL_ANNOUNCEMENT_UPDATED', payload: undefined });

const fail = (text: string, answer: Failure) => tellFailure(answer, `${text}${answer.data.error ?? ''}`);

/** Stores it under its name, once. Without one it is in no list, and on no TV before it is sent. */
async function add(key: string, request: Request) {
  // `key` is the route's key, so repeated tries from one screen carry the same one. An empty title
  // counts as none and takes the direct way below, where a failure is marked `notSent`.
  if (request.title) return createReminder({ key, request, list: () => reminderApi.listReminders(true) });
  const answer = await reminderApi.addReminder(request);
  return answer.ok ? answer : { ...answer, reason: 'notSent' as const };
}

/** A saved announcement as it is now. */
async function readParts(): Promise<ServerResponse<Parts>> {
  // `careSettings` must be in the store by now, because `subscribersIn` needs them to sort out the
  // audience.
  const { id = '', careSettings } = workNow();
  const record = await reminderApi.getDetails(id);
  // Handed on unchanged, so that a 404 reaches `catchUp` and is recognised as a deletion.
  if (!record.ok) return record;
  const audience = await reminderApi.listReminderSubscribers({ reminder_id: id, version: 2 });
  return mapAnswer(audience, (people) => {
    const { spclAnnouncementForm, ...work } = workOf(record.data);
    const selectedSubscribers = subscribersIn(people, careSettings);
    return partsOf({ ...work, spclAnnouncementForm: { ...spclAnnouncementForm, selectedSubscribers } });
  });
}
/**
 * Given to `useState` and `setEdits` as a function, so React calls it and the comparison starts
 * from what the store holds at that moment.
 */
const begun = () => editsOf<Parts>(partsOf(workNow()), readParts);

/** The announcement being written, and what can be done with it. One thing at a time. */
export function useAnnouncement(editing: boolean) {
  const { key } = useRoute();
  const work = useAppSelector(({ navigation: tasks }) => tasks.specialAnnouncement) ?? {};
  const { busy, cover, close: leave } = useBusy();
  const [edits, setEdits] = useState(begun);
  const open = useRef(true);
  const during = (operation: () => Promise<unknown>) => cover(operation());
  /** A form that was left writes nothing into the next one. */
  const write = (fields: SpecialAnnouncementTask) => {
    if (open.current) dispatch(navigationActions.setSpecialAnnouncement(fields));
  };

  /** Takes over what colleagues have changed since; what was changed here stays. False if the announcement was deleted. */
  const catchUp = async () => {
    const now = await edits.catchUp(() => partsOf(workNow()));
    if (now.status === 404) {
      tellError(DELETED);
      listChanged();
      leave();
    }
    // A failure other than 404 leaves the form as it is and still counts as true. After a 500
    // `check` therefore gives true, after a 404 false.
    if (now.ok) write(workIn(now.data));
    return now.status !== 404;
  };

  const load = async () => {
    const settings = await groupsApi.listCareSettings();
    if (!settings.ok) tellError('Unable to load caresettings. Please try again later.');
    const careSettings = settings.ok ? settings.data.groups.map(({ id, name = '' }) => ({ id, name })) : [];
    // Has to come before `catchUp`, whose `readParts` takes the care settings from the store. If
    // they could not be loaded, an empty list is written and loading goes on.
    write({ careSettings });
    if (editing) await catchUp();
  };
  // Keeps the first render's `load`. As a dependency of the effect it would be new on each render,
  // and the cleanup would empty the form every time.
  const begin = useRef(load);
  useEffect(() => {
    // Set here as well as in `useRef`, because React's strict mode runs the cleanup and then the
    // effect again on the same ref.
    open.current = true;
    void cover(begin.current());
    return () => {
      // Closed before the reset, so that an answer still under way cannot fill the emptied form.
      // `notifyOptions` is read before the reset too, or it would be lost.
      open.current = false;
      const { notifyOptions } = workNow();
      dispatch(navigationActions.resetSpecialAnnouncementState());
      dispatch(navigationActions.setSpecialAnnouncement({ notifyOptions }));
    };
  }, [cover]);

  // Who leaves meanwhile has sent it all the same: what was written stays at hand.
  const create = async (request: Request) => {
    const { id } = workNow();
    // If `saveAs` created number 12 and its update failed, the next try finds 12 here and does not
    // create a second one.
    if (id !== undefined) return id;
    const answer = await add(key, request);
    if (answer.ok) {
      write({ id: answer.data.id });
      return answer.data.id;
    }
    fail('Create Quick Announcement Failure', answer);
    listChanged();
    return undefined;
  };
  /** Stores the changes of what is there already; `now` also shows it on the TVs. */
  const update = async (request: Request, id: Id | number | undefined, now: boolean) => {
    // `reminder_id` comes after the spread and so wins over an id in `request`.
    const answer = await reminderApi.updateReminder({ ...request, schedule_now: now, reminder_id: id });
    listChanged();
    return answer;
  };

  /** Catches up before the last question, which shows what will be sent. False if the announcement was deleted. */
  const check = () => (editing ? cover(catchUp()) : Promise.resolve(true));
  const send = () =>
    during(async () => {
      // Taken before the first `await`: leaving the screen resets the store, but this request
      // keeps what was written.
      const request = requestNow();
      const id = await create(request);
      if (id === undefined) return;
      const answer = await started(id, () => update(request, id, true));
      if (answer.ok) tell('Send Quick Announcement', 'Quick Announcement sent successfully', { type: 'success' });
      else fail('Failure while sending Quick announcement', answer);
      // After a failed start an edited announcement stays open, while a new one closes, being
      // stored already.
      if (answer.ok || !editing) leave();
    });
  const save = () =>
    during(async () => {
      const { id } = workNow();
      // Fixed before the request, so switching communities meanwhile does not change where the
      // announcement is saved.
      const community = selectedCommunity();
      const answer = await edits.saveWhole(partsOf(workNow()), (whole) =>
        update(requestOf(workIn(whole), community, aYearAgo()), id, false),
      );
      if (answer.ok) leave();
      else fail('Failure while sending Quick announcement', answer);
    });
  const rename = (title: string) =>
    during(async () => {
      const answer = await reminderApi.updateReminderV3({ reminder_id: Number(workNow().id), title });
      listChanged();
      if (!answer.ok) return fail('Failure while saving Quick announcement', answer);
      tellChangesSaved({ submitTxt: 'Continue' });
      // Must be asked before the title is written, which is itself a change to the form. Without
      // other edits the comparison starts anew; with them it stays, so they still count as
      // unsaved. The request above carried only the title.
      const before = edits.isChanged(partsOf(workNow()));
      write({ title });
      if (!before) setEdits(begun);
      return undefined;
    });
  /** Gives back whether the next question can be asked. */
  const saveAs = async (title: string) => {
    let done = false;
    await during(async () => {
      const request = { ...requestNow(), title };
      const id = await create(request);
      if (id === undefined) return;
      write({ title });
      // Needed even after `create`: with an id already there, `create` sends nothing, and this
      // update is what stores the title and fields.
      const answer = await update(request, id, false);
      done = answer.ok && open.current;
      if (answer.ok) setEdits(begun);
      else fail('Failure while creating Quick announcement', answer);
    });
    return done;
  };
  const remove = async () => {
    // Asked outside `during`, so the work is covered only once the deletion is confirmed.
    const answer = await ask({
      id: 'removeSpecialAnnouncement',
      heading: 'Are you sure you want to delete this shortcut?',
      body: ['You cannot undo this action.'],
      submitTxt: 'Delete',
      cancelTxt: 'Cancel',
      version: 2,
    });
    if (!answer) return;
    await during(async () => {
      const removed = await removeReminder(workNow().id ?? '');
      listChanged();
      if (!removed.ok) return fail('Remove Quick Announcement Failure : ', removed);
      tell('Remove Quick Announcement', 'Quick Announcement removed successfully', { type: 'success' });
      return leave();
    });
  };

  // Compares the rendered `work`, so the result follows each change in the store.
  const changed = edits.isChanged(partsOf(work));
  const back = async () => {
    if (!changed || (await askToExit('editSplAnnDiscard'))) leave();
  };
  return { work, write, busy, changed, check, send, save, saveAs, rename, remove, back, leave };
}
