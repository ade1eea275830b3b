import { residentApi } from '@/core/api/residentApi';
import { useAnswer } from '@/core/http/useAnswer';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';
import { LoadState } from '@/ui/widgets/LoadState';

import { useOpenRecord } from '../shared/openRecord';

/** All groups of the open resident, to read. */
export function ResidentGroupsScreen() {
  const id = useOpenRecord()?.id ?? '';
  const { data, ...load } = useAnswer(() => residentApi.getGroups(id), id);
  const groups = [...(data?.groups ?? [])].sort((a, b) => (a.name ?? '').localeCompare(b.name ?? ''));
  return (
    <Screen dark headerTitle="Groups">
      <PageColumn>
        {groups.length ? (
          <MultiListScreenV2 layout="new" items={groups} topLineSeperator bottomLineSeperator />
        ) : (
          <LoadState load={load} failed="The groups can’t be loaded." empty="No groups yet." />
        )}
      </PageColumn>
    </Screen>
  );
}
