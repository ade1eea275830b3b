import { useState } from 'react';

import { USAGE_MODE } from '@/core/config/options';
import type { LinkedResident } from '@/core/records/residents';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { HowToTurnOnMicDialog, type MicHelp } from '@/ui/tv/HowToTurnOnMicDialog';
import { SmartPlugOffDialog } from '@/ui/tv/SmartPlugOffDialog';

import { BatteryLowDialog, ConsoleMicDialog, SmartPlugOfflineDialog } from './dialogs';
import { GenericActionRequiredBox } from './GenericActionRequiredBox';
import { CheckInPermission } from './NotificationPermissionDialog';
import { useNudges } from './useNudges';
import { useBatteryNotice, useOfflinePlug } from './useStoredNotices';

/** What the user should know or do about the resident's devices. */
export function Notices({ residentId, refresh }: HomeSectionProps) {
  const resident = useAppSelector(({ resident: state }) => residentSelector(state, residentId));
  return resident ? <NoticesOf resident={resident} refresh={refresh} /> : null;
}

/** Lets one dialog go before the next one comes. */
const CHANGE = 750;

function NoticesOf({ resident, refresh }: { resident: LinkedResident; refresh: number }) {
  const { name } = resident;
  const nudges = useNudges(resident, refresh);
  const battery = useBatteryNotice(resident.id);
  const plug = useOfflinePlug(resident);
  const [micHelpOpen, setMicHelpOpen] = useState(false);
  const micHelp = useAppSelector(
    ({ usageMode }) => usageMode.usageModeInfo[1]?.mic_on_modal_info as MicHelp | undefined,
  );

  const finishMic = () => nudges.finish('cc_mic_off');
  return (
    <>
      {resident.primary_admin !== false && nudges.isRaised('roku_action') ? (
        <GenericActionRequiredBox
          ctx="changeRokuAcceess"
          residentName={name}
          onClose={() => nudges.finish('roku_action')}
        />
      ) : null}
      {nudges.isRaised('generic_nudge') ? (
        <GenericActionRequiredBox
          ctx="generic_nudge"
          residentName={name}
          onClose={() => nudges.finish('generic_nudge')}
        />
      ) : null}
      <CheckInPermission residentId={resident.id} />
      <BatteryLowDialog
        isVisible={battery.batteryStatus !== ''}
        batteryStatus={battery.batteryStatus}
        residentName={name}
        usageMode={resident.usage_mode ?? USAGE_MODE.ALL}
        onClose={battery.close}
      />
      <ConsoleMicDialog
        isVisible={nudges.isRaised('cc_mic_off')}
        residentName={name}
        onClose={finishMic}
        onBtnPress={() => {
          finishMic();
          setTimeout(() => setMicHelpOpen(true), CHANGE);
        }}
      />
      <HowToTurnOnMicDialog
        isVisible={micHelpOpen}
        usageModeInfo={micHelp}
        button_1_text="OK"
        closeModal
        onPress={() => setMicHelpOpen(false)}
      />
      <SmartPlugOfflineDialog
        isVisible={plug.offlineIn !== undefined}
        resName={name}
        roomName={plug.offlineIn ?? ''}
        onClose={plug.close}
      />
      <SmartPlugOffDialog
        isVisible={nudges.plugOff !== undefined}
        resName={name}
        roomName={nudges.plugOff?.name ?? ''}
        onClose={nudges.finishPlugOff}
      />
    </>
  );
}
