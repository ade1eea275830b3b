import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { notLoaded } from '../shared/notLoaded';
import { dndHours } from '../shared/record.logic';
import type { AccountCounts, CommunityRecord } from '../shared/records';
import { useManageCommunity } from './useManageCommunity';

const accountsText = ({ manager, staff, relatives }: AccountCounts) =>
  `${manager || 0} admin, ${staff || 0} staff, ${relatives || 0} contacts`;
const howMany = (count: number, what: string) => (count ? `${count} ${what}` : 'Not Configured');

/** Where the administration of a community begins. */
export function ManageCommunityScreen() {
  const task = useAppSelector(({ navigation }) => navigation.facilityPrefs);
  const { tiles, careSettings, accounts, favourites } = useManageCommunity();
  const { showInfo } = useShowInfo();
  if (!task?.facility) return null;
  const { facility } = task;

  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn>
        <AddButtons />
        <CommunityCard community={facility} />
        <LabelLinkField
          labelText="Community Accounts"
          linkText={accounts.data && accountsText(accounts.data)}
          errMsg={notLoaded(accounts)}
          onPress={() => navigateTo('FACILITY_PREFS_MANAGEMENT_ACCOUNTS')}
        />
        <AccessControl permission={{ module: 'VideoCall' }}>
          <LabelLinkField
            labelText="Do Not Disturb (DND)"
            linkText={dndHours(facility).join(' to ')}
            onInfoPress={() =>
              showInfo(
                'Do Not Disturb (DND): Residents will not receive video calls or Notifications during these hours.',
              )
            }
            onPress={() => navigateTo('FACILITY_PREFS_DND')}
          />
          <LabelLinkField
            labelText="Allow Calls from during DND"
            linkText={task.selectedDndCallPref?.length ? 'Enabled' : 'Disabled'}
            onInfoPress={() =>
              showInfo(
                'Allow Calls from during DND: If enabled, residents can receive calls from the Admin during set DND hours. You can give access to others by selecting additional user roles.',
              )
            }
            onPress={() => navigateTo('FACILITY_PREFS_DND_CALLS_PREF')}
          />
          <LabelLinkField
            labelText="Video Call Settings"
            linkText={task.selectedVCOpts?.length ? 'Some Enabled' : 'None Enabled'}
            onPress={() => navigateTo('FACILITY_PREFS_VIDEO_CALL_PREFS', { ctx: 'facility-prefs' })}
          />
        </AccessControl>
        <AccessControl permission={{ module: 'AssistRequest' }}>
          <LabelLinkField
            labelText="Assist Tiles"
            linkText={tiles.data === undefined ? undefined : howMany(tiles.data, 'Tiles')}
            errMsg={notLoaded(tiles)}
            onPress={() => navigateTo('ASSIST_TILES')}
          />
        </AccessControl>
        <AccessControl permission={{ module: 'Group' }}>
          <LabelLinkField
            labelText="Care Settings"
            linkText={careSettings.data && howMany(careSettings.data.groups.length, 'Care Settings')}
            errMsg={notLoaded(careSettings)}
            onInfoPress={() => showInfo('Care Settings : Configure the Care Settings available in the Facility.')}
            onPress={() => navigateTo('MANAGE_CARE_SETTINGS')}
          />
        </AccessControl>
        <AccessControl permission={{ module: 'CommunityFavs' }}>
          <LabelLinkField
            labelText="Community Favorites"
            linkText={favourites.data?.count == null ? undefined : `${favourites.data.count} Favorites`}
            errMsg={notLoaded(favourites)}
            onInfoPress={() =>
              showInfo(
                'Community Favorites will appear under the Favorites tile on residents’ TVs. Roku Favorites will only show up if the resident has a Roku connected to their Mirun.',
              )
            }
            onPress={() => navigateTo('COMMUNITY_FAVORITE_SCREEN', { ctx: 'community' })}
          />
        </AccessControl>
        <LabelLinkField
          labelText="TV Service Provider"
          linkText={task.lineup === '' ? 'None Selected' : 'Configured'}
          warning={task.lineup === ''}
          onInfoPress={() =>
            showInfo(
              'The TV Service Provider defines the default list of channels from which you can set community-wide Favorites.',
            )
          }
          onPress={() => navigateTo('COMMUNITY_SERVICE_PROVIDER_SCREEN', { ctx: 'facilityPref' })}
        />
      </PageColumn>
    </Screen>
  );
}

const AddButtons = () => (
  <View style={styles.buttons}>
    <MirunButton
      title="Add Resident"
      kind="second"
      type="small"
      testID="addResidentBtn"
      style={styles.button}
      onPress={() =>
        navigateTo('FACILITY_PREFS_ADD_RESIDENT', {
          screen: routeNames.FACILITY_PREFS_ADD_RESIDENT_INDEX,
          params: { mode: 'create' },
        })
      }
    />
    <MirunButton
      title="Add Apartment"
      kind="second"
      type="small"
      testID="addApmtBtn"
      style={styles.button}
      onPress={() => navigateTo('FACILITY_PREFS_ADD_APARTMENT')}
    />
    <MirunButton
      title="Add Community Space"
      kind="second"
      type="small"
      testID="addCommSpcBtn"
      style={styles.button}
      onPress={() => navigateTo('FACILITY_PREFS_ADD_ROOM')}
    />
  </View>
);

function CommunityCard({ community }: { community: CommunityRecord }) {
  const size = useSizeClass() === 'xs' ? 72 : 96;
  return (
    <Card style={styles.card}>
      <MirunImage
        source={community.pic_uri ? { uri: community.pic_uri } : appImages.community}
        style={{ width: size, height: size, borderRadius: 12 }}
        accessibilityLabel={community.name}
      />
      <View style={styles.texts}>
        <MirunText role="heading" style={textStyles.person}>
          {community.name}
        </MirunText>
        {community.address ? <MirunText style={styles.address}>{community.address}</MirunText> : null}
        <TextButton title="Edit Community" onPress={() => navigateTo('EDIT_COMMUNITY_SCREEN')} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { width: 'auto', minWidth: 0, flexGrow: 1 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
  address: { ...textStyles.body, color: colors.subheading },
});
