import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Room } from '@/core/records/rooms';
import { useAppSelector } from '@/core/store/appStore';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunListItem } from '@/ui/lists/MirunListItem';
import { RowList } from '@/ui/lists/RowList';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useApartments } from '../shared/communityLists';
import { apartmentRow, apartmentsFor } from './apartmentRows.logic';
import { useSelectApartment } from './useSelectApartment';

export function SelectApartment() {
  const { title, chosen, present, select, leave, close } = useSelectApartment();
  const { apartments, load } = useApartments();
  const placements = useAppSelector(({ room }) => room.apmtSwitchesMap);
  const [search, setSearch] = useState('');
  const size = useSizeClass();
  const narrow = size === 'xs' || size === 'sm';
  const shown = apartmentsFor(apartments, search);
  const leaveButton = present ? (
    <MirunButton title="Leave Apartment" kind="danger" onPress={leave} style={narrow ? styles.wide : null} />
  ) : null;

  const row = (apartment: Room) => {
    const { who, empty, link, warns } = apartmentRow(apartment, { chosen, present });
    const noBox = !placements[apartment.id]?.facility_sub_room_switches.length;
    return (
      <MirunListItem
        imgIcon={appImages.apartment_fill}
        tile="care"
        headingComponent={
          <View>
            <MirunText style={textStyles.body}>
              {`${apartment.number} - `}
              <MirunText style={empty ? styles.warning : null}>{who}</MirunText>
            </MirunText>
            {noBox ? <MirunText style={[textStyles.small, styles.warning]}>No Control Center</MirunText> : null}
          </View>
        }
        accessibilityLabel={`${apartment.number} - ${who}, ${link}`}
        linkText={link}
        linkTxtStyle={warns ? styles.warning : styles.link}
        hideChevRight
        onPress={() => select(apartment)}
      />
    );
  };

  return (
    <Screen dark headerTitle={title}>
      <PageColumn>
        <View style={styles.top}>
          <MirunHeading>Select Apartment</MirunHeading>
          {narrow ? null : leaveButton}
        </View>
        <MirunSearchBox searchVal={search} onChange={setSearch} onPress={() => setSearch('')} />
        {narrow ? leaveButton : null}
        {shown.length ? (
          <Card rows>
            <RowList rows={shown} keyOf={({ id }) => id} renderRow={row} separators={false} label="Apartments" />
          </Card>
        ) : (
          <LoadState load={load} failed="The apartments can’t be loaded." empty="No results to display." />
        )}
        <MirunButton title="Cancel" kind="quiet" onPress={close} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  wide: { width: '100%' },
  warning: { color: colors.remote_3 },
  link: { color: colors.winter_green_5 },
});
