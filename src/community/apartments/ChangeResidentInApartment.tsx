import { useNavigation } from '@react-navigation/native';
import { memo, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { messageService } from '@/core/bus/messageService';
import { ask } from '@/core/dialogs/ask';
import type { Resident } from '@/core/records/residents';
import { useAppSelector } from '@/core/store/appStore';
import { apmtIdMapSelector } from '@/core/store/room';
import { contains } from '@/core/text/contains';
import { sortedByName } from '@/core/text/naturalOrder';
import { useResidentsLoad } from '@/dashboard/shared/loads';
import { NO_ROOM } from '@/residents/shared/moves/apartments';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LongList } from '@/ui/lists/LongList';
import { MirunListItem } from '@/ui/lists/MirunListItem';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { LoadState } from '@/ui/widgets/LoadState';

import { useOpenRoom } from '../room/useOpenRoom';

/** Chooses who shall live in the open apartment. The form beneath moves them when it is saved. */
export function ChangeResidentInApartment() {
  const navigation = useNavigation();
  const { room } = useOpenRoom();
  const residents = useAppSelector((state) => state.resident.residents);
  const rooms = useAppSelector((state) => apmtIdMapSelector(state.room));
  const load = useResidentsLoad();
  const [search, setSearch] = useState('');
  const everybody = useMemo(() => sortedByName(residents), [residents]);
  const shown = useMemo(() => everybody.filter(({ name }) => contains(name, search)), [everybody, search]);

  const to = room?.number ?? '';
  const select = useCallback(
    async (resident: Resident, from: string) => {
      const agreed =
        resident.room_id === NO_ROOM ||
        (await ask({
          id: 'apmtMoveResident',
          data: resident,
          version: 2,
          heading: 'Move resident?',
          body: [`${resident.name} will be moved from Apartment ${from} to Apartment ${to}.`],
          submitTxt: 'Move Resident',
          cancelTxt: 'Cancel',
        }));
      if (!agreed || !navigation.isFocused()) return;
      messageService.send({ type: 'APARTMENT_RESIDENT_CHANGE', payload: resident });
      navigation.goBack();
    },
    [navigation, to],
  );
  return (
    <Screen dark disableSV headerTitle="Select Resident">
      <PageColumn style={styles.page}>
        <MirunSearchBox searchVal={search} onChange={setSearch} onPress={() => setSearch('')} />
        <View style={styles.list}>
          <LongList
            data={shown}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => (
              <Row resident={item} apartment={rooms[item.room_id ?? '']?.number ?? ''} onSelect={select} />
            )}
            ListEmptyComponent={
              <LoadState load={load} failed="The residents can’t be loaded." empty="No results to display." />
            }
          />
        </View>
      </PageColumn>
    </Screen>
  );
}

interface RowProps {
  resident: Resident;
  apartment: string;
  onSelect: (resident: Resident, apartment: string) => Promise<void>;
}

const Row = memo(function Row({ resident, apartment, onSelect }: RowProps) {
  const url = resident.profile_picture?.url;
  const homeless = resident.room_id === NO_ROOM;
  return (
    <MirunListItem
      imgIcon={url ? { uri: url } : appImages.profile}
      heading={resident.name}
      subHeading={homeless ? 'No Apartment' : apartment}
      subHeadingColor={homeless ? 'remote_3' : 'subheading'}
      linkText="Select"
      linkTxtStyle={styles.link}
      onPress={() => void onSelect(resident, apartment)}
    />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: 0 },
  list: { flex: 1 },
  link: { color: colors.winter_green_5 },
});
