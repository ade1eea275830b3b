import { tell } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import { getState } from '@/core/store/access';
import { whenStore } from '@/core/store/followStore';
import { unfinished } from '@/platform/unfinished';

import { UPLOAD_FAILURE } from './tellMissed';

interface Unsent {
  type: 'photo' | 'video';
  /** Whom it is for, where that is known. */
  name?: string;
  begun: boolean;
}

interface Note {
  userId?: Id;
  body: string[];
}

function lineOf({ type, name, begun }: Unsent, count: number) {
  const what = `${count} ${type}${count === 1 ? '' : 's'}${name ? ` for ${name}` : ''}`;
  return begun
    ? `${what} may not have arrived. Please have a look before you send again.`
    : `${what} ${count === 1 ? 'wasn’t' : 'weren’t'} sent before the app was closed.`;
}

const areAlike = (a: Unsent, b: Unsent) => a.type === b.type && a.name === b.name && a.begun === b.begun;

/** Keeps what the next start has to tell if the app ended now. */
export function noteUnsent(uploads: readonly Unsent[]) {
  const lines = uploads.map((one) => lineOf(one, uploads.filter((other) => areAlike(one, other)).length));
  const body = [...new Set(lines)];
  const note: Note = { userId: getState().user.profile?.id, body };
  unfinished.note(body.length ? JSON.stringify(note) : undefined);
}

/** Tells what was still waiting or on its way when the app ended. */
export async function tellUnsent() {
  await whenStore(({ user }) => Boolean(user.profile));
  const notes = (await unfinished.take()).map((text) => JSON.parse(text) as Note);
  const body = notes.flatMap((note) => (sameId(note.userId, getState().user.profile?.id) ? note.body : []));
  if (body.length) tell(UPLOAD_FAILURE, '', { type: 'error', awaited: true, body });
}
