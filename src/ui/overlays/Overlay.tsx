import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  Activity,
  Component,
  createContext,
  use,
  useCallback,
  useContext,
  useEffect,
  useId,
  useInsertionEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  type Context,
  type ReactElement,
  type ReactNode,
} from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useInView } from '@/core/routes/useInView';
import { useAppSelector } from '@/core/store/appStore';
import { dialogLayer } from '@/platform/dialogLayer';

import { MOMENT } from '../widgets/usePressGuard';

/** What may lie over the app, lowest first: a popup covers a dialog, an incoming call covers both. */
const layers = ['modal', 'list', 'nudge', 'progress', 'popup', 'call', 'screenshare'] as const;
export type OverlayLayer = (typeof layers)[number];
const comesUnasked = ({ layer }: Entry) => layer === 'call' || layer === 'screenshare';

interface Entry {
  id: string;
  layer: OverlayLayer;
  label?: string;
  onClose?: () => void;
  /** Its screen is on top. */
  inView: boolean;
  ofCall: boolean;
  content: ReactNode;
}
type Host = { put(entry: Entry): void; hide(id: string): void; remove(id: string): void };

const HostContext = createContext<Host | null>(null);

/** What opens within `<OfCall value>` belongs to the running call and may lie over it. Everything else waits for its end. */
export const OfCall = createContext(false);

/** Contexts that reach into an overlay although it is drawn elsewhere. */
const bridged: Context<unknown>[] = [NavigationContext, NavigationRouteContext, OfCall] as Context<unknown>[];

/** At module level: lets an overlay's content read this context of the place where the overlay was opened. */
export function bridgeIntoOverlays<Value>(context: Context<Value>) {
  bridged.push(context as Context<unknown>);
}

type OverlayProps = {
  layer?: OverlayLayer;
  /** Escape and the back key; without it they do nothing. */
  onClose?: () => void;
  /** What a screen reader says when it opens. */
  label?: string;
  children: ReactNode;
};

/** Throws a dialog's error again where the dialog was opened: here, that screen's error boundary isn't around it. */
class ThrowsBack extends Component<{ onError: (error: unknown) => void; children: ReactNode }, { failed: boolean }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  componentDidCatch(error: unknown) {
    this.props.onError(error);
  }
  render() {
    return this.state.failed ? null : this.props.children;
  }
}

/**
 * Covers the whole window while it is mounted, in the order of the layers and the same on every platform. It belongs to
 * the screen that opened it: while another one covers that, it rests unseen with all that was typed, and its effects
 * (timers, cameras) run only while it is seen.
 */
export function Overlay({ layer = 'modal', onClose, label, children }: OverlayProps) {
  const host = useContext(HostContext);
  const id = useId();
  const [failure, setFailure] = useState<{ error: unknown }>();
  if (failure) throw failure.error;
  const bridgedContent = bridged.reduce<ReactNode>((inner, Bridged) => {
    const value = use(Bridged);
    return <Bridged value={value}>{inner}</Bridged>;
  }, children);
  const content = <ThrowsBack onError={(error) => setFailure({ error })}>{bridgedContent}</ThrowsBack>;
  const entry: Entry = { id, layer, label, onClose, inView: useInView(), ofCall: use(OfCall), content };

  useLayoutEffect(() => host?.put(entry));
  // An `Activity` that hides the screen ends layout effects too: only insertion effects last until the overlay's own end.
  const life = useRef({ resting: false, over: false });
  useInsertionEffect(() => {
    const { current } = life;
    return () => {
      current.over = true;
      if (current.resting) queueMicrotask(() => host?.remove(id));
    };
  }, [host, id]);
  useLayoutEffect(() => {
    const { current } = life;
    current.resting = false;
    return () => {
      if (current.over) return host?.remove(id);
      current.resting = true;
      return host?.hide(id);
    };
  }, [host, id]);
  return host ? null : <Layer entry={entry} top />;
}

/** Stands around the whole app, once. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [entries, setEntries] = useState<Entry[]>([]);
  const host = useMemo<Host>(
    () => ({
      put: (entry) =>
        setEntries((all) =>
          all.some(({ id }) => id === entry.id)
            ? all.map((old) => (old.id === entry.id ? entry : old))
            : [...all, entry],
        ),
      hide: (id) => setEntries((all) => all.map((entry) => (entry.id === id ? { ...entry, inView: false } : entry))),
      remove: (id) =>
        setEntries((all) => (all.some((entry) => entry.id === id) ? all.filter((entry) => entry.id !== id) : all)),
    }),
    [],
  );
  const onCall = useAppSelector(({ user }) => user.onCall);
  const sorted = [...entries].sort((one, other) => layers.indexOf(one.layer) - layers.indexOf(other.layer));
  const seen = sorted.filter(({ inView, ofCall }) => inView && (ofCall || !onCall));
  return (
    <HostContext value={host}>
      <Below blocked={seen.length > 0} style={styles.app}>
        {children}
      </Below>
      {sorted.map((entry): ReactElement => (
        <Activity key={entry.id} mode={seen.includes(entry) ? 'visible' : 'hidden'}>
          <Layer entry={entry} top={entry === seen.at(-1)} />
        </Activity>
      ))}
      <Pause key={seen.filter(comesUnasked).at(-1)?.id} />
    </HostContext>
  );
}

/**
 * A caller's dialog comes, and goes when a colleague answers, just as somebody reaches for what they saw before. For a
 * moment after such a change touches reach nothing; keys and screen readers go on.
 */
function Pause() {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), MOMENT);
    return () => clearTimeout(timer);
  }, []);
  return isOver ? null : <View style={styles.layer} />;
}

function Below({ blocked, ...rest }: ViewProps & { blocked: boolean }) {
  const ref = useRef<View>(null);
  dialogLayer.useUnreachable(ref, blocked);
  return (
    <View
      {...rest}
      ref={ref}
      // Else phones take what lies below, such as a call's pictures, out of the window and back whenever this changes.
      collapsable={false}
      accessibilityElementsHidden={blocked}
      importantForAccessibility={blocked ? 'no-hide-descendants' : 'auto'}
    />
  );
}

function Layer({ entry, top }: { entry: Entry; top: boolean }) {
  const dialog = useRef<View>(null);
  const newest = useRef(entry.onClose);
  useLayoutEffect(() => {
    newest.current = entry.onClose;
  });
  dialogLayer.useCloseKey(
    useCallback(() => newest.current?.(), []),
    top,
  );
  dialogLayer.useFocusInside(dialog, entry.label);
  return (
    <Below blocked={!top} style={styles.layer}>
      <View
        ref={dialog}
        style={styles.fill}
        role="dialog"
        aria-modal
        accessibilityViewIsModal
        accessibilityLabel={entry.label}
        tabIndex={-1}
      >
        {entry.content}
      </View>
    </Below>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  fill: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, zIndex: 100 },
});
