/*
 * Draws the dialogs that a session's state calls for and answers them with the session's own
 * methods. A conflict offers to take over or give up, a trouble shows texts from the server, and a
 * running countdown asks whether to go on. This component keeps nothing but the relatives, who are
 * needed to name the person behind a conflict.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { SessionLimitDialog } from '@/calls/shared/SessionLimitDialog';
import type { Relative } from '@/core/records/residents';
import { relativesOf } from '@/core/residents/relatives';
import { useServerTexts } from '@/core/session/serverTexts';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { relativeBehind } from './conflict.logic';
import type { VantixSession } from './useVantixSession';
import { type DialogTexts, VantixInUseDialog } from './VantixInUseDialog';

/** What comes between a user and the TV: somebody else, a box without a picture, or nobody at all. */
export function SessionDialogs({ session }: { session: VantixSession }) {
  // The countdown's dialog is compared with undefined and not tested for truth, since 0 seconds is
  // still shown for one second before the end.
  const { box, residentId, conflict, trouble, secondsLeft } = session;
  const [relatives, setRelatives] = useState<readonly Relative[]>([]);
  // A session opened from a room learns its resident only later, so the relatives are loaded when
  // the id arrives. Until then the list is empty and a conflict is shown without a name.
  useEffect(() => {
    if (residentId) void relativesOf(residentId).then(setRelatives);
  }, [residentId]);
  // Keyed by the same words as trouble. While the texts aren't there, the dialog has no buttons
  // and offers its close icon, which gives up.
  const { texts } = useServerTexts<Record<'noframes' | 'restarting', DialogTexts>>('vantix_dialogs');
  // Which field is compared depends on the message: after hangUp the active id is looked for among
  // the relatives' ids, after forceHangUp among their emails, and for busy in both.
  const relativeName = conflict ? relativeBehind(conflict, relatives) : '';
  return (
    <>
      <SessionLimitDialog
        isVisible={conflict !== undefined}
        session1Type={conflict?.session1Type ?? ''}
        session2Type={conflict?.session2Type ?? ''}
        disconnected={conflict?.disconnected ?? false}
        relativeName={relativeName}
        residentName={box.name}
        acceptHandler={session.takeOver}
        handleClose={session.giveUp}
      />
      <VantixInUseDialog
        isVisible={trouble !== undefined}
        texts={trouble && texts?.[trouble]}
        residentName={box.name}
        relativeName={relativeName}
        onOk={() => (trouble === 'noframes' ? void session.restart() : session.giveUp())}
        onClose={session.giveUp}
      />
      <MirunModal
        isVisible={secondsLeft !== undefined}
        accessibilityLabel="Continue using Vantix?"
        containerStyle={styles.box}
      >
        <MirunText role="heading" style={textStyles.dialogHeading}>
          Continue using Vantix?
        </MirunText>
        <MirunText style={textStyles.message}>
          {"It's been 10 minutes since you performed your last Vantix action."}
        </MirunText>
        <MirunText style={textStyles.message}>
          {`Your Vantix session will be disconnected in ${secondsLeft} seconds.`}
        </MirunText>
        <MirunButton title="Continue using Vantix" style={styles.button} onPress={session.stay} />
        <MirunButton title="Exit Vantix" kind="quiet" style={styles.button} onPress={session.exit} />
      </MirunModal>
    </>
  );
}

const styles = StyleSheet.create({ box: { gap: 12 }, button: { width: '100%' } });
