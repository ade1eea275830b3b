import { navigateTo } from '@/core/routes/navigateTo';
import { colors } from '@/ui/theme/colors';
import { MirunIcon } from '@/ui/widgets/MirunIcon';

import { useOpenChat } from '../ChatContext';
import type { chatMsgObj } from '../message.logic';

/** Leads to where a message or its writer can be reported. */
export function ReportControl({ entry: { id, sent } }: { entry: chatMsgObj }) {
  const { reportable, residentName } = useOpenChat();
  if (sent || !reportable) return null;
  return (
    <MirunIcon
      name="dots-vertical"
      size={48}
      width={24}
      height={28}
      style={{ marginRight: -8, marginLeft: 8 }}
      iconColor={colors.white}
      accessibilityLabel="Report"
      onPress={() => navigateTo('SELECT_REPORT_USER_SCREEN', { msgId: id, cntctId: reportable, name: residentName })}
    />
  );
}
