import type { Load } from '@/core/http/useAnswer';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

/** In place of a group's screen: it still loads, or somebody has deleted it. */
export const NoGroup = ({ load }: { load: Load }) => (
  <Screen dark headerTitle="Groups">
    <PageColumn>
      <LoadState load={load} failed="The group can’t be loaded." empty="This group no longer exists." />
    </PageColumn>
  </Screen>
);
