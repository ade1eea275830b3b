import { Screen } from '@/ui/frames/Screen';
import { PageColumn } from '@/ui/frames/PageColumn';

import { NickNameUpdateView } from './NickNameUpdateView';

export const UserAddedScreen = () => (
  <Screen dark headerTitle="User Added">
    <PageColumn width="card">
      <NickNameUpdateView />
    </PageColumn>
  </Screen>
);
