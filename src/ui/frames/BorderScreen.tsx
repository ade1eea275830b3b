import { useRef, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { runtime } from '@/core/config/runtime';
import { useAppSelector } from '@/core/store/appStore';

import { colors } from '../theme/colors';
import { MirunLoadingView } from '../widgets/MirunLoadingView';
import { MirunText } from '../widgets/MirunText';
import { PressableWithoutFeedback } from '../widgets/pressables';
import { reportBug } from './bugReport';
import { Screen } from './Screen';

type Props = { showVersion?: boolean; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** The frame of the sign-in and set-up screens: a card in the middle of wide windows, the whole page on phones. */
export function BorderScreen({ showVersion, style, children }: Props) {
  const { device, height } = useAppSelector(({ layout }) => layout);
  const [reporting, setReporting] = useState(false);
  const bordered = device === 'md' || device === 'lg' || device === 'xl';
  const sendReport = async () => {
    setReporting(true);
    await reportBug('App Bug').finally(() => setReporting(false));
  };
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.window}>
      <Screen hideHeader style={styles.page}>
        <View style={[styles.column, bordered ? styles.centred : null, { marginTop: height < 800 ? 40 : 75 }]}>
          <View style={[styles.card, bordered ? styles.bordered : styles.whole, style]}>
            {children}
            {showVersion ? <Version onGesture={sendReport} /> : null}
          </View>
        </View>
      </Screen>
      {reporting ? <MirunLoadingView /> : null}
    </KeyboardAvoidingView>
  );
}

const TAPS = 5;
const LONG_PRESSES = 2;
const colorOf = { preprod: colors.red, beta: colors.blue, prod: colors.black };

/** Support can ask a person who can't sign in to tap the version: enough taps and long presses send a bug report. */
function Version({ onGesture }: { onGesture: () => void }) {
  const counts = useRef({ taps: 0, longPresses: 0 });
  const longPress = () => {
    const { taps, longPresses } = counts.current;
    if (taps < TAPS || longPresses < LONG_PRESSES) {
      counts.current.longPresses += 1;
      return;
    }
    counts.current = { taps: 0, longPresses: 0 };
    onGesture();
  };
  const tap = () => {
    counts.current.taps += 1;
  };
  return (
    <View style={styles.version}>
      <PressableWithoutFeedback onPress={tap} onLongPress={longPress} accessible={false} tabIndex={-1} style={styles.versionPress}>
        <MirunText userSelect={false} testID="txtSignInVersion" style={[styles.versionText, { color: colorOf[runtime.env] }]}>{`v${runtime.version}`}</MirunText>
      </PressableWithoutFeedback>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.light_ochre_9 },
  page: { backgroundColor: colors.light_ochre_9 },
  column: { flex: 1, alignItems: 'center' },
  centred: { justifyContent: 'center' },
  card: { width: 375, maxWidth: '100%', borderRadius: 20, paddingHorizontal: 32, paddingBottom: 32 },
  bordered: { paddingTop: 32, borderWidth: 1, borderColor: colors.light_ochre_5 },
  whole: { flex: 1, paddingTop: 10 },
  version: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', paddingTop: 32 },
  versionPress: { padding: 8, cursor: 'auto' },
  versionText: { fontSize: 12, lineHeight: 16 },
});
