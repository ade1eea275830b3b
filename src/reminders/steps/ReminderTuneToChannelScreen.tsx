import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { favChannel } from '@/core/records/favourites';
import { useOpenId } from '@/core/residents/openRecord';
import { useAppSelector } from '@/core/store/appStore';
import { ListChannels } from '@/tv_control/shared/channels/ListChannels';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { step } from '../draft/step';
import { titleOf } from '../shared/titles';

/** The channel that the TV tunes to when the reminder is answered. */
export const ReminderTuneToChannelScreen = step(function ReminderTuneToChannelScreen({ draft, patch, back }) {
  const facility_id = useAppSelector(({ user }) => user.selectedCommunityId ?? '');
  const residentId = useOpenId();
  const resident_id = draft.type === 'personal' ? residentId : '';
  const owner = useMemo(() => ({ facility_id, resident_id }), [facility_id, resident_id]);
  const [searchTxt, setSearchTxt] = useState('');
  const pick = useCallback(
    (channel: favChannel) => {
      patch({ userActionChannel: channel });
      back();
    },
    [patch, back],
  );
  return (
    <Screen dark disableSV headerTitle={titleOf(draft)}>
      <PageColumn style={styles.page}>
        <ListChannels
          owner={owner}
          searchTxt={searchTxt}
          ListHeaderComponent={
            <View style={styles.header}>
              <MirunText style={textStyles.section} role="heading">
                Tune to a channel
              </MirunText>
              <MirunSearchBox
                searchVal={searchTxt}
                onChange={setSearchTxt}
                onPress={() => setSearchTxt('')}
                autoFocus
                outerContainerStyle={styles.search}
                textBoxStyle={styles.box}
              />
            </View>
          }
          onItemPress={pick}
        />
      </PageColumn>
    </Screen>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 0, paddingBottom: 0 },
  header: { gap: 12, paddingBottom: 12 },
  search: { backgroundColor: 'transparent', alignItems: 'stretch' },
  box: { width: '100%', maxWidth: '100%', marginHorizontal: 0 },
});
