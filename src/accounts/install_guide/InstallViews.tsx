/*
 * Provides the simpler views of the install guide, each fed by the object that `useInstallGuide`
 * returns. Unfinished questions lead to the browser, a professional install is a plain list of
 * rows, and a self-install wraps its rows around the button to the instructions. That button is
 * exported because the virtual install shows it too.
 */
import { runtime } from '@/core/config/runtime';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { outside } from '@/platform/outside';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { questionsUrl } from './installGuide.logic';
import { InstructionRows } from './InstructionRows';
import type { InstallGuide } from './useInstallGuide';

/** Opens the pages about the TV box that is being set up. */
export const InstructionsButton = ({ zorvek }: Pick<InstallGuide, 'zorvek'>) => {
  // `zorvek` picks which of two keys in the app config supplies the link.
  const url = useAppSelector(
    ({ user }) => user.appConfig?.[zorvek ? 'install_instrucn_zorvek' : 'install_instrucn_v5'],
  );
  return (
    <MirunButton
      title="View Install Instructions"
      kind="link"
      onPress={() => void outside.openUrl(String(url ?? ''))}
    />
  );
};

/** The installation can't be planned before its questions are answered. */
export function QueNotFinished({ texts, installation }: InstallGuide) {
  // The link template differs by environment. "Continue" stays disabled as long as there is none,
  // so `goOn` always has one to fill in.
  const template = texts.url?.[runtime.env]?.finishAnswering;
  const goOn = () => {
    // Read on the press and not on render, so the link carries the current ids and profile. When
    // the user returns to the app, `useInstallGuide` loads the installation again and the view can
    // change.
    const { switchInstId, profile } = getState().user;
    void outside.openUrl(questionsUrl(template ?? '', installation?.step, switchInstId, profile));
  };
  return (
    <>
      <MirunText style={textStyles.body}>
        It looks like you haven’t answered all the questions about setting up your VelmoraTV. It’s important you do so
        before your VelmoraTV is set up. Select “Continue” to finish answering them now.
      </MirunText>
      <MirunButton title="Continue" disabled={!template} onPress={goOn} />
    </>
  );
}

export const ProfessionalInstall = ({ texts }: InstallGuide) => <InstructionRows rows={texts.professional} />;

/**
 * How many rows stand above the link to the instructions. With 6 rows, 4 come before it and 2
 * after; with 4 or fewer the link is left out.
 */
const BEFORE_INSTRUCTIONS = 4;

/**
 * The split goes by position, so reordering the rows on the server also changes what stands above
 * the link.
 */
export function MakeSureSelfInstall({ texts: { makeSureSelfInstall: rows = [] }, zorvek }: InstallGuide) {
  return (
    <>
      <InstructionRows rows={rows.slice(0, BEFORE_INSTRUCTIONS)} bulleted withoutPin={zorvek} />
      {rows.length > BEFORE_INSTRUCTIONS ? <InstructionsButton zorvek={zorvek} /> : null}
      <InstructionRows rows={rows.slice(BEFORE_INSTRUCTIONS)} bulleted withoutPin={zorvek} />
    </>
  );
}
