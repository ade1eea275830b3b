/*
 * Lays out its children as a card whose shape follows the device class and window height kept in
 * the store. On `xs` and `sm` the card stretches over the page without a border; otherwise it is
 * bordered and centred. Presses on the version label feed the hidden bug report, and while that is
 * `reporting` the page is covered just as for `loading`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

import { colors } from '../theme/colors';
import { Narrow } from '../widgets/narrow';
import { useHiddenPresses } from '../widgets/useHiddenPresses';
import { Screen } from './Screen';
import { useHiddenBugReport, VersionLabel } from './versionLabel';

type Props = {
  /**
   * The label is the only place here that receives `versionPresses`, so without it the page has
   * nowhere to start the bug report.
   */
  showVersion?: boolean;
  /** Covers the page while a request runs. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The page of sign-in and set-up: a card in wide windows, the whole page on phones. */
export function BorderScreen({ showVersion = false, loading = false, style, children }: Props) {
  const { device, height } = useAppSelector(({ layout }) => layout);
  const { reporting, versionPresses } = useHiddenBugReport(useHiddenPresses());
  const phone = device === 'xs' || device === 'sm';
  // Low windows get less space above the card: a height of 799 gives 40, while 800 already gives
  // 75.
  return (
    <Screen hideHeader loading={loading || reporting} style={styles.ground}>
      <View style={[styles.column, { marginTop: height < 800 ? 40 : 75 }, phone ? null : styles.centred]}>
        <View style={[styles.card, phone ? styles.open : styles.bordered, style]}>
          <Narrow value>{children}</Narrow>
          {showVersion ? (
            <View style={styles.version}>
              <VersionLabel {...versionPresses} />
            </View>
          ) : null}
        </View>
      </View>
    </Screen>
  );
}

/**
 * `marginTop: 'auto'` pushes the version to the foot of the card wherever the card is taller than
 * its content, as when `open` stretches it.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: colors.light_ochre_9 },
  column: { flex: 1, alignItems: 'center' },
  centred: { justifyContent: 'center' },
  card: { width: 375, maxWidth: '100%', borderRadius: 20, paddingHorizontal: 32, paddingBottom: 32 },
  open: { flex: 1, paddingTop: 10 },
  bordered: { borderWidth: 1, borderColor: colors.light_ochre_5, paddingTop: 32 },
  version: { marginTop: 'auto', paddingTop: 24 },
});
