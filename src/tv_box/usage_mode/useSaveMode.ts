import { useState } from 'react';

import type { Id } from '@/core/records/common';
import type { UsageMode } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { navigateTo } from '@/core/routes/navigateTo';
import { restartApp } from '@/core/routes/restartApp';

/** Saves a usage mode, says so, and leads on: after an installation to the user's own profile, else to the app's start. */
export function useSaveMode(resident_id: Id, ctx: string | undefined) {
  const [saving, setSaving] = useState(false);
  const [saved, setSaved] = useState(false);
  return {
    saving,
    save: async (usage_mode: UsageMode) => {
      setSaving(true);
      setSaved(await openResident.updateUsageMode({ resident_id, usage_mode }));
      setSaving(false);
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
