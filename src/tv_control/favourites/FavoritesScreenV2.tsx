import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { USAGE_MODE } from '@/core/config/options';
import { useAnswer } from '@/core/http/useAnswer';
import { isPassiveMode } from '@/core/records/tvBox';
import { openResident } from '@/core/residents/openResident';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { restartApp } from '@/core/routes/restartApp';
import { type Cover, useBusy } from '@/core/routes/useBusy';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { fill } from '@/core/text/fill';
import { useSourceDevices } from '@/tv_box/shared/sourceDevices';
import { UsageModeChangedModal } from '@/tv_box/shared/UsageModeChangedModal';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { type ServerLine, ServerLines } from '@/ui/text/ServerLines';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { FavCategorySelectCard } from '@/ui/widgets/FavCategorySelectCard';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { FavLabelLinkField } from '../shared/favourites/FavLabelLinkField';
import { favouriteApp, favouriteChannel } from '../shared/favourites/tiles.logic';
import { type FavouriteKind, kinds, titleOf } from './contexts.logic';
import { loadApps, loadChannels } from './loadFavourites';
import { manageFavourites } from './manageFavourites';
import { emptyText, isSimplified, sourcesOf } from './overview.logic';
import { RemoteConfigurationBlock } from './RemoteConfigurationBlock';
import { type Scope, useScope } from './scope';

interface Texts {
  intro?: { heading?: string; desc?: ServerLine[] };
  edit?: { heading?: string; desc?: ServerLine[] };
  resident?: { [usageMode: string]: { desc?: ServerLine[] } | undefined };
}

/** The channels and apps that somebody has at hand on the TV, and how the remote uses them. */
export function FavoritesScreenV2() {
  const scope = useScope();
  return scope ? <Overview scope={scope} /> : <Screen dark goBack />;
}

function Overview({ scope }: { scope: Scope }) {
  const { ctx, resident, residentId, room, ofMode, params } = scope;
  const { busy, cover } = useBusy();
  const channels = useAnswer(() => loadChannels(scope));
  const apps = useAnswer(() => loadApps(scope));
  const devices = useSourceDevices(ctx === 'community' ? undefined : (resident?.room_id ?? room?.id));
  const sources = sourcesOf(devices.data);
  const { texts } = useServerTexts<Texts>('favs_page_text');

  const reload = () => {
    void channels.reload();
    void apps.reload();
  };
  useBus({ ADD_FAVORITE: reload, UPDATE_FAVORITE: reload, DELETE_FAVORITE: reload });
  useEffect(
    () => () => {
      dispatch(navigationActions.setCommunityFavorites({ selectedChannel: [], selectedApp: [] }));
    },
    [],
  );

  const usageMode = ofMode ? params.usage_mode : resident?.usage_mode;
  const passive = isPassiveMode(usageMode);
  const tiles = {
    Channel: channels.data?.Channel?.map(favouriteChannel) ?? [],
    App: apps.data?.App?.map(favouriteApp) ?? [],
  };
  const missing = { Channel: sources.noBox, App: sources.noRoku };
  const loads = { Channel: channels, App: apps };
  // In a passive mode apps show only if the server says so and, while a mode is being set up, only those chosen before.
  const hasApps = !passive || (apps.data?.ShowApp === true && (!ofMode || tiles.App.length > 0));
  const sections = (['Channel', 'App'] as const).filter((kind) => kind === 'Channel' || hasApps);

  const emptyCard = (kind: FavouriteKind) => {
    if (kind === 'App' && passive) return null;
    const warns = ctx === 'resident' && isSimplified(resident?.usage_mode);
    return (
      <FavCategorySelectCard
        image={appImages.favorite}
        desc={emptyText(kind, ctx, resident?.usage_mode, sources)}
        descStyle={warns ? styles.warning : null}
        containerStyle={resident?.usage_mode === USAGE_MODE.SIMPLIFIED_PASSIVE && warns ? styles.warned : null}
      />
    );
  };
  return (
    <Screen dark loading={busy} headerTitle={titleOf(scope)} goBack={ctx !== 'intro'}>
      <PageColumn>
        <Introduction scope={scope} texts={texts} />
        {sections.map((kind) => (
          <View key={kind} style={styles.section}>
            <MirunText role="heading" style={textStyles.section}>
              {kinds[kind]}
            </MirunText>
            {loads[kind].data ? (
              tiles[kind].map((tile) => <FavLabelLinkField key={tile.id} linkObj={tile} style={styles.tile} />)
            ) : (
              <LoadState load={loads[kind]} part failed={`The ${kinds[kind]} can’t be loaded.`} />
            )}
            {loads[kind].data && !tiles[kind].length ? emptyCard(kind) : null}
            {missing[kind] || (kind === 'App' && ofMode) ? null : (
              <MirunButton
                title={`Manage ${kinds[kind]}`}
                kind="second"
                onPress={() => void cover(manageFavourites(scope, kind))}
              />
            )}
          </View>
        ))}
        {(ctx === 'resident' && !passive && !(sources.noBox && sources.noRoku)) || ctx === 'apartment' ? (
          <RemoteConfigurationBlock
            key={residentId ?? room?.id}
            scope={scope}
            sources={sources}
            hasChannels={tiles.Channel.length > 0}
            cover={cover}
          />
        ) : null}
        {ofMode ? <SaveMode scope={scope} ready={tiles.Channel.length > 0} cover={cover} /> : null}
      </PageColumn>
    </Screen>
  );
}

