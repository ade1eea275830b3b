/*
 * Draws the waiting view of a call: a heading, the name, a portrait and a line of status, with an
 * End Call button below when hasEndButton is set. It keeps no state of its own. The texts come
 * from the call it is given, and the window height in the store decides both the spacing and the
 * size of the portrait. A press on the person goes to onPress, while the button ends the call
 * itself through endCall.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useAppSelector } from '@/core/store/appStore';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { icons } from '@/ui/theme/icons';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';

import type { Call } from '../shared/callDesk';
import { endCall } from '../shared/onCall';

/** An AutoConnect call says when it connects. */
function statusOf({ request, connectingIn, callingTxt }: Call) {
  // A call without a request falls back to the empty object, so both values are undefined and it
  // counts as an ordinary call.
  const { emergency, connect_immediately: immediately } = request?.payload ?? {};
  if (!emergency) return `${callingTxt.toUpperCase()}...`;
  // With connectingIn at 12 this reads CONNECTING IN 12...; at 0, or when the call connects
  // immediately, the number is left out.
  return `CONNECTING${connectingIn > 0 && !immediately ? ` IN ${connectingIn}` : ''}...`;
}

const PORTRAIT = 288;
/** What stands around the portrait, in a high and in a low window. */
const AROUND = 368;
const AROUND_LOW = 280;

interface Props {
  call: Call;
  onPress?: () => void;
  /** The controls of a call that was connected have a button of their own. */
  hasEndButton: boolean;
}

/** Whom one calls, until their picture is there. */
export function JoinVideoCall({ call, onPress, hasEndButton }: Props) {
  // incoming and streams decide how End Call closes the call: an outgoing call that no stream has
  // reached is 'cancelled', one that came in or has a stream is 'completed'.
  const { id, incoming, name, picture, request, streams } = call;
  // A phone held sideways shows the button without scrolling, too.
  const height = useAppSelector(({ layout }) => layout.height);
  // The limit is 288 + 368 = 656: a window of 655 gets the tighter paddings, one of 656 the normal
  // ones.
  const low = height < PORTRAIT + AROUND;
  // A height of 500 gives 220; from 568 on the portrait stays at 288, and below 376 it stops
  // shrinking at 96 and the page scrolls.
  const width = Math.max(96, Math.min(PORTRAIT, height - AROUND_LOW));
  const portrait = { width, height: width };
  return (
    <SafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, low ? styles.lowContent : null]}>
        <PressableWithoutFeedback style={styles.person} onPress={onPress} tabIndex={-1}>
          <MirunText style={styles.heading}>{request?.payload.emergency ? 'AutoConnect Calling' : 'Calling'}</MirunText>
          <MirunText type="semibold" role="heading" numberOfLines={1} style={styles.name} testID="txtCall_title">
            {name}
          </MirunText>
          <View style={[styles.frame, portrait, low ? styles.lowFrame : null]}>
            <MirunImage
              source={picture ? { uri: picture } : appImages.profile_fill}
              style={portrait}
              tintColor={picture ? undefined : colors.winter_green_3}
            />
          </View>
          <MirunText type="medium" style={styles.status} testID="txtCall_callingTxt" aria-live="polite">
            {statusOf(call)}
          </MirunText>
        </PressableWithoutFeedback>
        {hasEndButton ? (
          <MirunButton
            title="End Call"
            kind="danger"
            imgName={icons['phone-hangup']}
            style={styles.button}
            onPress={() => endCall(id, incoming || streams.length > 0 ? 'completed' : 'cancelled')}
            testID="callingScreen_endCallBtn"
          />
        ) : null}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 64,
    paddingBottom: 48,
    paddingHorizontal: 24,
    gap: 32,
  },
  person: { alignItems: 'center', maxWidth: '100%' },
  heading: { fontSize: 24, lineHeight: 32, color: colors.light_ochre_7 },
  name: { fontSize: 32, lineHeight: 40, marginTop: 4, color: colors.white },
  lowContent: { paddingTop: 24, paddingBottom: 24 },
  frame: { marginVertical: 32, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.teal_8 },
  lowFrame: { marginVertical: 16 },
  status: { fontSize: 20, lineHeight: 28, letterSpacing: 1, color: colors.teal_7 },
  button: { width: 343, maxWidth: '100%', minHeight: 56, alignSelf: 'center' },
});
