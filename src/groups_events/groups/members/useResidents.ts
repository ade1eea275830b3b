import { useMemo, useState } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { useBus } from '@/core/bus/useBus';
import { type Load, useAnswer } from '@/core/http/useAnswer';
import { useInTurn } from '@/core/http/useInTurn';
import type { Id } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';
import { useAppSelector } from '@/core/store/appStore';
import { apmtIdMapSelector } from '@/core/store/room';
import { useApartments, useCareSettings } from '@/residents/shared/communityLists';

import { found, inOrder, type Use, uses } from './picker.logic';

const nobody: ReadonlySet<Id> = new Set();
export const CTX = 'group-edit';

/** Whom the screen lists: those that the app knows already, until the newest have come. */
export function useResidents(use: Use, chosen = nobody) {
  const known = useAppSelector(({ resident }) => resident.residents);
  const { data, ...load } = useAnswer(dashboardApi.listResidents);
  const residents = data?.residents ?? known;
  useApartments();
  const apartments = useAppSelector(({ room }) => apmtIdMapSelector(room));
  const { careSettings } = useCareSettings(use === 'careSetting' || use === 'unassigned');

  const [order, setOrder] = useState<string | undefined>(uses[use].order);
  const [search, setSearch] = useState('');
  const again = useInTurn(load.reload);
  useBus({
    SORT_VAL_CHANGE(key, { ctx }) {
      if (ctx === CTX) setOrder(String(key));
    },
    CARE_SETTING_MEMBER_UPDATED: () => void again(),
  });

  const first = order === 'selected' ? chosen : nobody;
  const arranged = useMemo(
    () => inOrder(residents, use, order, { apartments, careSettings: careSettings ?? [], chosen: first }),
    [residents, use, order, apartments, careSettings, first],
  );
  const shown: Load = { ...load, loading: load.loading && !residents.length };
  const rows = useMemo(() => found(arranged, search), [arranged, search]);
  return {
    rows,
    load: shown,
    numberOf: ({ room_id }: Resident) => apartments[room_id ?? '']?.number,
    careSettings: careSettings ?? [],
    order,
    search,
    setSearch,
  };
}
