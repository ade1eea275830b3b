import type { ScreenProps } from '@/core/routes/area';

import { FlowContext, flows } from '../draft/flow';

/** Stands in two tabs: community reminders, and wellness checks. */
export const PublicReminderNavigatorV2 = ({ Navigator }: ScreenProps) => (
  <FlowContext value={flows.community}>
    <Navigator />
  </FlowContext>
);
