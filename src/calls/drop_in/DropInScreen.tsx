/*
 * Checks whether the user may look into a room, and only then mounts the session. Until useAllowed
 * has decided, the connecting cover is shown; a refusal leads back to the resident's index. Once
 * allowed, Session starts useDropIn and lays the zoomable view under the bar with the end button,
 * or under the cover when not connected.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Id } from '@/core/records/common';
import { openRecordSelector } from '@/core/residents/openRecord';
import { readRights } from '@/core/residents/readRights';
import { mayOpen, useRight } from '@/core/residents/useRight';
import { routeNames } from '@/core/routes/routeNames';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { PinchZoom } from '@/ui/media/PinchZoom';
import { colors } from '@/ui/theme/colors';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { mayDropIn } from '../shared/mayDropIn';
import { DropInConnecting } from './DropInConnecting';
import { useDropIn } from './useDropIn';
import { WebRtcSessionView } from './WebRtcSessionView';

/** A look into the resident's room through the camera of a TV box. Links lead here too: nobody looks in unchecked. */
export function DropInScreen() {
  const { ccId = '' } = useRouteParams('DROP_IN_SCREEN');
  const navigation = useNavigation();
  const allowed = useAllowed(ccId);

  useEffect(() => {
    // undefined means undecided, so only a strict false may leave; a falsy test would close the
    // screen before the check is through.
    if (allowed === false) navigation.dispatch(StackActions.popTo(routeNames.RESIDENT_INDEX));
  }, [allowed, navigation]);
  return allowed ? (
    <Session ccId={ccId} />
  ) : (
    <DropInConnecting connectionStatus="connecting" endCallHandler={navigation.goBack} />
  );
}

/** Decided once, when all is known that it depends on. */
function useAllowed(ccId: Id) {
  const [holds, setHolds] = useState<boolean>();
  useEffect(() => {
    const resident = openRecordSelector(getState());
    // An answer that arrives after the screen has closed is dropped.
    let gone = false;
    if (resident) void readRights(resident).then((now) => gone || setHolds(mayOpen('Drop In', resident, now)));
    return () => void (gone = true);
  }, []);
  const answer = useAppSelector((state) => {
    const { user, status, room } = state;
    // Configuration that hasn't loaded yet must not read as a refusal, so the answer stays
    // undefined until all of it is there.
    const known =
      holds !== undefined &&
      user.facilityConfig &&
      user.moduleConfig &&
      user.ccFwConfig &&
      status.roomSwitchesStatus &&
      status.switchesStateStatus;
    if (!known) return undefined;
    // The right alone isn't enough: the box's entry in switchOnlineMap has the last word, and
    // without an entry the question stays open.
    return holds && mayDropIn(state, ccId) ? room.switchOnlineMap[ccId] : false;
  });
  const [decided, decide] = useState(answer);
  // Setting state while rendering makes React render again at once. The first definite answer
  // stays: a box that drops out of the map later changes answer, not decided, and the running
  // session isn't torn down.
  if (decided === undefined && answer !== undefined) decide(answer);
  return decided;
}

function Session({ ccId }: { ccId: Id }) {
  const session = useDropIn(ccId);
  const { connectionStatus, end } = session;
  useRight('Drop In', openRecordSelector(getState())?.id, end);
  const window = useAppSelector(({ layout }) => layout);
  const { bottom } = useSafeAreaInsets();
  // The page makes the connection, so its view is mounted from the start with no height and gets
  // the window's height once connected.
  const connected = connectionStatus === 'connected';
  return (
    <View style={styles.page}>
      <PinchZoom>
        <View style={{ height: connected ? window.height : 0 }}>
          <WebRtcSessionView ccId={ccId} session={session} />
        </View>
      </PinchZoom>
      {connected ? (
        <View style={[styles.bar, { height: 88 + bottom, paddingBottom: bottom }]}>
          <MirunButton title="End Drop In" kind="danger" type="xsmall" onPress={end} style={styles.end} />
        </View>
      ) : (
        <DropInConnecting connectionStatus={connectionStatus} endCallHandler={end} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.black },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 16,
    alignItems: 'flex-end',
    justifyContent: 'center',
    backgroundColor: colors.gray_1_opacity,
  },
  end: { width: 119, alignSelf: 'flex-end' },
});
