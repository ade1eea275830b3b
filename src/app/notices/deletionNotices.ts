/*
 * Turns deletions noted in the phone's storage into popups, one at a time, and acts on how they
 * are answered. A raised accountDeleted flag or a change of visibility queues a turn of showNext,
 * which puts a deleted account before any deleted link. Answers come back through deletionAnswers:
 * for the account the notes are cleared and the user is signed out, for a link a submit queues the
 * next turn.
 */
import type { BusHandlers } from '@/core/bus/useBus';
import { tell } from '@/core/dialogs/tell';
import { forgetFailures } from '@/core/session/failures';
import { deletionKeys, signOut } from '@/core/session/signOut';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { openPopups, userActions } from '@/core/store/user';

const ACCOUNT = 'account_deleted_popup';
const LINK = 'delink_popup';

const isSet = async (key: string) => (await appStorage.getItem(key)) === 'true';
const firstOf = async (key: string) => (await appStorage.get<string[]>(key))?.[0];

async function showNext() {
  const unanswered = openPopups(getState()).some(({ id }) => id === ACCOUNT || id === LINK);
  // A notice that nobody has seen must not be replaced by the next one.
  if (getState().user.appVisibilityState !== 'active' || unanswered) return;
  const own = await isSet('self_delete');

  // The account's keys stay in storage until the popup is answered, so the notice can come again
  // after a restart.
  if (await isSet('account_deleted')) {
    const who = await appStorage.getItem('deleted_by_email');
    tell(
      own ? 'Account deleted' : 'Your account was deleted',
      own ? 'You successfully deleted your account.' : `${who ?? ''} deleted your account. You will be logged out now.`,
      { id: ACCOUNT, awaited: true },
    );
    return;
  }

  const [name, who] = [await firstOf('linked_resident_name'), await firstOf('delink_email')];
  // The two lists pair up by position. Once either has run out, the leftovers go, and self_delete
  // with them: it words the link notices as long as there are names left.
  if (name === undefined || who === undefined) {
    for (const key of ['link_deleted', 'linked_resident_name', 'delink_email', 'self_delete'])
      await appStorage.remove(key);
    return;
  }
  tell(
    own ? 'Link Deleted' : `Your link to ${name} was deleted`,
    own
      ? `You successfully deleted the link between your account and ${name}. Please exit and restart the VelmoraTV app.`
      : `${who} deleted your link to ${name}. Please exit and restart the VelmoraTV app. `,
    { id: LINK, awaited: true },
  );
  // With ['Ann', 'Bob'] stored, Ann is shown now and ['Bob'] stays for the next turn.
  for (const key of ['linked_resident_name', 'delink_email'])
    await appStorage.change<string[]>(key, (list) => (list ?? []).slice(1));
}

/**
 * Each turn starts after the one before has ended, or two triggers could both read the same first
 * name. The catch keeps a failed turn from blocking the later ones.
 */
let turn = Promise.resolve();
/** Tells the user of a deleted account or link, one at a time. */
const showDeletionNotice = () => (turn = turn.then(showNext).catch(() => undefined));

async function leaveDeletedAccount() {
  forgetFailures();
  dispatch(userActions.setAppError(''));
  for (const key of deletionKeys) await appStorage.remove(key);
  await signOut();
}

export const deletionAnswers: BusHandlers = {
  POPUP_ACTION({ id, type }) {
    if (id !== ACCOUNT && id !== LINK) return;
    dispatch(userActions.setAccountDeleted(false));
    if (id === ACCOUNT) void leaveDeletedAccount();
    else if (type === 'submit') void showDeletionNotice();
  },
};

export function followDeletions() {
  followStore(
    ({ user }) => user.accountDeleted,
    (deleted) => deleted && void showDeletionNotice(),
  );
  // Going to the background ends up here too; showNext then returns at once.
  followStore(
    ({ user }) => user.appVisibilityState,
    () => void showDeletionNotice(),
  );
}

/** A notice that waits on the phone goes before the error that a deleted account causes. */
export async function rememberDeletions() {
  if ((await isSet('account_deleted')) || (await firstOf('linked_resident_name')))
    dispatch(userActions.setAccountDeleted(true));
}
