import { useNavigation } from '@react-navigation/native';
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

/** Tells whether it worked, or doesn't matter any more. */
async function loadProfilePics(residentIds: Id[]) {
  const stillWanted = rememberAsker();
  const answer = await assistRequestApi.getProfilePics({ type: 'Resident', residentIds });
  if (!stillWanted()) return true;
  if (answer.ok) dispatch(assistActions.setResidentIdToProfilePicMap(answer.data));
  return answer.ok;
}

/**
 * Loads the pictures of residents that aren't known yet, each once; those that failed again when the list changes. A popup
 * tells only of those with which the screen opens, while the list is `loading`: for what events bring, nobody has asked.
 */
export function useRequestPictures(requests: readonly AssistRequest[], loading: boolean) {
  const { isFocused } = useNavigation();
  const asked = useRef(new Set<Id>());
  const opening = useRef(true);
  useEffect(() => {
    const tells = opening.current;
    opening.current &&= loading;
    const known = getState().assist.residentIdToProfilePicMap ?? {};
    const ids = requests.flatMap(({ resident_id: id }) => (id && !known[id] && !asked.current.has(id) ? [id] : []));
    const missing = [...new Set(ids)];
    for (const id of missing) asked.current.add(id);
    for (const batch of inBatches(missing, AT_ONCE))
      void loadProfilePics(batch).then((done) => {
        if (done) return;
        for (const id of batch) asked.current.delete(id);
        if (tells && isFocused()) tellError('Error loading profile pics.');
      });
  }, [requests, loading, isFocused]);
}
