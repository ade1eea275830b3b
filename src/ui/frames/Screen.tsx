import { useCallback, useMemo, useRef, useState, type ReactElement, type ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  StatusBar,
  StyleSheet,
  View,
  type RefreshControlProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { SafeAreaView, type Edges } from 'react-native-safe-area-context';

import { useAppSelector } from '@/core/store/appStore';

import { type HeaderProps, HeaderV2 } from '../headers/HeaderV2';
import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { MirunLoadingView } from '../widgets/MirunLoadingView';
import { PageName } from '../widgets/PageName';
import { PageColumn } from './PageColumn';
import { RevealContext } from './reveal';
import { SearchContext } from './search';

type Props = HeaderProps & {
  hideSafeArea?: boolean;
  /** Only as tall as its content. */
  noSafeAreaFlex?: boolean;
  edges?: Edges;
  hideHeader?: boolean;
  /** Covers the page, its header too, while a request runs. */
  loading?: boolean;
  dark?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Drawn between header and content; it does not scroll. */
  renderFixedComponent?: () => ReactNode;
  /** Stays in sight under the content: the buttons that take over what is chosen in a list, however long it is. */
  buttons?: ReactNode;
  /** The content brings its own list: no scroll view around it. */
  disableSV?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  children?: ReactNode;
};

/** Where the scroll view doesn't make room for the keyboard itself. */
const makeRoom = Platform.OS === 'android' ? 'padding' : undefined;

/** The frame of every screen: status bar, safe area, header and a scrolling content of bounded width. */
export function Screen(props: Props) {
  const {
    hideSafeArea,
    noSafeAreaFlex,
    edges,
    hideHeader,
    loading,
    dark,
    style,
    containerStyle,
    renderFixedComponent,
    buttons,
    disableSV,
    refreshControl,
    children,
    ...header
  } = props;
  const landscape = useAppSelector(({ layout }) => layout.orientation === 'LANDSCAPE');
  const ready = useAppSelector(({ navigation }) => navigation.navigationReady);
  const scroll = useRef<ScrollView>(null);
  const inside = useRef<View>(null);
  const reveal = useCallback((views: View[]) => {
    let top = Infinity;
    for (const view of views) {
      if (!inside.current) return;
      view.measureLayout(inside.current, (_, y) => {
        if (y >= top) return;
        top = y;
        scroll.current?.scrollTo({ y: Math.max(0, y - 24), animated: true });
      });
    }
  }, []);
  const [searched, setSearched] = useState('');
  const search = useMemo(() => [searched, setSearched] as const, [searched]);
  const Page = disableSV ? View : KeyboardAvoidingView;
  const content = (
    <View ref={inside} style={[styles.content, containerStyle]}>
      <RevealContext value={reveal}>{children}</RevealContext>
    </View>
  );

  return (
    <SafeAreaView
      edges={edges}
      style={[styles.safeArea, noSafeAreaFlex ? null : styles.fill, hideSafeArea ? styles.gone : null]}
    >
      <StatusBar hidden={landscape} barStyle="dark-content" translucent backgroundColor={colors.light_ochre_10} />
      <Page
        behavior={buttons === undefined ? makeRoom : 'padding'}
        style={[
          noSafeAreaFlex ? null : styles.fill,
          styles.page,
          { backgroundColor: dark ? colors.bodyBackground : colors.lightpink },
          style,
        ]}
      >
        <SearchContext value={search}>
          {ready && !hideHeader ? <HeaderV2 {...header} /> : null}
          {hideHeader && header.headerTitle ? <PageName>{header.headerTitle}</PageName> : null}
          {renderFixedComponent ? <View style={styles.strip}>{renderFixedComponent()}</View> : null}
          {disableSV ? (
            content
          ) : (
            <ScrollView
              ref={scroll}
              style={styles.scroll}
              contentContainerStyle={styles.scrolled}
              contentInsetAdjustmentBehavior="never"
              automaticallyAdjustKeyboardInsets={buttons === undefined}
              keyboardShouldPersistTaps="handled"
              refreshControl={refreshControl}
            >
              {content}
            </ScrollView>
          )}
          {buttons ? (
            <View style={styles.strip}>
              <PageColumn style={styles.buttons}>{buttons}</PageColumn>
            </View>
          ) : null}
        </SearchContext>
      </Page>
      {loading ? <MirunLoadingView /> : null}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gone: { display: 'none' },
  safeArea: { backgroundColor: colors.light_ochre_10 },
  page: { alignItems: 'center' },
  strip: { width: '100%', backgroundColor: colors.light_ochre_10 },
  buttons: { paddingTop: 12, paddingBottom: 12, gap: 12 },
  // Full width, so that a wide window scrolls under the pointer wherever it is.
  scroll: { flex: 1, width: '100%' },
  scrolled: { flexGrow: 1, alignItems: 'center' },
  content: { flex: 1, width: '100%', maxWidth: commonStyles.maxScreenWidth, alignSelf: 'center' },
});
