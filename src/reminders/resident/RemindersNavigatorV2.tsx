import type { ScreenProps } from '@/core/routes/area';
import { FlowContext, flows } from '../draft/flow';

export const RemindersNavigatorV2 = ({ Navigator }: ScreenProps) => (
  <FlowContext value={flows.resident}>
    <Navigator />
  </FlowContext>
);
