import type { Id } from '@/core/records/common';
import type { AudienceParams } from '@/reminders/shared/audience/contexts';
import type { NotifyParams } from '@/reminders/shared/notify/contexts';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    CALLING_SCREEN: undefined;
    FEEDBACK_SCREEN: { chatMsgId: Id; switchId: Id };
    BROADCAST_SEND_TO: AudienceParams;
    BROADCAST_NOTIFY_TYPE: NotifyParams;
    /** The TV box. */
    DROP_IN_SCREEN: { ccId: string };
  }
}
