import { StyleSheet, View } from 'react-native';

import { isCommunityAdmin } from '@/core/access/roles';
import type { ListPopupItem } from '@/core/records/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { selectedCommunitySelector, userActions } from '@/core/store/user';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { Badge } from '../widgets/Badge';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import type { HeaderProps } from './HeaderV2';
import { HeaderBar, MenuButton } from './parts';

/** The rows of the user's menu come with the app's configuration. */
const optionsOf = (config: Record<string, unknown> | null) =>
  (config?.settingOptions as { mobileAccountOptions?: ListPopupItem[] } | undefined)?.mobileAccountOptions ?? [];

export function MobileDashboardHeader({ showEllipseSetting, headerTitle }: HeaderProps) {
  const dispatch = useAppDispatch();
  const community = useAppSelector(selectedCommunitySelector);
  const { appConfig, isSwitchSetupInProgress, telsApiOffline, facilityConfig, profile } = useAppSelector(
    ({ user }) => user,
  );
  // Such a community's emblem holds its name.
  const wide = facilityConfig?.show_dth_setup?.show === true;
  const url = community?.profile_picture?.url;

  const openMenu = () =>
    dispatch(
      userActions.openListPopup({
        id: 'mobileAccountSetting',
        title: community?.name,
        items: optionsOf(appConfig).filter(({ id }) => !(id === 'usage_mode' && isSwitchSetupInProgress)),
      }),
    );

  return (
    <HeaderBar height={60}>
      {community ? (
        <View style={styles.community}>
          <View style={[styles.picture, wide ? styles.wide : null, url ? null : styles.tile]}>
            {url ? (
              <MirunImage
                source={{ uri: url }}
                style={styles.fill}
                accessibilityLabel={wide ? community.name : undefined}
              />
            ) : (
              <MirunImage source={appImages.community} tintColor={colors.ochre_3} style={styles.glyph} />
            )}
          </View>
          {wide ? null : (
            <MirunText role="heading" aria-level={headerTitle ? 2 : 1} numberOfLines={1} style={styles.name}>
              {community.name}
            </MirunText>
          )}
        </View>
      ) : (
        <View />
      )}
      {showEllipseSetting ? (
        <MenuButton icon="three_dots" label="Menu" testID="mobileAccountSettingBtn" onPress={openMenu}>
          {telsApiOffline && isCommunityAdmin(profile?.role) ? <Badge containerStyle={styles.badge} /> : null}
        </MenuButton>
      ) : null}
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  community: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 40, height: 40, borderRadius: 6, overflow: 'hidden' },
  wide: { width: 126 },
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.ochre_9 },
  fill: { width: '100%', height: '100%' },
  glyph: { width: 24, height: 24 },
  name: { ...textStyles.body, flexShrink: 1, color: colors.gray_2 },
  badge: { top: 4, right: 4 },
});
