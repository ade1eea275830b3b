import { useCallback, useState } from 'react';

import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { log } from '@/core/logging/log';
import { sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { SubRoom } from '@/core/records/rooms';
import { useAppSelector } from '@/core/store/appStore';

import { placesOf } from '../rooms/loadBoxes';
import { useLoad } from '../useLoad';

/** Between two notices of the same kind, so that the second is seen as one of its own. */
const PAUSE = 1000;

/** What the server wants this relative to take care of, until they have. */
export function useNudges({ id: resident_id, uuid, admin, room_id }: LinkedResident, refresh: number) {
  const [raised, setRaised] = useState<readonly string[]>([]);
  const [plugsOff, setPlugsOff] = useState<readonly SubRoom[]>([]);
  const [paused, setPaused] = useState(false);
  const places = useAppSelector(({ room }) =>
    room.apmtSwitchesMap[room_id ?? '']?.facility_sub_room_switches
      .map(({ facility_sub_room }) => facility_sub_room.id)
      .join(),
  );
  const raise = useCallback(
    (names: readonly string[]) => setRaised((others) => [...new Set([...others, ...names])]),
    [],
  );

  useLoad(
    async (stillWanted) => {
      if (!uuid || !admin) return undefined;
      const answer = await residentApi.getRelativeNudges({ uuid });
      if (!answer.ok) log.error('error loading nudge data', answer.data);
      else if (stillWanted()) raise(answer.data);
      return answer;
    },
    uuid,
    admin,
    refresh,
  );

  const loadPlaces = async (stillWanted = () => true) => {
    if (!uuid) return;
    const answers = await Promise.all(
      placesOf(room_id).map(async ({ facility_sub_room: place }) => {
        const answer = await residentApi.getRelativeNudges({ uuid, facility_sub_room_id: place.id });
        return { place, names: answer.ok ? answer.data : [] };
      }),
    );
    if (!stillWanted()) return;
    setPlugsOff(answers.filter(({ names }) => names.includes('cc_switch_state_off')).map(({ place }) => place));
    if (answers.some(({ names }) => names.includes('roku_action'))) raise(['roku_action']);
  };
  useLoad(loadPlaces, uuid, places, refresh);
  useBus({
    CC_MIC_OFF: (change) => sameId(change?.resident_id, resident_id) && raise(['cc_mic_off']),
    MSP_SWITCH_STATE_CHANGE: (change) => admin && sameId(change?.resident_id, resident_id) && void loadPlaces(),
  });

  const report = async (modal: string, place?: SubRoom) => {
    const answer = await residentApi.updateRelativeNudgeStatus({
      modal,
      resident_id,
      ...(place && { facility_sub_room_id: place.id }),
    });
    if (!answer.ok) log.error('failed to update nudge status');
  };
  return {
    isRaised: (name: string) => raised.includes(name),
    finish(name: string) {
      setRaised((others) => others.filter((other) => other !== name));
      void report(name);
    },
    plugOff: paused ? undefined : plugsOff[0],
    finishPlugOff() {
      void report('cc_switch_state_off', plugsOff[0]);
      setPlugsOff(plugsOff.slice(1));
      setPaused(true);
      setTimeout(() => setPaused(false), PAUSE);
    },
  };
}
