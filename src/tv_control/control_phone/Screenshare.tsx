/*
 * Relays between a web page that shows the phone, the bus on which the other side's signals
 * arrive, and screenshareRoom, through which the page's own signals go out. Messages from the page
 * pass through read and then hear, which handles a few types itself and sends the rest on to the
 * room. The phone session exists only for outgoing calls, so mouse and sharing messages have no
 * effect otherwise. The room is left on unmount; this screen does not join it itself.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BusMap } from '@/core/bus/busMap';
import { useBus } from '@/core/bus/useBus';
import { log } from '@/core/logging/log';
import { sameId } from '@/core/records/common';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import type { WebPageHandle } from '@/platform/webPage.types';
import { colors } from '@/ui/theme/colors';

import { AppServerPage } from '../shared/live_view/AppServerPage';
import { screenshareRoom } from '../shared/screenshareRoom';
import { useSessionLife } from '../shared/useSessionLife';
import { phoneSession } from './phoneSession';

interface PageMessage {
  type?: string;
  payload?: unknown;
}

/**
 * Text that isn't JSON and the JSON value null both become an empty message, whose undefined type
 * hear ignores. A bad message therefore can't throw in the page's handler.
 */
function read(text: string): PageMessage {
  try {
    return (JSON.parse(text) as PageMessage | null) ?? {};
  } catch {
    return {};
  }
}

type Signal = 'offer' | 'answer' | 'new_icecandidate';

/** A resident's phone, seen and steered on a page of the app server. Both sides find each other through this screen. */
export function Screenshare() {
  const { outgoing = false } = useRouteParams('SCREENSHARE');
  const page = useRef<WebPageHandle>(null);
  // A ref, because the cleanup needs the latest value at unmount and nothing on screen depends on
  // it.
  const shared = useRef(false);
  const features = useAppSelector(({ mirunTalk }) => mirunTalk.featuresSupported);
  // Which TV box belongs to a phone that asks by itself, nobody knows: the last one may be somebody else's.
  const [phone] = useState(() => (outgoing ? phoneSession(getState().navigation.controlPhoneCcid) : undefined));
  const close = useClose();
  const tellFeatures = () => page.current?.post({ type: 'featuresSupported', payload: features });

  // The phone's session ends before the room is left, and it is told whether sharing was last
  // reported as enabled.
  useSessionLife(() => {
    const free = screenshareRoom.take();
    phone?.start();
    return () => {
      phone?.end({ shared: shared.current });
      screenshareRoom.leave();
      free();
    };
  });
  // Repeats the features whenever they change; onLoad sends them as well, since the page may not
  // have been there for the first run.
  useEffect(() => page.current?.post({ type: 'featuresSupported', payload: features }), [features]);

  // Signals sent by this user are dropped, as are those without a sender. The id is turned into a
  // string first because its type is unknown here.
  const isFromOther = (senderId: unknown) =>
    Boolean(senderId) && !sameId(String(senderId as string), getState().user.profile?.id);
  // The bus event's name doubles as the message type for the page, so both must use the same three
  // names.
  const pass = (type: Signal) => (payload: BusMap[Signal]) => {
    if (isFromOther(payload.senderId)) page.current?.post({ type, payload });
  };
  useBus({
    offer: pass('offer'),
    answer: pass('answer'),
    new_icecandidate: pass('new_icecandidate'),
    RESIDENT_RELATIVE_SS_STATUS({ status, senderId }) {
      if (status === 'ended' && isFromOther(senderId)) close();
    },
  });

  const hear = ({ type, payload }: PageMessage) => {
    switch (type) {
      case undefined:
      case 'screenshare_view_dimensions':
        return;
      case 'ended':
        return close();
      case 'iceconnectionstatechange':
        // Only 'disconnected' closes the screen; other connection states are ignored.
        return (payload as { state?: string } | undefined)?.state === 'disconnected' ? close() : undefined;
      case 'debug':
        return log.debug('Screenshare::', payload);
      case 'mouse':
        return phone?.mouse(payload);
      case 'isScreenshareEnabled':
        // Anything but a literal true counts as not shared.
        shared.current = payload === true;
        return phone?.share(shared.current);
      default:
        // Takes in every type not named above, so a new message meant only for this screen needs
        // its own case or it is sent to the room.
        return screenshareRoom.say(type, payload as object);
    }
  };
  return (
    <View style={styles.page}>
      <AppServerPage
        path="/screenshare"
        page={page}
        onLoad={() => {
          page.current?.post({ type: 'call_type', payload: { outgoing } });
          tellFeatures();
        }}
        onText={(text) => hear(read(text))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.black } });
