import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { residentApi } from '@/core/api/residentApi';
import { tell } from '@/core/dialogs/tell';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { routeNames } from '@/core/routes/routeNames';
import { useInView } from '@/core/routes/useInView';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

import { mayChangeMode, NOT_ADMIN } from './mayChange';
import { UsageModeResidentScreen } from './UsageModeResidentScreen';
import { V5UsageModeSelectScreen } from './V5UsageModeSelectScreen';
import { ZorvekUsageModeSelectScreen } from './ZorvekUsageModeSelectScreen';

/** Where the account menu leads: who has one resident chooses their mode at once. */
export function UsageModeIndexScreen() {
  const residents = useAppSelector(({ resident }) => resident.residents);
  return residents.length === 1 ? <ModeOf residentId={residents[0]!.id} /> : <UsageModeResidentScreen />;
}

export function UsageModeSelectScreen() {
  const { resident_id } = useRouteParams('USAGE_MODE_SELECT_SCREEN');
  return resident_id ? <ModeOf residentId={resident_id} /> : <UsageModeIndexScreen />;
}

/** After an installation nobody is refused: there is no way out of the set-up but through it. */
const useIsSetUp = () =>
  !useNavigation()
    .getState()
    ?.routeNames.includes(routeNames.USAGE_MODE_RESIDENT_SCREEN as never);

function ModeOf({ residentId }: { residentId: Id }) {
  const resident = useAppSelector((state) => residentSelector(state.resident, residentId));
  const isSetUp = useIsSetUp();
  const inView = useInView();
  // Opened beneath another screen, this one stays silent: the other has told the user already.
  const [opened] = useState(inView);
  const refused = !isSetUp && !mayChangeMode(resident);
  useEffect(() => {
    if (!refused || !inView) return;
    if (opened) tell('', NOT_ADMIN);
    openResident.backNavigation();
  }, [refused, inView, opened]);
  return refused || !resident ? null : <ModeScreen key={resident.id} resident={resident} />;
}

export interface ModeProps {
  resident: LinkedResident;
  /** "intro" after an installation. */
  ctx: string | undefined;
}

/** The modes on offer depend on the kind of TV box. */
function ModeScreen({ resident }: { resident: LinkedResident }) {
  const params = useRouteParams('USAGE_MODE_SELECT_SCREEN');
  // A link may say "intro" long after the installation.
  const ctx = useIsSetUp() ? params.ctx : undefined;
  const boxes = useAnswer(() => residentApi.getSwitches(resident.id), resident.id);
  if (!boxes.data) {
    return (
      <Screen dark onGoBack={() => openResident.backNavigation()}>
        <LoadState load={boxes} failed="The Consoles can’t be loaded." />
      </Screen>
    );
  }
  const models = boxes.data.switches?.map(({ model }) => model) ?? [];
  return models.includes('Zorvek') ? (
    <ZorvekUsageModeSelectScreen resident={resident} ctx={ctx} zorvekAndV5={models.includes('Quon')} />
  ) : (
    <V5UsageModeSelectScreen resident={resident} ctx={ctx} />
  );
}
