/*
 * Draws a modal for each invitation that the profile's flags switch on and that this user can act
 * on. Nudges takes the list from nudgesFor, strips the buttons that the user has no right to, and
 * drops what is closed or left without buttons. NudgeModal shows one of them; its action buttons
 * go through followNudge and then close it. Closing hides the nudge here at once and tells the
 * server afterwards.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { keepsCalls } from '@/core/access/callRights';
import { residentApi } from '@/core/api/residentApi';
import { log } from '@/core/logging/log';
import type { LinkedResident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { mayOpenReminders } from '@/reminders/shared/mayOpenReminders';
import { ReminderModal } from '@/reminders/shared/ReminderModal';
import { MirunModal } from '@/ui/frames/MirunModal';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { followNudge } from './followNudge';
import { type Nudge, type NudgeAction, type NudgeKind, nudgesFor } from './nudges.logic';

/** Invitations that the server switches on for a family member, each shown once. */
export function Nudges() {
  const profile = useAppSelector(({ user }) => user.profile);
  // With several residents, the nudges speak of the first one.
  const resident = useAppSelector((state) => state.resident.residents[0]);
  const wanted = useAppSelector(
    ({ user, navigation }) => !user.nudgeNotifOpen && navigation.readyForNudge && navigation.navigationReady,
  );
  const explainsCheckIn = useAppSelector(({ navigation }) => navigation.showDCIModal);
  const mayRemind = useAppSelector((state) => mayOpenReminders(state, resident?.id));
  // The profile's flag stays true after closing, so this list is what keeps a closed nudge away
  // while the component is mounted.
  const [closed, setClosed] = useState<NudgeKind[]>([]);
  if (!wanted || !resident || !profile) return null;

  const close = async (kind: NudgeKind) => {
    // Hidden before the request is sent, so the user doesn't wait for the server. If the request
    // fails, that is logged and the nudge stays closed here.
    setClosed((kinds) => [...kinds, kind]);
    const answer = await residentApi.updateNudgeStatus(kind);
    if (!answer.ok) log.error('failed to update nudge status');
  };
  // Actions without an entry are allowed, as the filter below drops a button only for an explicit
  // false. In the same way a resident whose admin field is undefined still gets the check-in.
  const may: Partial<Record<NudgeAction, boolean>> = {
    video_call: keepsCalls(profile.role, 'normal', resident),
    reminder: mayRemind,
    daily_checkin: resident.admin !== false,
  };
  // Buttons are filtered before the nudges, because a nudge that loses its last button must go as
  // well. If keepsCalls gives false, 'video_call' disappears, while 'its_been_a_while' keeps
  // Message and Picture.
  return nudgesFor(resident.name)
    .map((nudge) => ({ ...nudge, buttons: nudge.buttons.filter(({ action }) => may[action] !== false) }))
    .filter(
      ({ kind, flag, buttons }) =>
        profile[flag] === true &&
        !closed.includes(kind) &&
        !(kind === 'daily_checkin' && explainsCheckIn) &&
        buttons.length > 0,
    )
    .map((nudge) => (
      <NudgeModal key={nudge.kind} {...nudge} resident={resident} onClose={() => void close(nudge.kind)} />
    ));
}

function NudgeModal({
  kind,
  heading,
  text,
  buttons,
  moreInfo,
  picture,
  resident,
  onClose,
}: Nudge & { resident: LinkedResident; onClose: () => void }) {
  const [explains, setExplains] = useState(false);
  // The action runs before the nudge closes, and closing reports the kind of the nudge to the
  // server, not which button was pressed.
  const act = (action: NudgeAction) => {
    followNudge(action, resident.id);
    onClose();
  };
  // Asking for an explanation doesn't close the nudge. The reminder's explanation opens inside
  // this modal. For the check-in, the raised showDCIModal makes Nudges hide this one, and it can
  // return once that flag is down, since its kind was not added to closed.
  const explain = () => {
    if (kind !== 'daily_checkin') return setExplains(true);
    // The resident's home explains it, and it may not be open.
    dispatch(navigationActions.setShowDCIModal(true));
    navigateTo('RESIDENT', { resident_id: resident.id });
  };
  const photo = resident.profile_picture?.url;

  return (
    <MirunModal isVisible layer="nudge" onBackdropPress={onClose} accessibilityLabel={heading}>
      <ScrollView contentContainerStyle={styles.content}>
        {picture ? null : (
          <>
            <MirunImage fills source={photo ? { uri: photo } : appImages.profile_header} style={styles.picture} />
            <MirunText type="semibold" style={textStyles.card}>
              {resident.nick_name || resident.name}
            </MirunText>
          </>
        )}
        {picture && picture !== 'none' ? <MirunImage source={appImages[picture]} style={styles.picture} /> : null}
        <MirunText role="heading" style={[textStyles.dialogHeading, styles.centred]}>
          {heading}
        </MirunText>
        {text ? <MirunText style={[textStyles.message, styles.centred]}>{text}</MirunText> : null}
        {buttons.map(({ action, title, icon }) => (
          <MirunButton
            key={action}
            title={title}
            kind={buttons.length > 1 ? 'quiet' : 'main'}
            imgName={icon && appImages[icon]}
            style={styles.button}
            onPress={() => act(action)}
          />
        ))}
        {moreInfo ? (
          <MirunButton title="Tell me more" kind="link" imgName={appImages.info_circle_outline} onPress={explain} />
        ) : null}
      </ScrollView>
      <View style={styles.close}>
        <CloseIcon onPress={onClose} />
      </View>
      {kind === 'reminder' ? (
        <ReminderModal whatIsReminderModal={explains} layer="nudge" onClose={() => setExplains(false)} />
      ) : null}
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12 },
  picture: { width: 96, height: 96, borderRadius: 12, overflow: 'hidden' },
  centred: { textAlign: 'center' },
  button: { width: '100%', maxWidth: 343 },
  close: { position: 'absolute', top: 8, right: 8 },
});
