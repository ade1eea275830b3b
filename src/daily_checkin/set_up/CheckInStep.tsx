import { type ReactNode, useState } from 'react';

import { WizardStep } from '@/ui/frames/WizardStep';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { TextButton } from '@/ui/widgets/TextButton';

import { DailyCheckInInfoDialog } from '../shared/DailyCheckInInfoDialog';

interface Props {
  heading: string;
  onNext: () => void;
  first?: boolean;
  /** Nothing was chosen yet: leaving loses nothing. */
  untouched?: boolean;
  children: ReactNode;
}

export const CheckInStep = ({ heading, onNext, first, untouched, children }: Props) => (
  <WizardStep title="Setup Daily Check-In" next={{ title: 'Next', onPress: onNext }} first={first} unsaved={!untouched}>
    <WhatIsIt />
    <MirunHeading style={{ fontSize: 24, lineHeight: 32 }}>{heading}</MirunHeading>
    {children}
  </WizardStep>
);

/** Leads to what explains the daily check-in. */
export function WhatIsIt() {
  const [open, setOpen] = useState(false);
  return (
    <>
      <TextButton title="What is a daily check-in?" onPress={() => setOpen(true)} />
      <DailyCheckInInfoDialog isVisible={open} onClose={() => setOpen(false)} />
    </>
  );
}
