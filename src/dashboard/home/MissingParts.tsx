import { loadPackage } from '@/core/community/loadPackage';
import { useStoreLoad } from '@/core/store/useStoreLoad';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';

/** Without the community's package nobody knows what it offers: messages, wellness checks and contacts are missing. */
export function MissingParts() {
  const load = useStoreLoad(loadPackage, ({ status }) => status.packageStatus);
  return load.failed ? (
    <Card>
      <LoadState part load={load} failed="Some parts of this page can’t be loaded." />
    </Card>
  ) : null;
}