/** What favourites are good for in the resident's usage mode. */
function Introduction({ scope: { ctx, resident, params }, texts }: { scope: Scope; texts: Texts | undefined }) {
  const name = resident?.name;
  const mode = resident?.usage_mode;
  if (ctx === 'resident') return <ServerLines lines={texts?.resident?.[mode ?? '']?.desc} name={name} />;
  if (ctx !== 'intro' && ctx !== 'edit') return null;
  if (!isSimplified(ctx === 'intro' ? params.usage_mode : mode)) return null;
  const { heading, desc } = texts?.[ctx] ?? {};
  return (
    <>
      {heading ? (
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {fill(heading, { RESIDENT_NAME: name })}
        </MirunText>
      ) : null}
      <ServerLines lines={desc} name={name} />
    </>
  );
}

interface SaveProps {
  scope: Scope;
  /** The usage mode needs a favourite channel. */
  ready: boolean;
  cover: Cover;
}

/** Saves the usage mode that the favourites are for. */
function SaveMode({ scope: { ctx, params, residentId }, ready, cover }: SaveProps) {
  const { goBack } = useNavigation();
  const [changed, setChanged] = useState(false);
  const setUsageMode = async () => {
    if (!residentId || !params.usage_mode) return;
    const isHere = rememberPlace();
    const saved = await openResident.updateUsageMode({ resident_id: residentId, usage_mode: params.usage_mode });
    if (!saved) return;
    if (ctx !== 'intro') setChanged(true);
    else if (isHere()) navigateTo('CREATE_PROFILE_NAVIGATOR', { ctx: 'intro' });
  };
  return (
    <>
      <MirunButton
        title={ctx === 'intro' ? 'Configure' : 'Change Usage Mode'}
        disabled={!ready}
        onPress={() => void cover(setUsageMode())}
      />
      {ctx === 'intro' ? <MirunButton title="Go Back" kind="quiet" onPress={goBack} /> : null}
      <UsageModeChangedModal
        isVisible={changed}
        heading="Usage Mode Changed"
        text="Usage Mode successfully changed."
        continueHandler={() => {
          setChanged(false);
          restartApp();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  tile: { marginBottom: 0 },
  warning: { color: colors.remote_3 },
  warned: { borderColor: colors.remote_3 },
});
