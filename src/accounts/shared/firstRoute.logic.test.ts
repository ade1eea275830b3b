/*
 * Pins down the order in which `chooseFirstRoute` weighs the facts of a set-up, and that counts
 * given as text work like numbers.
 */
import { chooseFirstRoute, type SetupState } from './firstRoute.logic';

/**
 * By itself this leads to CREATE_PROFILE_NAVIGATOR: the launch count is 0, nothing is being
 * installed and the prompt is not 2. Each row overrides just the fields it is about.
 */
const start: SetupState = {
  launchCount: 0,
  primaryAdmin: true,
  installing: false,
  usageModePrompt: 0,
  firstBox: undefined,
};

test.each<[string, Partial<SetupState>, string]>([
  ['a finished set-up counts more than anything else', { launchCount: 1, installing: true }, 'ADMIN_NAVIGATOR'],
  [
    'a TV box being installed',
    { installing: true, usageModePrompt: 2, firstBox: 'Zorvek' },
    'SWITCH_INSTALL_NAVIGATOR',
  ],
  ['another one installs it', { primaryAdmin: false, installing: true }, 'CREATE_PROFILE_NAVIGATOR'],
  [
    'a usage mode to choose, counts as text',
    { launchCount: '0', usageModePrompt: '2', firstBox: 'Zorvek' },
    'USAGE_MODE_SETUP_NAVIGATOR',
  ],
  ['a box without usage modes', { usageModePrompt: 2, firstBox: 'Quon' }, 'CREATE_PROFILE_NAVIGATOR'],
  ['no box at all', { usageModePrompt: 2 }, 'CREATE_PROFILE_NAVIGATOR'],
])('%s', (_, state, route) => expect(chooseFirstRoute({ ...start, ...state })).toBe(route));
