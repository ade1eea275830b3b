import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isUserAnAdmin } from '@/core/access/roles';
import { favouriteApi } from '@/core/api/favouriteApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { ask, askToExit } from '@/core/dialogs/ask';
import { changesSaved, tellFailure } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { ticked, type Ticks } from '@/core/forms/lists';
import { isUncertain, mapAnswer } from '@/core/http/serverResponse';
import type { Load } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { TileList } from '../shared/channels/TileList';
import { FavLabelLinkField } from '../shared/favourites/FavLabelLinkField';
import type { favTile } from '../shared/favourites/tiles.logic';
import { type FavouriteKind, favouriteRoutes, titleOf } from './contexts.logic';
import { loadIds } from './loadFavourites';
import { inOrder, sameOrder, withChoice } from './picker.logic';
import type { Scope } from './scope';

interface Props {
  scope: Scope;
  kind: FavouriteKind;
  /** The favourites that there were when the list was opened. */
  start: readonly Id[];
  tiles: readonly favTile[];
  load: Load;
  texts: { failed: string; empty: string };
  search: string;
  onSearch: (text: string) => void;
  onEnd?: () => void;
  loadingMore?: boolean;
}

/** Other devices of the community, or of this family user, show the new choice too. */
function tellOthers(community: Id) {
  messageService.send({ type: 'UPDATE_FAVORITE', payload: undefined });
  const staff = isUserAnAdmin(getState().user.profile?.role);
  const recipient = staff ? undefined : 'user';
  dispatch(socketActions.broadcastMessage({ type: 'UPDATE_FAVORITE', recipient, community }));
}

/** A list of channels or apps with check boxes. What is saved replaces all favourites of that kind. */
export function FavouritePicker(props: Props) {
  const { scope, kind, start, tiles, load, texts, search, onSearch } = props;
  const { ctx, owner, params, ofMode } = scope;
  const navigation = useNavigation();
  const phone = useSizeClass() === 'xs';
  const [chosen, setChosen] = useState(start);
  const [edits] = useState(() =>
    editsOf<Ticks>(ticked(start), async () => mapAnswer(await loadIds(scope, kind), ticked)),
  );
  const { busy, cover, close } = useBusy();
  const unchanged = sameOrder(chosen, start);
  useUnsaved(!unchanged);
  const onSelect = useCallback(
    ({ id }: favTile, selected: boolean) => setChosen((others) => withChoice(others, id, selected)),
    [],
  );
  const renderTile = useCallback(
    (tile: favTile) => (
      <FavLabelLinkField
        linkObj={tile}
        mode="checkbox"
        small
        selected={chosen.includes(tile.id)}
        onPress={onSelect}
        txtStyle={phone ? styles.small : styles.large}
      />
    ),
    [chosen, onSelect, phone],
  );

  const save = () =>
    edits.saveWhole(ticked(chosen), (whole) =>
      favouriteApi.updateFav({ fav_type: kind, fav_ids: inOrder(whole, chosen).join(','), ...owner }),
    );
  const updateFavs = async () => {
    const community = selectedCommunity();
    const answer = await cover(save());
    if (isUncertain(answer)) tellOthers(community);
    if (!answer.ok) return tellFailure(answer, `Error updating favorites. ${answer.data.error ?? ''}`.trim());
    await ask({
      id: 'favEdited',
      version: 2,
      ...changesSaved,
      submitTxt: 'Continue',
    });
    tellOthers(community);
    if (ofMode || !navigation.isFocused()) close();
    else navigateTo(favouriteRoutes[ctx].overview, { ctx, type: params.type });
  };
  const onGoBack = async () => {
    const leaves = unchanged || (await askToExit(kind === 'Channel' ? 'exitFavChnlList' : 'exitFavAppList'));
    if (leaves) close();
  };
  return (
    <Screen
      dark
      disableSV
      loading={busy}
      headerTitle={titleOf(scope, kind)}
      onGoBack={() => void onGoBack()}
      renderFixedComponent={() => (
        <MirunSearchBox
          searchVal={search}
          onChange={onSearch}
          onPress={() => onSearch('')}
          outerContainerStyle={styles.search}
        />
      )}
    >
      <PageColumn style={styles.page}>
        {tiles.length ? (
          <>
            <View style={styles.list}>
              <TileList tiles={tiles} renderTile={renderTile} onEnd={props.onEnd} loadingMore={props.loadingMore} />
            </View>
            <MirunButton title="Save Changes" onPress={() => void updateFavs()} style={styles.button} />
          </>
        ) : (
          <LoadState load={load} {...texts} />
        )}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // From edge to edge, under the header.
  search: { borderRadius: 0 },
  page: { flex: 1, paddingTop: 0 },
  list: { flex: 1, minHeight: 300 },
  button: { width: '100%' },
  small: { fontSize: 14, lineHeight: 18 },
  large: { fontSize: 16, lineHeight: 20 },
});
