/*
 * Frames the nickname form in a dark, card-wide page and holds no state of its own.
 */
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';

import { NickNameUpdateView } from './NickNameUpdateView';

export const UserAddedScreen = () => (
  <Screen dark headerTitle="User Added">
    <PageColumn width="card">
      <NickNameUpdateView />
    </PageColumn>
  </Screen>
);
