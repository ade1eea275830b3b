import {
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type RefObject,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { STATS_EVERY, useSessionEvents } from './useSessionEvents';
import type * as Types from './videoSession.types';
import type { Connect, Connection, Played } from './webVideo/connection.types';
import { connectLocally } from './webVideo/local';
import { loadProvider } from './webVideo/provider';

/** The key of sessions between browser pages, which need no provider. */
const LOCAL = 'local';

const loadConnect = async (key: string): Promise<Connect> => (key === LOCAL ? connectLocally : loadProvider());

const SessionContext = createContext<Connection | undefined>(undefined);

export const VideoSession: Types.VideoSession = ({ session, handle, style, children, ...events }) => {
  const heard = useSessionEvents(events);
  const [connection, setConnection] = useState<Connection>();
  useImperativeHandle(handle, () => ({ signal: (type, data) => connection?.signal(type, data) }), [connection]);

  useEffect(() => {
    let open: Connection | undefined;
    let gone = false;
    loadConnect(session.api_key).then(
      (connect) => {
        if (gone) return;
        open = connect(session, heard);
        setConnection(open);
      },
      () => heard.onClientError?.(),
    );
    return () => {
      gone = true;
      open?.leave();
    };
  }, [session, heard]);

  return (
    <SessionContext value={connection}>
      <View style={[styles.fill, style]}>{children}</View>
    </SessionContext>
  );
};

/** A stream on the page for as long as its component is mounted. */
function usePlayed<Settings>(
  start: (connection: Connection, place: HTMLElement, settings: Settings) => Played<Settings>,
  settings: Settings,
  onStats?: (records: Types.VideoStats[]) => void,
): RefObject<View | null> {
  const connection = useContext(SessionContext);
  const place = useRef<View>(null);
  const played = useRef<Played<Settings>>(undefined);
  const newest = useRef({ start, settings, onStats });
  useLayoutEffect(() => {
    newest.current = { start, settings, onStats };
    played.current?.update(settings);
  });
  useEffect(() => {
    if (!connection) return undefined;
    const current = newest.current.start(connection, place.current as unknown as HTMLElement, newest.current.settings);
    played.current = current;
    const timer = setInterval(() => {
      if (newest.current.onStats)
        void current.stats().then(
          (records) => newest.current.onStats?.(records),
          () => {},
        );
    }, STATS_EVERY);
    return () => {
      clearInterval(timer);
      played.current = undefined;
      current.close();
    };
  }, [connection]);
  return place;
}

export const OwnVideo: Types.OwnVideo = ({ style, onStats, onPublished, onPublishError, ...settings }) => {
  const newest = useRef({ onPublished, onPublishError });
  useLayoutEffect(() => {
    newest.current = { onPublished, onPublishError };
  });
  const events = {
    onPublished: () => newest.current.onPublished?.(),
    onPublishError: () => newest.current.onPublishError?.(),
  };
  const place = usePlayed<Types.Publishing>(
    (connection, element, first) => connection.publish(element, first, events),
    settings,
    onStats,
  );
  return <View ref={place} style={style} />;
};

export const FarVideo: Types.FarVideo = ({ streamId, style, onStats, ...settings }) => {
  const place = usePlayed<Types.Receiving>(
    (connection, element, first) => connection.play(element, streamId, first),
    settings,
    onStats,
  );
  return <View ref={place} style={style} />;
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
