/*
 * Draws a live TV session and passes what the user does on to it. useVantixSession holds the state
 * and the orders; this screen decides from the transport, the kind of box and the orientation what
 * is drawn. The live page is mounted at one place at most: inside the remote, or as a single
 * invisible pixel whose pictures arrive through the store. With the socket transport it isn't
 * mounted at all, and the pictures come from the box's screenshots.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { ccFwPermSelector } from '@/core/store/user';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';

import { MirunVantixVideo } from '../remote/MirunVantixVideo';
import { LiveViewPage } from '../shared/live_view/LiveViewPage';
import { Favourites } from './Favourites';
import { SessionDialogs } from './SessionDialogs';
import { useLatestFrame } from './useLatestFrame';
import { useVantixSession, type VantixSession } from './useVantixSession';

/** A resident's TV, live, and its remote. */
export function ControlScreenV2() {
  const session = useVantixSession();
  // moved has to be called for each sign of life, or the session asks whether anybody is still
  // there; leave lets the page say goodbye before the screen closes.
  const { box, controlPhone, residentId, transport, moved, leave } = session;
  const { ccId, isZorvek } = box;
  const landscape = useAppSelector(({ layout }) => layout.orientation === 'LANDSCAPE');
  // Both sides meet in a room that it names; without it, calls for any phone would meet in the same one.
  const canCallPhone = useAppSelector(({ resident }) => Boolean(residentSelector(resident, residentId)?.uuid));
  // These boxes are seen on the page itself, of others it sends the pictures.
  const isPage = transport === 'webRTC' && isZorvek;
  // In landscape the header, the phone button and the favourites give way to the picture. Pointer
  // and touch moves are caught on the outer view, so that using the remote or the favourites
  // within it also counts as activity.
  return (
    <Screen
      hideHeader={landscape}
      disableSV={landscape}
      edges={landscape ? ['top', 'left', 'right'] : undefined}
      headerTitle={controlPhone ? 'Control Phone' : 'Vantix'}
      onGoBack={leave}
      loading={session.covered}
      dark
      style={landscape ? styles.black : null}
      containerStyle={landscape ? styles.whole : null}
    >
      <View style={landscape ? styles.fill : null} onPointerMove={moved} onTouchMove={moved}>
        <MirunVantixVideo
          ccId={ccId}
          isZorvek={isZorvek}
          residentId={residentId}
          controlPhone={controlPhone}
          onGoBack={leave}
        >
          {isPage ? <LivePage session={session} /> : <LatestFrame />}
        </MirunVantixVideo>
        {transport === 'webRTC' && !isZorvek ? (
          <View style={styles.unseen}>
            <LivePage session={session} />
          </View>
        ) : null}
        {landscape ? null : (
          <>
            {isZorvek && !controlPhone && canCallPhone ? (
              <AccessControl permission={{ facility: 'show_control_phone' }}>
                <MirunButton title="Control Phone" kind="second" style={styles.button} onPress={session.callPhone} />
              </AccessControl>
            ) : null}
            {controlPhone ? null : (
              <Favourites ccId={ccId} fwVer={box.fwVer} residentId={residentId ?? ''} send={session.send} />
            )}
          </>
        )}
      </View>
      <SessionDialogs session={session} />
    </Screen>
  );
}

/**
 * Hands the session's ref and its listener to the page: orders go out through the ref and messages
 * come back through hear. When the transport turns to socket this unmounts, and orders posted
 * after that go nowhere.
 */
function LivePage({ session: { box, page, hear } }: { session: VantixSession }) {
  const { ccId, fwVer, isZorvek } = box;
  // Read once for each mounting and straight from the store, so the page keeps one settings object
  // through all redraws. A permission that changes meanwhile counts from the next mounting on.
  const [settings] = useState(() => ({
    fwVer,
    canForceHangup: ccFwPermSelector(getState().user, 'force_hangup', fwVer),
    isMirunTalkEnabled: isZorvek,
  }));
  return (
    <View style={styles.page}>
      <LiveViewPage ccId={ccId} settings={settings} handle={page} onMessage={hear} />
    </View>
  );
}

/** Alone with its picture, which changes often. */
const LatestFrame = () => (
  <MirunImage source={{ uri: useLatestFrame() }} accessibilityLabel="The TV" style={styles.page} />
);

/**
 * The picture takes no touches itself, so they reach what lies around and beneath it.
 */
const styles = StyleSheet.create({
  black: { backgroundColor: colors.black },
  fill: { flex: 1 },
  whole: { maxWidth: undefined },
  page: { width: '100%', height: '100%', pointerEvents: 'none' },
  // Browsers slow down what isn't drawn at all.
  unseen: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  button: { marginTop: 16, marginHorizontal: 16 },
});
