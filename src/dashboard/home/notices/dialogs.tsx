import { USAGE_MODE } from '@/core/config/options';
import type { UsageMode } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { fill } from '@/core/text/fill';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { openSupport, useContactSupportText } from '@/ui/tv/ContactSupport';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

interface BatteryProps {
  isVisible: boolean;
  batteryStatus: string;
  residentName: string;
  usageMode: UsageMode;
  onClose: () => void;
}

export function BatteryLowDialog({ isVisible, batteryStatus, residentName, usageMode, onClose }: BatteryProps) {
  const firstBox = useAppSelector(({ room }) => Object.keys(room.switchStateDocs)[0] ?? '');
  const veryLow = batteryStatus === 'BATTERY_LEVEL_VERY_LOW';
  const needsMic = usageMode === USAGE_MODE.PASSIVE && !openResident.isZorvekSwitch(firstBox);
  return (
    <NoticeDialog
      isVisible={isVisible}
      picture="no_battery_red"
      heading={`Remote Batteries ${veryLow ? 'Very Low' : 'Low'}`}
      headingColor={veryLow ? colors.remote_2 : colors.gray_1}
      paragraphs={[
        `${residentName}'s VelmoraTV remote batteries are low. Please change the batteries as soon as possible.`,
        needsMic ? 'The mic on the VelmoraTV remote is required for AutoConnect video calling.' : undefined,
      ]}
      buttons={[{ title: 'Continue', onPress: onClose }]}
      onClose={onClose}
    />
  );
}

interface MicProps {
  isVisible: boolean;
  residentName: string;
  onClose: () => void;
  onBtnPress: () => void;
}

export function ConsoleMicDialog({ isVisible, residentName, onClose, onBtnPress }: MicProps) {
  const { texts = {} } = useServerTexts<Record<string, string | undefined>>('console_mic', isVisible);
  const named = (text: string | undefined) => fill(text, { RESIDENT_NAME: residentName }, true);
  return (
    <NoticeDialog
      isVisible={isVisible}
      picture="mic_off"
      heading={texts.heading}
      paragraphs={[texts.subtext1, texts.subtext2, texts.subtext3].map(named)}
      buttons={[
        { title: 'How do I do this?', onPress: onBtnPress },
        { title: 'Contact Support', kind: 'link', onPress: openSupport },
      ]}
      onClose={onClose}
      closeIcon
    />
  );
}

export function FeedBackTypeSelectDialog({
  isVisible,
  onClose,
  onBtn1Press,
}: {
  isVisible: boolean;
  onClose: () => void;
  onBtn1Press: () => void;
}) {
  const { texts = {} } = useServerTexts<Record<string, string | undefined>>('feeback_modal_info', isVisible);
  return (
    <NoticeDialog
      isVisible={isVisible}
      heading={texts.heading}
      paragraphs={[texts.subtext1, texts.subtext2]}
      buttons={[
        { title: 'Continue', onPress: onBtn1Press },
        { title: 'Contact Support', kind: 'second', onPress: openSupport },
      ]}
      onClose={onClose}
      closeIcon
    />
  );
}

interface PlugProps {
  isVisible: boolean;
  resName: string;
  roomName: string;
  onClose: () => void;
}

export function SmartPlugOfflineDialog({ isVisible, resName, roomName, onClose }: PlugProps) {
  const { texts = {}, loading } = useServerTexts<{ title?: string; description?: string; body?: string }>(
    'smart_plug_offline',
    isVisible,
  );
  const { bodyGenerator } = useContactSupportText();
  // Names may hold what a replacement text would expand.
  const description = texts.description?.replace('${resName}', () => resName).replace('${roomName}', () => roomName);
  return (
    <NoticeDialog
      isVisible={isVisible}
      picture="error_warning_line"
      heading={texts.title}
      paragraphs={[description]}
      buttons={[{ title: 'OK', onPress: onClose }]}
    >
      {texts.body ? <MirunBulletText text={texts.body} splitter="•" style={textStyles.message} /> : null}
      {bodyGenerator()}
      {loading ? <MirunLoadingView /> : null}
    </NoticeDialog>
  );
}
