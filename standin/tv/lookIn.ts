/*
 * Runs in the page that an app embeds to look through a TV box. The app posts its settings, which
 * open an event stream to the server; what arrives there is either shown here as video or picture,
 * or handed on to the app unchanged. Everything hangs on three module variables for the settings,
 * the stream and the video connection, and open closes the old ones before it starts again.
 * Messages to the app take one way in a React Native WebView and another in a browser frame.
 */
import type { SessionKey } from '../../src/platform/videoSession.types';
import type { Connection } from '../../src/platform/webVideo/connection.types';
import { connectLocally } from '../../src/platform/webVideo/local';
import type {
  LiveViewOrder,
  webRtcPageMessage,
  webRtcSessionConfig,
} from '../../src/tv_control/shared/live_view/messages.logic';

/**
 * The last two kinds are meant for this page and never reach the app as they are. Everything else
 * the server sends, such as "busy" or "noframes", is passed on.
 */
type Told = webRtcPageMessage | { type: 'start'; session: SessionKey } | { type: 'picture'; path: string };

/** How long a TV whose page is open takes to send its picture. */
const PATIENCE = 2000;

const { ReactNativeWebView } = window as unknown as { ReactNativeWebView?: { postMessage(text: string): void } };
const say = (message: webRtcPageMessage) => {
  const text = JSON.stringify(message);
  if (ReactNativeWebView) ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, '*');
};

let config: webRtcSessionConfig | undefined;
let line: EventSource | undefined;
let connection: Connection | undefined;

function close() {
  line?.close();
  connection?.leave();
  document.body.replaceChildren();
}

function shown() {
  say({ type: 'is_loading', payload: false });
  say({ type: 'track_added' });
}

/** What the TV's camera sees, or a drawn room when nobody plays the TV. */
function show(session: SessionKey) {
  // The drawing starts loading at once, so it is likely ready when the timer puts it on the page.
  const picture = Object.assign(new Image(), { src: '/pictures/photo-living-room.svg', onload: shown });
  const timer = setTimeout(() => document.body.replaceChildren(picture), PATIENCE);
  const current = connectLocally(session, {
    onStream({ id }) {
      // A stream within 2000 ms cancels the drawing. A later one finds it already on the page, and
      // the next line clears it away before the video starts.
      clearTimeout(timer);
      document.body.replaceChildren();
      current.play(document.body, id, { subscribeToVideo: true });
      shown();
    },
  });
  connection = current;
}

/** What is on the TV. Some apps draw it themselves. */
function watch(path: string) {
  // Since close empties the page, the first picture after each opening counts as first again and
  // the app gets another "dc_open". Later pictures reuse the same image element and only change
  // its src.
  const first = !document.images.length;
  if (first) {
    document.body.append(Object.assign(new Image(), { alt: 'The TV', onload: shown }));
    say({ type: 'dc_open' });
  }
  document.images[0]!.src = path;
  // The server sends a path, but an app that draws the picture itself needs a full address, so the
  // path is resolved against this page's own.
  if (!config?.isMirunTalkEnabled) say({ type: 'message', data: new URL(path, location.href).href });
}

/**
 * Without settings this only clears the page, so a retry that comes before them does nothing more.
 * The parameter names the viewer to take the box from, and the server compares it with the present
 * holder's id.
 */
function open(takesFrom = '') {
  close();
  if (!config) return;
  say({ type: 'is_loading', payload: true });
  const { peer_id: box, auth_token: token, connectionType } = config;
  // The settings say "dropIn" where the server expects "drop_in". Any other connection type is
  // treated as vantix.
  const kind = connectionType === 'dropIn' ? 'drop_in' : 'vantix';
  line = new EventSource(`/webrtc/session?${new URLSearchParams({ box, token, kind, takesFrom }).toString()}`);
  line.onmessage = ({ data }: MessageEvent<string>) => {
    const told = JSON.parse(data) as Told;
    if (told.type === 'start') show(told.session);
    else if (told.type === 'picture') watch(told.path);
    else say(told);
  };
  // An EventSource reconnects by itself after a lost connection. Closing it here prevents that, so
  // the page stays empty until the app sends "retry" or new settings. A refused request, such as a
  // 403, also ends up here and is reported as "network_lost".
  line.onerror = () => {
    close();
    say({ type: 'unmount', payload: { reason: 'network_lost' } });
  };
}

// The app around it gives it its settings and orders.
addEventListener('message', ({ data }: MessageEvent<webRtcSessionConfig | LiveViewOrder | undefined>) => {
  // Settings are recognized by their peer_id and orders by their type. New settings replace the
  // old ones and open right away.
  if (data && 'peer_id' in data) {
    config = data;
    open();
  } else if (data?.type === 'hangUp') close();
  else if (data?.type === 'retry') open(data.activeSenderId);
});
