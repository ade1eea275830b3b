import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { facilitySettingsOptions, userAccountSettingOption } from '@/core/config/options';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { facilityPrefsActions } from '@/core/store/facilityPrefs';
import { selectedCommunitySelector, userActions } from '@/core/store/user';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { MirunImage } from '../widgets/MirunImage';
import { MirunPressable, PressRoom } from '../widgets/pressables';
import { HeaderBar } from './parts';

/** A bar with the community's menu at one end and the user's at the other. */
export const Header = memo(function Header() {
  const dispatch = useAppDispatch();
  const community = useAppSelector(selectedCommunitySelector);
  const profile = useAppSelector(({ user }) => user.profile);
  const picture = profile?.profile_picture?.uri || profile?.profile_picture?.url;

  const openCommunityMenu = () => {
    dispatch(
      userActions.openListPopup({ id: 'manageCommunity', title: community?.name, items: facilitySettingsOptions }),
    );
    dispatch(facilityPrefsActions.setPrefsCommunityId(community?.id ?? ''));
  };
  const openUserMenu = () =>
    dispatch(
      userActions.openListPopup({ id: 'manageUserAccount', title: profile?.email, items: userAccountSettingOption }),
    );

  return (
    <HeaderBar height={60}>
      <MirunPressable accessibilityLabel="Community" style={styles.community} onPress={openCommunityMenu}>
        <PressRoom width={40} />
        <MirunImage source={appImages.community} tintColor={colors.ochre_3} style={styles.glyph} />
        <View style={styles.marker}>
          <MirunImage source={appImages.setting} style={styles.gear} />
        </View>
      </MirunPressable>
      <MirunPressable accessibilityLabel="Account" style={styles.user} onPress={openUserMenu}>
        <PressRoom width={32} />
        <MirunImage fills source={picture ? { uri: picture } : appImages.profile_header} style={styles.portrait} />
      </MirunPressable>
    </HeaderBar>
  );
});

const styles = StyleSheet.create({
  community: {
    width: 40,
    height: 40,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.ochre_9,
  },
  glyph: { width: 24, height: 24 },
  marker: {
    position: 'absolute',
    right: -6,
    bottom: -6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  gear: { width: 14, height: 14 },
  user: { width: 32, height: 32, borderRadius: 8 },
  portrait: { width: 32, height: 32, borderRadius: 16 },
});
