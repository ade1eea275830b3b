import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { restartApp } from '@/core/routes/restartApp';
import { useAppDispatch } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { useSizeClass } from '../widgets/useSizeClass';
import type { HeaderProps } from './HeaderV2';
import { HeaderBar, MenuButton } from './parts';

export function MobileScreenHeader({
  headerTitle,
  goBack = true,
  onGoBack,
  showMenuIcon,
  menuID = '',
  menuTitle,
  menuItems = [],
  menuType,
}: HeaderProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const phone = useSizeClass() === 'xs';
  // A link may have opened the page with nothing beneath.
  const leave = onGoBack ?? (() => (navigation.canGoBack() ? navigation.goBack() : restartApp()));
  const gear = menuType === 'setting';

  return (
    <HeaderBar height={55}>
      <View style={styles.title} pointerEvents="none">
        <MirunText
          role={headerTitle ? 'heading' : undefined}
          numberOfLines={1}
          style={[styles.text, phone && showMenuIcon ? styles.besideGear : null]}
          testID="hdrTxt"
        >
          {headerTitle}
        </MirunText>
      </View>
      {goBack ? (
        <MirunIcon
          name="chevron-left"
          size={phone ? 70 : 80}
          width={40}
          height={40}
          iconColor={colors.teal}
          style={styles.back}
          accessibilityLabel="Back"
          testID="mobileScreenHeaderBackIcn"
          onPress={leave}
        />
      ) : (
        <View />
      )}
      {showMenuIcon ? (
        <MenuButton
          icon={gear ? 'settings_3' : 'three_dots'}
          label={gear ? 'Settings' : 'Menu'}
          testID="mobileScreenSettingsBtn"
          style={gear ? styles.gear : null}
          onPress={() => dispatch(userActions.openListPopup({ id: menuID, title: menuTitle, items: menuItems }))}
        />
      ) : null}
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  title: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { ...textStyles.strong, maxWidth: '75%', color: colors.winter_green_3 },
  besideGear: { maxWidth: '68%' },
  // The glyph is narrower than its box: it lines up with the page's edge.
  back: { marginLeft: -12 },
  gear: { width: 38, height: 38, borderRadius: 6, backgroundColor: colors.light_ochre_7 },
});
