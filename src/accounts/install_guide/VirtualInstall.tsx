/*
 * Walks the user through the steps that lead up to the call, under a booking card that stays on
 * top. `installStep` selects the heading, the rows and the buttons, and the last step hands over
 * to `DuringCall` for the photos. Texts, booking and `zorvek` come in from `useInstallGuide`.
 * Whether a call is booked changes the card, the wording of the first step and the style of
 * "Next".
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentEnv, envConfig } from '@/core/config/envConfig';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { DateLib } from '@/core/time/dates';
import { outside } from '@/platform/outside';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { DuringCall } from './DuringCall';
import { bookingUrl } from './installGuide.logic';
import { InstructionsButton } from './InstallViews';
import { InstructionRows } from './InstructionRows';
import type { InstallGuide } from './useInstallGuide';

/**
 * The order in this array is the order on screen, since `go` moves by index. `InstallStep` is
 * derived from it, so a new name also becomes part of the type.
 */
const steps = ['init', 'makeSure', 'connect', 'duringCall'] as const;
type InstallStep = (typeof steps)[number];

/**
 * Partial because 'init' has no heading.
 */
const headings: Partial<Record<InstallStep, string>> = {
  makeSure: 'Make sure you have a source device',
  connect: 'Connect your source devices',
  duringCall: 'During your call',
};

/** Prepares for the call in which a specialist sets up the TV box with the family. */
export function VirtualInstall({ texts, booking, zorvek }: InstallGuide) {
  const [installStep, setInstallStep] = useState<InstallStep>('init');
  const at = steps.indexOf(installStep);
  // Returns a handler, so `go(1)` in the JSX doesn't move anything yet. From 'connect' at index 2
  // it leads to 'duringCall' at index 3; beyond either end the lookup gives undefined and the step
  // stays as it is.
  const go = (by: 1 | -1) => () => setInstallStep(steps[at + by] ?? installStep);
  // In 'makeSure' the first row stands above the buttons and the others below them. Without texts
  // `opening` is undefined and `others` is empty, so neither part shows a row.
  const [opening, ...others] = texts.makeSure ?? [];
  // "Next" is missing on the last step and "Go Back" on the first. While no call is booked "Next"
  // takes the second style, which leaves the main one to "Schedule Virtual Install".
  const buttons = (
    <View style={styles.buttons}>
      {installStep === 'duringCall' ? null : (
        <MirunButton title="Next" kind={booking ? 'main' : 'second'} onPress={go(1)} />
      )}
      {at > 0 ? <MirunButton title="Go Back" kind="quiet" onPress={go(-1)} /> : null}
    </View>
  );
  const heading = headings[installStep];

  // In the first step each segment brings two wordings. The chosen one is copied into `text`, the
  // field that `InstructionRows` prints, on a new object, so the server's texts stay unchanged for
  // a later switch.
  return (
    <>
      <BookingCard booking={booking} zorvek={zorvek} calling={installStep === 'duringCall'} />
      {heading ? (
        <MirunText style={textStyles.section} role="heading">
          {heading}
        </MirunText>
      ) : null}
      {installStep === 'init' ? (
        <InstructionRows
          rows={texts.init?.map((row) =>
            row.map((segment) => ({ ...segment, text: booking ? segment.text1 : segment.text2 })),
          )}
        />
      ) : null}
      {installStep === 'makeSure' ? <InstructionRows rows={opening && [opening]} bulleted /> : null}
      {installStep === 'connect' ? (
        <>
          <InstructionRows rows={texts.connect} />
          <InstructionsButton zorvek={zorvek} />
        </>
      ) : null}
      {installStep === 'duringCall' ? <DuringCall rows={texts.duringCall} /> : null}
      {buttons}
      {installStep === 'makeSure' ? <InstructionRows rows={others} bulleted /> : null}
    </>
  );
}

type BookingProps = Pick<InstallGuide, 'booking' | 'zorvek'> & { calling: boolean };

/**
 * With a booking the card shows just the time and how to reschedule; without one it offers to
 * schedule. `calling` matters only in the second case: it drops the notice about preparations and
 * the overview, and tones down the scheduling button.
 */
function BookingCard({ booking, zorvek, calling }: BookingProps) {
  // Has to run before the early return below. A booking can arrive after the first render, and
  // React needs the same hooks on every render.
  const overview = useAppSelector(
    ({ user }) => user.appConfig?.[zorvek ? 'install_overview_zorvek' : 'install_overview_v5'],
  );
  if (booking) {
    // Date and time are formatted apart from the same value; a start at half past two in the
    // afternoon reads "2:30 PM".
    const start = DateLib(String(booking.start_time));
    // The sentence uses `sender &&` inside a template, so this has to be a string: an empty one
    // drops the "from" part, while undefined would be printed as a word.
    const sender = envConfig.bookingSender;
    return (
      <Card style={styles.card}>
        <MirunText style={textStyles.body}>Your Virtual Install Call is scheduled for:</MirunText>
        <MirunText style={textStyles.strong}>{start.format('MMMM D, YYYY')}</MirunText>
        <MirunText style={textStyles.person}>{start.format('h:mm A')}</MirunText>
        <MirunTextV2 style={textStyles.body} toBold={[sender]}>
          {`To reschedule, please follow the instructions in the confirmation email${sender && ` from ${sender}`}.`}
        </MirunTextV2>
      </Card>
    );
  }
  // The scheduling link is built on the press from the profile in the store. It carries the
  // profile's email, which is also what `useInstallGuide` asks for the schedule with.
  return (
    <Card style={styles.card}>
      <MirunText style={textStyles.card}>Have you scheduled your Virtual Install?</MirunText>
      <MirunText style={textStyles.body}>
        If you have, a confirmation of your install time was sent to the email you used for scheduling.
      </MirunText>
      <MirunButton
        title="Schedule Virtual Install"
        kind={calling ? 'second' : 'main'}
        onPress={() => void outside.openUrl(bookingUrl(currentEnv().calendly_url, getState().user.profile))}
      />
      {calling ? null : (
        <>
          <MirunTextV2 style={textStyles.body} toBold={['This takes about an hour.']}>
            Important: You will need to connect the TV and source devices to the Console before the Virtual Install
            starts. This takes about an hour.
          </MirunTextV2>
          <MirunButton
            title="View Install Overview"
            kind="second"
            onPress={() => void outside.openUrl(String(overview ?? ''))}
          />
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 }, buttons: { gap: 12 } });
