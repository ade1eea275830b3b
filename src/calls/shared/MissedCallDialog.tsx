import type { MissedCall } from '@/core/api/chatApi';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

/** When the resident called in vain, newest first. Its owner hides it. */
export function MissedCallDialog({
  isVisible,
  missedCallInfo,
  onClose,
}: {
  isVisible: boolean;
  missedCallInfo: readonly MissedCall[];
  onClose: () => void;
}) {
  const newestFirst = [...missedCallInfo].sort((a, b) => Date.parse(b.time) - Date.parse(a.time));
  return (
    <NoticeDialog
      isVisible={isVisible}
      heading={`${missedCallInfo.length} Missed Call${missedCallInfo.length > 1 ? 's' : ''}`}
      buttons={[{ title: 'OK', onPress: onClose }]}
      onClose={onClose}
    >
      {newestFirst.map(({ time }, index) => (
        <MirunText key={index} style={textStyles.message}>
          {getTimeInTimeZone(time).toFormat("MMM dd, yyyy 'at' h:mm a")}
        </MirunText>
      ))}
    </NoticeDialog>
  );
}
