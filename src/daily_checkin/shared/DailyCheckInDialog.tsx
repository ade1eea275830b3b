import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { useContactSupportText } from '@/ui/tv/ContactSupport';

interface Props {
  isVisible: boolean;
  /** "offline": the TV box can't be reached; else the webcam was missing. */
  ctx: string;
  res_name: string;
  status: 'overdue' | 'pending';
  /** When the resident checked in. */
  time: string;
  onClose: () => void;
}

const NOT_POSSIBLE = 'Checking in from the TV is not possible';

/** Why a check-in can't come, or came without its photo. */
export function DailyCheckInDialog({ isVisible, ctx, res_name: name, status, time, onClose }: Props) {
  const { bodyGenerator } = useContactSupportText();
  const offline = ctx === 'offline';
  return (
    <NoticeDialog
      isVisible={isVisible}
      heading={offline ? `${name}’s VelmoraTV is offline.` : `${name} checked in but the TV webcam was disconnected.`}
      paragraphs={[
        offline
          ? `${name}’s Daily Check-in is ${status}, but the VelmoraTV control center is offline.`
          : `${name} checked in at ${time}. VelmoraTV was unable to take a photo.`,
      ]}
      buttons={[{ title: 'OK', onPress: onClose }]}
      onClose={onClose}
    >
      {offline ? (
        <MirunTextV2
          style={textStyles.message}
          toBold={[NOT_POSSIBLE]}
        >{`${NOT_POSSIBLE} until the control center is back online.`}</MirunTextV2>
      ) : null}
      {bodyGenerator()}
    </NoticeDialog>
  );
}
