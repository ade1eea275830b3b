import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { runtime } from '@/core/config/runtime';

import { colors } from '../theme/colors';
import { MirunText } from '../widgets/MirunText';
import { PressableWithoutFeedback } from '../widgets/pressables';
import type { useHiddenPresses } from '../widgets/useHiddenPresses';
import { reportBug } from './bugReport';

/** The presses on a version label that send a bug report, and whether one is being sent. */
export function useHiddenBugReport(presses: ReturnType<typeof useHiddenPresses>) {
  const [reporting, setReporting] = useState(false);
  const send = async () => {
    setReporting(true);
    await reportBug('App Bug').finally(() => setReporting(false));
  };
  return {
    reporting,
    versionPresses: presses(() => {
      void send();
      return true;
    }),
  };
}

const environmentColors: Record<string, string> = { preprod: colors.red, beta: colors.blue };

/** The app's version; its colour tells the environment in force. */
export const VersionLabel = (presses: { onPress: () => void; onLongPress: () => void }) => (
  <PressableWithoutFeedback {...presses} role="none" tabIndex={-1} style={styles.area}>
    <MirunText
      userSelect={false}
      testID="txtSignInVersion"
      style={[styles.text, { color: environmentColors[runtime.env] ?? colors.black }]}
    >
      {`v${runtime.version}`}
    </MirunText>
  </PressableWithoutFeedback>
);

const styles = StyleSheet.create({
  area: { alignSelf: 'center', minHeight: 44, minWidth: 88, alignItems: 'center', justifyContent: 'flex-end' },
  text: { fontSize: 12, lineHeight: 18 },
});
