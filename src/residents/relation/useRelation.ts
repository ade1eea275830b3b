import { useEffect, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { clientApi } from '@/core/api/clientApi';
import { tellNotSent } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { saveRelation } from '../shared/changeRecord';
import { proposedNickName } from './nickName.logic';
import type { Subject } from './useSubject';

interface Relation {
  id: string;
  name: string;
}

async function loadRelations(): Promise<Relation[]> {
  const response = await appServerApi.getPrefsOptions<Relation[]>('resident_relations');
  if (response.ok) return response.data;
  log.error('Error loading prefs/options.');
  return [];
}

/** The first set-up asks about the first of the user's links. */
async function loadFirstLink() {
  const community = getState().user.profile?.facilities?.[0]?.id;
  const response = community && (await clientApi.getResidents(community));
  if (response && response.ok) dispatch(navigationActions.setCreateUserProfile({ user: response.data.data[0] }));
  else log.error('Error loading resident relatives.');
}

/** Loads what the question needs and saves its answer; `finish` ends the questions early. */
export function useRelation(ctx: 'res' | undefined, subject: Subject | undefined, finish: () => void) {
  const [relations, setRelations] = useState<Relation[]>([]);
  const [selected, setSelected] = useState('');
  const [loading, setLoading] = useState(true);
  const { busy, cover } = useBusy();

  useEffect(() => {
    void Promise.all([loadRelations().then(setRelations), ctx === 'res' ? undefined : loadFirstLink()]).then(() =>
      setLoading(false),
    );
  }, [ctx]);

  const save = async () => {
    if (!subject) return;
    const relation_family = selected || 'None';
    // The next screen asks about the open resident, who may be another by then.
    const isHere = rememberPlace();
    const response = await cover(saveRelation(subject.resident.id, subject.uuid, relation_family));
    if (!response.ok)
      return tellNotSent(response, response.data.error ?? 'Please check your internet connection and try again.');
    if (!isHere()) return;
    if (ctx === 'res' && subject.nickName) finish();
    else navigateTo('SET_NICK_NAME_SCREEN', { relation: proposedNickName(selected) ? selected : '', ctx });
  };

  return { relations, selected, setSelected, loading: loading || busy, save };
}
