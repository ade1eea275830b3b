/*
 * Draws a search box above the residents found by it, with a Home button that goes to the
 * `RESIDENTS` route. Typed text goes to `useResidentSearch`, which waits for a pause before asking
 * the server and hands back the results, a searching flag and a load state. The screen keeps no
 * state of its own. Choosing a result stops the search before it navigates.
 */
import { FlatList, StyleSheet, View } from 'react-native';

import type { Resident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { CardPicture } from '../shared/CardFrame';
import { useResidentSearch } from './useResidentSearch';

/** In communities too large to be listed, staff ask the server for a resident by name. */
export function ResidentSearchScreen() {
  // `load.loading` is constantly false, so the waiting text below is chosen by `searching`; `load`
  // serves the failed state and its reload.
  const { text, setSearchTextAlways, results, searching, load, stop } = useResidentSearch();
  const open = ({ id }: Resident) => {
    // A search still waiting or under way must not land after the choice: its answer would replace
    // the store's residents, and the one being opened might not be among them.
    stop();
    navigateTo('RESIDENT', { resident_id: id });
  };
  // The empty list tells three cases apart: a failure comes first, then a running search, and
  // everything else, such as an untouched box, reads as no residents. Earlier results stay visible
  // while a new search runs, because these texts appear only when the list is empty.
  return (
    <Screen type="dashboard" showEllipseSetting disableSV>
      <PageColumn style={styles.column}>
        <MirunButton
          title="Home"
          type="xsmall"
          imgName={appImages.iconHome}
          buttonTextStyle={styles.homeText}
          style={styles.home}
          testID="btnnavToResDBBtn"
          onPress={() => navigateTo('RESIDENTS')}
        />
        <MirunTextbox
          val={text}
          onChangeText={setSearchTextAlways}
          onPress={() => setSearchTextAlways('')}
          placeholder="Search for a Resident"
          searchIcon
          icon={text ? 'close' : undefined}
          iconSize={40}
          iconLabel="Clear search"
          containerStyle={styles.search}
        />
        <FlatList
          data={results}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <Result resident={item} onPress={() => open(item)} />}
          ListEmptyComponent={
            load.failed ? (
              <LoadState load={load} failed="The residents can’t be loaded." />
            ) : (
              <MirunText style={[textStyles.message, styles.empty]}>
                {searching ? 'Fetching Residents data...' : 'No Residents to display.'}
              </MirunText>
            )
          }
        />
      </PageColumn>
    </Screen>
  );
}

function Result({ resident: { name, profile_picture }, onPress }: { resident: Resident; onPress: () => void }) {
  // A missing picture or an empty url gives no source, so that `CardPicture` draws the resident
  // sign instead of a blank image.
  const url = profile_picture?.url;
  return (
    <Card rows>
      <MirunPressable onPress={onPress} style={styles.result} accessibilityLabel={name}>
        <CardPicture type="resident" source={url ? { uri: url } : undefined} />
        <View style={styles.name}>
          <MirunText numberOfLines={2} style={textStyles.card} testID={`resCrdName_${name}`}>
            {name}
          </MirunText>
        </View>
      </MirunPressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  home: { alignSelf: 'flex-end', width: 120 },
  homeText: { fontSize: 14 },
  search: { maxWidth: '100%', marginHorizontal: 0, marginVertical: 0 },
  list: { gap: 10, paddingBottom: 24 },
  result: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  name: { flex: 1 },
  empty: { textAlign: 'center', paddingTop: 48 },
});
