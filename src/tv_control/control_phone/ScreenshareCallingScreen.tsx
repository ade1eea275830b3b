/*
 * Notifies the resident's side, joins the room under the resident's uuid and waits for status
 * messages on the bus. 'received' only changes the text to ringing, 'declined' closes the screen
 * and 'joined' replaces it with the page that shows the phone. The first final answer is kept in a
 * ref, which the cleanup reads to decide whether to cancel the call and whether to leave the room.
 */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { screenshareApi } from '@/core/api/screenshareApi';
import { useBus } from '@/core/bus/useBus';
import { sameId } from '@/core/records/common';
import { routeNames } from '@/core/routes/routeNames';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

import { screenshareRoom } from '../shared/screenshareRoom';
import { useSessionLife } from '../shared/useSessionLife';

/** Calls a resident's side, to see and steer the phone there. */
export function ScreenshareCallingScreen() {
  const { residentId, isEmergency = false } = useRouteParams('SCREENSHARE_CALLING_SCREEN');
  // Passed as the source of the replace action, so that this very screen is replaced even if
  // another one has the focus by then.
  const { key } = useRoute();
  const navigation = useNavigation();
  const close = useClose();
  const resident = useAppSelector((state) => residentSelector(state.resident, residentId));
  const [ringing, setRinging] = useState(false);
  // A ref and not state: the cleanup must see the value set just before closing, and a second
  // answer must be recognised at once.
  const answer = useRef<'joined' | 'declined'>(undefined);

  // Joining makes the room available for the statuses that follow, and the uuid is read once, at
  // the start.
  useSessionLife(() => {
    const free = screenshareRoom.take();
    const uuid = resident?.uuid ?? '';
    void screenshareApi.notify({ uuid, isEmergency, senderId: getState().user.profile?.id ?? '' });
    screenshareRoom.join(uuid);
    return () => {
      // Whoever leaves in another way must not leave it ringing there.
      if (!answer.current) screenshareRoom.tell('cancelled');
      // After 'joined' the room stays joined for the screen that takes over, which leaves it on
      // its own unmount. Pressing End Call while it rings finds no answer, so 'cancelled' is told
      // first, while still in the room, and then the room is left. After 'declined' it is left
      // without a word.
      if (answer.current !== 'joined') screenshareRoom.leave();
      free();
    };
  });
  useBus({
    RESIDENT_RELATIVE_SS_STATUS({ status, senderId }) {
      // Skips the user's own messages and whatever follows a final answer, so a late 'declined'
      // can't close a call that was joined.
      if (answer.current || sameId(senderId, getState().user.profile?.id)) return;
      if (status === 'received') setRinging(true);
      // Every other status, 'received' included, ends here and leaves the answer open.
      if (status !== 'joined' && status !== 'declined') return;
      answer.current = status;
      if (status === 'declined') close();
      else navigation.dispatch({ ...StackActions.replace(routeNames.SCREENSHARE, { outgoing: true }), source: key });
    },
  });
  return (
    <Screen hideHeader style={styles.page} containerStyle={styles.content}>
      <MirunText style={[textStyles.message, styles.words]}>Calling</MirunText>
      <MirunText role="heading" style={[textStyles.person, styles.words]}>
        {resident?.name}
      </MirunText>
      <ProfileImage
        id={resident?.id}
        url={resident?.profile_picture?.url}
        name={resident?.name}
        hideName
        style={styles.picture}
        imgStyle={styles.picture}
        textStyle={styles.initial}
      />
      <MirunText role="status" style={[textStyles.section, styles.words]}>
        {(ringing ? 'Ringing...' : 'Connecting...').toUpperCase()}
      </MirunText>
      <MirunButton title="End Call" kind="danger" style={styles.end} onPress={close} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.black },
  content: { alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  words: { color: colors.white, textAlign: 'center' },
  picture: { width: 288, height: 288, borderRadius: 20, marginBottom: 0 },
  initial: { fontSize: 144, lineHeight: 172 },
  end: { width: '100%', maxWidth: 343, alignSelf: 'center' },
});
