import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StackActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { askToExit } from '@/core/dialogs/ask';
import { routeNames } from '@/core/routes/routeNames';
import { holdsUnsaved } from '@/core/routes/unsaved';
import { useAppSelector } from '@/core/store/appStore';
import { device } from '@/platform/device';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { commonStyles } from '@/ui/theme/commonStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { showsTabBar, tabsFor } from './tabs.logic';

const HEIGHT = 60;

export function TabBar({ state, navigation }: BottomTabBarProps) {
  // The phone's own buttons, or the line that stands for them.
  const { bottom } = useSafeAreaInsets();
  const size = useAppSelector(({ layout }) => layout.device);
  const user = useAppSelector((store) => store.user);
  const shown = useAppSelector(({ layout: { width, height }, navigation: { currentRouteName: route } }) =>
    showsTabBar({ role: user.profile?.role, route, width, height, touched: device.isTouched() }),
  );
  if (!shown || user.keyboardHeight > 0) return null;

  const press = async (index: number) => {
    const route = state.routes[index]!;
    const focused = index === state.index;
    const unsaved = holdsUnsaved(route.name);
    if (unsaved && focused && !(await askToExit('exitTab'))) return;
    // A stack that shows more than its first screen goes back to that one.
    if (route.state?.index && route.state.key && (focused || !unsaved))
      navigation.dispatch({ ...StackActions.popToTop(), target: route.state.key });
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (!focused && !event.defaultPrevented) navigation.navigate(route.name);
  };

  return (
    <View style={[styles.bar, { height: HEIGHT + bottom, paddingBottom: bottom }]} role="navigation">
      <View style={styles.tabs} role="tablist">
        {tabsFor(user).map(({ route: key, icon, label, short, testID }) => {
          const index = state.routes.findIndex(({ name }) => name === routeNames[key]);
          if (index < 0) return null;
          const focused = index === state.index;
          const color = focused ? colors.darkgreen : colors.subheading;
          const text = size === 'xs' || size === 'sm' ? (short ?? label) : label;
          return (
            <MirunPressable
              key={key}
              role="tab"
              aria-selected={focused}
              // Who steers by voice says what is written.
              accessibilityLabel={label.includes(text) ? label : `${text}, ${label}`}
              testID={testID}
              style={styles.tab}
              onPress={() => void press(index)}
            >
              <View style={[styles.mark, focused ? styles.marked : null]} />
              <MirunImage
                source={appImages[icon]}
                tintColor={color}
                style={[styles.icon, key === 'GROUPS_NAVIGATOR' ? styles.wide : null]}
              />
              <MirunText
                type="medium"
                numberOfLines={1}
                style={{ color, ...(size === 'xs' ? styles.small : styles.large) }}
              >
                {text}
              </MirunText>
            </MirunPressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    overflow: 'hidden',
    alignItems: 'center',
    backgroundColor: colors.white,
    borderTopWidth: 1,
    borderColor: colors.light_ochre_7,
  },
  tabs: { flex: 1, flexDirection: 'row', width: '100%', maxWidth: commonStyles.maxScreenWidth },
  // Long names get more room than short ones.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 'auto',
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
  mark: {
    position: 'absolute',
    // Beneath the ring that shows the keyboard's focus.
    zIndex: -1,
    top: 0,
    left: 8,
    right: 8,
    height: 3,
    borderBottomLeftRadius: 3,
    borderBottomRightRadius: 3,
  },
  marked: { backgroundColor: colors.teal },
  icon: { width: 20, height: 20 },
  wide: { width: 30 },
  small: { fontSize: 10, lineHeight: 14 },
  large: { fontSize: 16, lineHeight: 22 },
});
