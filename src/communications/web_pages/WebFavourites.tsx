import { StyleSheet, View } from 'react-native';

import type { webFav } from '@/core/records/favourites';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { communicationActions } from '@/core/store/communication';
import { DetailListView } from '@/ui/lists/DetailListView';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { DetailListWebFavItem } from './DetailListWebFavItem';
import type { useWebFavourites } from './useWebFavourites';

function onWebfavPress(page: webFav) {
  dispatch(communicationActions.setSelectedWebFav(page));
  navigateTo('CREATE_WEBPAGE_FAV_SCREEN', { mode: 'edit' });
}

/** The web pages of the community's Favorites tile. */
export function WebFavourites({ pages, failed, reload, onToggle }: ReturnType<typeof useWebFavourites>) {
  return (
    <>
      <Card rows>
        <MirunPressable
          onPress={() => navigateTo('CREATE_WEBPAGE_FAV_SCREEN', { mode: 'create' })}
          accessibilityLabel="Add a Webpage"
          style={styles.add}
        >
          <MirunImage source={appImages.add_circle} tintColor={colors.winter_green_5} style={styles.plus} />
          <View style={styles.words}>
            <MirunText style={textStyles.card}>Add a Webpage</MirunText>
            <MirunText style={textStyles.body}>
              Residents will have access to it on their TVs through the Favorites tile.
            </MirunText>
          </View>
        </MirunPressable>
      </Card>
      {pages.length ? (
        <DetailListView
          type="webFavourites"
          Row={DetailListWebFavItem}
          data={pages}
          onWebfavPress={onWebfavPress}
          onToggle={onToggle}
        />
      ) : failed ? (
        <LoadState part load={{ loading: false, failed, reload }} failed="Error loading favourite webpages." />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  add: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  plus: { width: 40, height: 40 },
  words: { flex: 1 },
});
