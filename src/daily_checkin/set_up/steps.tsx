import { useState } from 'react';

import { toggled } from '@/core/forms/lists';
import type { ListItem } from '@/core/records/lists';
import type { Relative } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';

import { CheckInStep } from './CheckInStep';
import { IntervalChoice, PhotoChoice, WhoMaySee } from './choices';
import type { CheckInTexts } from './setUp.logic';
import { useContacts } from './useContacts';

export function DailyCheckinIncludePhotoScreen() {
  const { texts } = useServerTexts<CheckInTexts>('daily_checkin_info');
  const [includePhoto, setIncludePhoto] = useState(false);
  const { contacts } = useContacts();
  const next = () => {
    dispatch(dailyCheckInActions.patchDailyCheckIn({ includePhoto }));
    // Unknown contacts are no reason to leave them out: the next page says so.
    const asks = !contacts || contacts.some(({ admin }) => !admin);
    navigateTo(asks ? 'DAILY_CHECKIN_VISIBILITY_SCREEN' : 'DAILY_CHECKIN_ALERT_INTERVAL_SCREEN');
  };
  return (
    <CheckInStep heading="Do you want to include a photo with your daily check-in?" onNext={next}>
      <PhotoChoice options={texts?.photoIncludeOptions ?? []} include={includePhoto} onChoose={setIncludePhoto} />
    </CheckInStep>
  );
}

export function DailyCheckinVisibilityScreen() {
  const { contacts, load } = useContacts();
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const onContactSelect = ({ uuid }: Relative) => setChosen(toggled(chosen, uuid));
  const next = () => {
    dispatch(dailyCheckInActions.patchDailyCheckIn({ visibleTo: [...chosen] }));
    navigateTo('DAILY_CHECKIN_ALERT_INTERVAL_SCREEN');
  };
  return (
    <CheckInStep heading="Who can see and clear Daily Check-Ins?" onNext={next}>
      <WhoMaySee
        contacts={contacts}
        load={load}
        isChosen={({ uuid }) => chosen.includes(uuid)}
        onToggle={onContactSelect}
      />
    </CheckInStep>
  );
}

const USUAL = '30 minutes';

export function DailyCheckinAlertIntervalScreen() {
  const { texts: options = [] } = useServerTexts<ListItem[]>('alert_interval_options');
  const [picked, setPicked] = useState<ListItem>();
  const chosen = picked ?? options.find(({ name }) => name === USUAL) ?? options[0];
  const next = () => {
    dispatch(dailyCheckInActions.patchDailyCheckIn({ alertInterval: chosen }));
    navigateTo('DAILY_CHECKIN_REVIEW');
  };
  return (
    <CheckInStep heading="Alert Update Interval" onNext={next}>
      <IntervalChoice options={options} chosen={chosen} onChoose={setPicked} />
    </CheckInStep>
  );
}
