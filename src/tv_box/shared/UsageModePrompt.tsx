import { useEffect, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { residentApi } from '@/core/api/residentApi';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentActions, residentSelector } from '@/core/store/resident';
import { usageModeAction } from '@/core/store/usageMode';
import { fill } from '@/core/text/fill';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';

/** The words about the modes in which a TV box can run, which dialogs about its microphone use too. */
async function loadUsageModeInfo() {
  const answer = await appServerApi.getPrefsOptions<Record<string, unknown>[]>('usage_mode_options');
  if (answer.ok) dispatch(usageModeAction.setUsageModeInfo(answer.data));
  else log.error('Error loading prefs/options.');
}

async function updateUsageModeStatus(resident_id: Id) {
  const answer = await residentApi.updateUsageModeModalStatus({ resident_id });
  if (!answer.ok) return log.error('error update UsageModeModalStatus');
  dispatch(residentActions.patchResident({ id: resident_id, data: { usage_mode_modal: 0 } }));
  log.debug('successfully updated UsageModeModalStatus');
}

/** Asks who administers the resident's contacts whether another mode would suit the resident better. */
export function UsageModePrompt({ residentId }: HomeSectionProps) {
  const resident = useAppSelector((state) => residentSelector(state.resident, residentId));
  useEffect(() => void loadUsageModeInfo(), []);
  const due = resident?.admin && String(resident.usage_mode_modal) === '1';
  return due ? <ReconfigurePassiveModel residentId={residentId} resName={resident.name} /> : null;
}

/** Once closed it stays away, also when the server couldn't be told: it asks again on the next visit. */
function ReconfigurePassiveModel({ residentId, resName }: { residentId: Id; resName: string }) {
  const [open, setOpen] = useState(true);
  const { texts = {} } = useServerTexts<{ title?: string; desc?: string }>('reconfigure_passive_mode');
  const close = () => {
    setOpen(false);
    void updateUsageModeStatus(residentId);
  };
  const change = () => {
    navigateTo('USAGE_MODE', { screen: routeNames.USAGE_MODE_INDEX });
    close();
  };
  return (
    <NoticeDialog
      isVisible={open}
      heading={texts.title}
      paragraphs={[fill(texts.desc, { RESIDENT_NAME: resName })]}
      buttons={[
        { title: 'Change Usage Mode', onPress: change },
        { title: 'Stay in Interactive Mode', kind: 'second', onPress: close },
      ]}
      onClose={close}
    />
  );
}
