import type { RouteKey } from '@/core/routes/routeNames';

export interface SetupState {
  launchCount: number | string | undefined;
  primaryAdmin: boolean;
  installing: boolean;
  /** The first resident's `usage_mode_modal`; 2: a usage mode is still to be chosen. */
  usageModePrompt: number | string | undefined;
  /** The model of the first TV box in the first resident's apartment. */
  firstBox: string | undefined;
}

/** Who has been here before starts at home, whatever their TV boxes are doing. */
export const isSetUp = (launchCount: SetupState['launchCount']) => String(launchCount) !== '0';

/** The screen that a user starts on, by how far their set-up has come. */
export function chooseFirstRoute({
  launchCount,
  primaryAdmin,
  installing,
  usageModePrompt,
  firstBox,
}: SetupState): RouteKey {
  if (isSetUp(launchCount)) return 'ADMIN_NAVIGATOR';
  if (primaryAdmin && installing) return 'SWITCH_INSTALL_NAVIGATOR';
  if (primaryAdmin && String(usageModePrompt) === '2' && firstBox === 'Zorvek') return 'USAGE_MODE_SETUP_NAVIGATOR';
  return 'CREATE_PROFILE_NAVIGATOR';
}
