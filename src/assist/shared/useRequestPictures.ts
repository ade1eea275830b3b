import { useEffect, useRef } from 'react';

import { assistRequestApi } from '@/core/api/assistRequestApi';
import { rememberAsker } from '@/core/community/asker';
import { tellError } from '@/core/dialogs/tell';
import { inBatches } from '@/core/forms/lists';
import type { AssistRequest } from '@/core/records/assist';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';

/** Addresses have a longest length. */
const AT_ONCE = 200;

async function loadProfilePics(residentIds: Id[]) {
  const stillWanted = rememberAsker();
  const answer = await assistRequestApi.getProfilePics({ type: 'Resident', residentIds });
  if (!stillWanted()) return;
  if (answer.ok) dispatch(assistActions.setResidentIdToProfilePicMap(answer.data));
  else tellError('Error loading profile pics.');
}

/** Loads the pictures of residents that aren't known yet, each once. */
export function useRequestPictures(requests: readonly AssistRequest[]) {
  const asked = useRef(new Set<Id>());
  useEffect(() => {
    const known = getState().assist.residentIdToProfilePicMap ?? {};
    const ids = requests.flatMap(({ resident_id: id }) => (id && !known[id] && !asked.current.has(id) ? [id] : []));
    const missing = [...new Set(ids)];
    for (const id of missing) asked.current.add(id);
    for (const batch of inBatches(missing, AT_ONCE)) void loadProfilePics(batch);
  }, [requests]);
}
