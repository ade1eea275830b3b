import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import { tellFailure } from '@/core/dialogs/tell';
import { useAnswer } from '@/core/http/useAnswer';
import { routeNames } from '@/core/routes/routeNames';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { RadioRow } from '@/ui/fields/RadioRow';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { favouriteRoutes } from './contexts.logic';
import { providerOf } from './lineups.logic';

/** Who brings the community its TV channels. */
export function ServiceProviderScreen() {
  const { ctx = 'community' } = useRouteParams('COMMUNITY_SERVICE_PROVIDER_SCREEN');
  const navigation = useNavigation();
  const [picked, setPicked] = useState<string>();
  const { busy, cover, close } = useBusy();
  const lineups = useAnswer(dashboardApi.getChannelLineup);
  const community = useAnswer(() => dashboardApi.facilityDetails(getState().user.selectedCommunityId));
  const providers = lineups.data?.lineups?.map(providerOf) ?? [];
  const stored = picked ?? community.data?.lineup;
  const chosen = providers.find(({ lineup }) => lineup === stored);
  const zipcode = community.data?.zipcode;

  const onSubmitHandler = async () => {
    if (!chosen) return;
    const sameCommunity = rememberAsker();
    const answer = await cover(dashboardApi.updateChannelLineup({ lineup: chosen.lineup }));
    if (!answer.ok) return tellFailure(answer, `error: ${answer.data.error || 'Some Error Occurred.'}`);
    // The administration of the community shows it; without that open, it would wait for another community's.
    if (sameCommunity() && getState().navigation.facilityPrefs)
      dispatch(navigationActions.setFacilityPrefs({ lineup: chosen.lineup }));
    if (ctx === 'facilityPref') close();
    else if (navigation.isFocused())
      navigation.dispatch(StackActions.replace(routeNames[favouriteRoutes[ctx].Channel], { ctx, type: 'tv_channel' }));
  };
  return (
    <Screen dark loading={busy} headerTitle={ctx === 'facilityPref' ? 'Manage Community' : ''} goBack>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.dialogHeading}>
          TV Service Provider
        </MirunText>
        {zipcode ? <MirunText style={textStyles.body}>{`Zip Code : ${zipcode}`}</MirunText> : null}
        <MirunText style={textStyles.body}>This selection defines the channel lineup for the community.</MirunText>
        {providers.length ? (
          <Card role="radiogroup" accessibilityLabel="TV Service Provider">
            {providers.map(({ lineup, name, description }, index) => (
              <View key={lineup}>
                {index ? <ListItemSeparator margin={4} /> : null}
                <RadioRow
                  title={name}
                  description={description}
                  selected={lineup === chosen?.lineup}
                  onPress={() => setPicked(lineup)}
                />
              </View>
            ))}
          </Card>
        ) : (
          <LoadState load={lineups} part failed="The TV Service Providers can’t be loaded." />
        )}
        <MirunButton
          title={ctx === 'facilityPref' ? 'Save Changes' : 'Continue'}
          disabled={!chosen}
          onPress={() => void onSubmitHandler()}
        />
      </PageColumn>
    </Screen>
  );
}
