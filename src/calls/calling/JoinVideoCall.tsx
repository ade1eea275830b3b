import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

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
  const { emergency, connect_immediately: immediately } = request?.payload ?? {};
  if (!emergency) return `${callingTxt.toUpperCase()}...`;
  return `CONNECTING${connectingIn > 0 && !immediately ? ` IN ${connectingIn}` : ''}...`;
}

/** Whom one calls, until their picture is there. */
export function JoinVideoCall({ call, onPress }: { call: Call; onPress?: () => void }) {
  const { id, incoming, name, picture, request } = call;
  return (
    <SafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <PressableWithoutFeedback style={styles.person} onPress={onPress} tabIndex={-1}>
          <MirunText style={styles.heading}>{request?.payload.emergency ? 'AutoConnect Calling' : 'Calling'}</MirunText>
          <MirunText type="semibold" role="heading" numberOfLines={1} style={styles.name} testID="txtCall_title">{name}</MirunText>
          <View style={styles.frame}>
            <MirunImage source={picture ? { uri: picture } : appImages.profile_fill} style={styles.picture} tintColor={picture ? undefined : colors.winter_green_3} />
          </View>
          <MirunText type="medium" style={styles.status} testID="txtCall_callingTxt" aria-live="polite">{statusOf(call)}</MirunText>
        </PressableWithoutFeedback>
        <MirunButton
          title="End Call"
          kind="danger"
          imgName={icons['phone-hangup']}
          style={styles.button}
          onPress={() => endCall(id, incoming ? 'completed' : 'cancelled')}
          testID="callingScreen_endCallBtn"
        />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-between', paddingTop: 64, paddingBottom: 48, paddingHorizontal: 24, gap: 32 },
  person: { alignItems: 'center', maxWidth: '100%' },
  heading: { fontSize: 24, lineHeight: 32, color: colors.light_ochre_7 },
  name: { fontSize: 32, lineHeight: 40, marginTop: 4, marginBottom: 32, color: colors.white },
  frame: { width: 288, height: 288, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.teal_8 },
  picture: { width: 288, height: 288 },
  status: { marginTop: 32, fontSize: 20, lineHeight: 28, letterSpacing: 1, color: colors.teal_7 },
  button: { width: 343, maxWidth: '100%', minHeight: 56, alignSelf: 'center' },
});
