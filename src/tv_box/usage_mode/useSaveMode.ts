import { useState } from 'react';

import type { Id } from '@/core/records/common';
import type { UsageMode } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { navigateTo } from '@/core/routes/navigateTo';
import { restartApp } from '@/core/routes/restartApp';
import { useBusy } from '@/core/routes/useBusy';

/** Saves a usage mode, says so, and leads on: after an installation to the user's own profile, else to the app's start. */
export function useSaveMode(resident_id: Id, ctx: string | undefined) {
  const { busy: saving, cover } = useBusy();
  const [saved, setSaved] = useState(false);
  return {
    saving,
    save: async (usage_mode: UsageMode) => {
      setSaved(await cover(openResident.updateUsageMode({ resident_id, usage_mode })));
    },
    dialog: {
      ctx,
      isVisible: saved,
      continueHandler: () => {
        setSaved(false);
        if (ctx === 'intro') navigateTo('CREATE_PROFILE_NAVIGATOR', { ctx: 'intro' });
        else restartApp();
      },
    },
  };
}
