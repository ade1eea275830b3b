import { rememberAsker } from '@/core/community/asker';
import type { ServerResponse } from '@/core/http/serverResponse';
import { fileSystem } from '@/core/media/fileHelper';
import type { Id } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { untilSignOut } from '@/messaging/shared/media/untilSignOut';
import { pickDocument } from '@/platform/documentPicker';

import { addDocument } from './addDocument';
import type { NewDoc, PickedFile } from './communicationDocsApi';
import { tellFailed } from './popups';

interface Wish {
  types: readonly string[];
  ending: string;
  /** What is said of a file with another ending. */
  refusal: string;
  /** In bytes: as large is too large. */
  limit?: { size: number; text: string };
}

/** A file for the community of now, whichever is open when it goes out. */
export interface ForUpload extends PickedFile {
  facility_id: Id;
}

export async function pickFile({ types, ending, refusal, limit }: Wish): Promise<ForUpload | undefined> {
  const facility_id = getState().user.selectedCommunityId;
  const file = await pickDocument(types);
  if (!file) return undefined;
  const isTooLarge = limit !== undefined && file.size !== undefined && file.size >= limit.size;
  const problem = file.name.toLowerCase().endsWith(ending) ? isTooLarge && limit.text : refusal;
  if (!problem) return { uri: file.uri, fileName: file.name, facility_id };
  forget(file);
  tellFailed(problem);
  return undefined;
}

export const forget = ({ uri }: Pick<PickedFile, 'uri'>) => void fileSystem.unlink(uri).catch(() => {});

export const listKey = (docType: string, groupId: Id | number) => `${docType}/${groupId}`;

const uploading = () => getState().navigation.communications?.uploading ?? [];

/** Shows that a list waits. By the end another community may be open, whose lists don't. */
export async function whileWaiting<Answer>(key: string, work: () => Promise<Answer>) {
  const isStillHere = rememberAsker();
  dispatch(navigationActions.setCommunications({ uploading: [...uploading(), key] }));
  const answer = await work();
  if (isStillHere())
    dispatch(navigationActions.setCommunications({ uploading: uploading().filter((other) => other !== key) }));
  return answer;
}

type Fields = Omit<NewDoc, 'doc' | 'facility_id'>;

/**
 * Goes on while other tabs and communities are open. Resolves to nothing once the user has signed out: nothing is sent in the
 * name of the next one, and nobody is told.
 */
export async function uploadFile(
  { facility_id, ...doc }: ForUpload,
  fields: Fields,
  known: readonly communicationDoc[],
  extension?: string,
): Promise<ServerResponse<communicationDoc> | undefined> {
  const stop = new AbortController();
  const stopWatching = untilSignOut(() => stop.abort());
  const answer = await addDocument({ facility_id, ...fields, doc }, { known, extension, signal: stop.signal });
  stopWatching();
  forget(doc);
  return stop.signal.aborted ? undefined : answer;
}

export const askForReload = () => dispatch(navigationActions.setCommunications({ addedUrl: true }));
