import { memo, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { messageService } from '@/core/bus/messageService';

import { MirunDropdown, type DropdownChoice } from '../fields/MirunDropdown';
import { MirunSearchBox } from '../fields/MirunSearchBox';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable, PressRoom } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';

type Props = {
  /** Names the owner in the messages that the bar sends. */
  ctx?: string;
  items?: readonly DropdownChoice[];
  showSort?: boolean;
  /** The order to show; without it the bar remembers its own last choice. */
  id?: string | number;
  placeholder?: string;
  sortByText?: string;
  showFilter?: boolean;
  filterActive?: boolean;
  filteredItemsCount?: number;
  filterBtnTitle?: string;
  /** Sent along with a press of the filter button. */
  params?: unknown;
  showSearchBar?: boolean;
  searchVal?: string;
  onChange?: (text: string) => void;
  onPress?: () => void;
  disableShadow?: boolean;
  externalContainerStyle?: StyleProp<ViewStyle>;
  outerContainerStyle?: StyleProp<ViewStyle>;
  dropdownContainerStyle?: StyleProp<ViewStyle>;
  dropdownStyle?: StyleProp<ViewStyle>;
  filterContainerStyle?: StyleProp<ViewStyle>;
};

/** The bar over a list: search, order and filters. It tells its owner by messages with the owner's `ctx`. */
export const FilterAndSortV2 = memo(function FilterAndSortV2(props: Props) {
  const { ctx, items = [], id, placeholder = 'Select', sortByText = 'Sort By:', filterActive = false, filteredItemsCount = 0, filterBtnTitle = 'Filters', params = '' } = props;
  const size = useSizeClass();
  const phone = size === 'xs';
  const [chosen, setChosen] = useState(id);
  const height = phone ? 32 : 40;
  const fontSize = phone ? 14 : 16;
  const words = filterActive ? colors.white : colors.black;

  return (
    <View style={[styles.bar, phone ? null : styles.roomy, size === 'lg' || size === 'xl' ? styles.wide : null, props.disableShadow ? null : styles.card, props.externalContainerStyle]}>
      {props.showSearchBar ? (
        <View style={styles.search}>
          <MirunSearchBox searchVal={props.searchVal} onChange={props.onChange} onPress={props.onPress} outerContainerStyle={styles.searchStrip} textBoxStyle={styles.searchBox} />
        </View>
      ) : null}
      <View style={[styles.controls, props.outerContainerStyle]}>
        {props.showSort ? (
          <View style={[styles.pill, { height, borderRadius: height / 2 }, props.dropdownContainerStyle]}>
            <MirunText style={{ fontSize }}>{`${sortByText} `}</MirunText>
            <MirunDropdown
              data={items}
              labelField="name"
              valueField="id"
              value={id ?? chosen}
              placeholder={placeholder}
              maxHeight={400}
              accessibilityLabel={sortByText}
              style={[styles.dropdown, props.dropdownStyle]}
              selectedTextStyle={{ fontSize }}
              onChange={(choice) => {
                messageService.send({ type: 'SORT_VAL_CHANGE', ctx, payload: choice.id ?? '' });
                setChosen(choice.id);
              }}
            />
          </View>
        ) : null}
        {props.showFilter ? (
          <MirunPressable
            testID="btnFilters"
            role="button"
            accessibilityLabel={[filterBtnTitle, filteredItemsCount > 0 ? filteredItemsCount : filterActive && 'active'].filter(Boolean).join(', ')}
            onPress={() => messageService.send({ type: 'FILTER_PRESS', ctx, params })}
            style={[styles.pill, { height, borderRadius: height / 2 }, filterActive ? styles.active : null, props.filterContainerStyle]}
          >
            <PressRoom width={44} height={height} />
            <MirunImage source={appImages.add_circle} tintColor={filterActive ? colors.white : colors.winter_green_5} style={styles.plus} />
            <MirunText type="medium" style={{ color: words, fontSize }}>{filterBtnTitle}</MirunText>
            {filteredItemsCount > 0 ? (
              <View style={styles.count}>
                <MirunText type="medium" style={styles.countText}>{filteredItemsCount}</MirunText>
              </View>
            ) : null}
          </MirunPressable>
        ) : null}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', alignSelf: 'center', gap: 12, width: '100%', padding: 8,
    backgroundColor: colors.light_ochre_10,
  },
  roomy: { paddingHorizontal: 16 },
  wide: { width: 800, maxWidth: '100%' },
  card: { borderRadius: 12, borderWidth: 1, borderColor: colors.light_ochre_7, ...commonStyles.boxShadow },
  search: { flex: 1 },
  searchStrip: { alignItems: 'flex-start', backgroundColor: 'transparent' },
  searchBox: { width: '100%', maxWidth: 350, marginHorizontal: 0, marginVertical: 0 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pill: {
    flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, borderWidth: 1, borderColor: colors.gray_5,
    backgroundColor: colors.white,
  },
  dropdown: { minWidth: 110, minHeight: 0, height: '100%', borderWidth: 0, backgroundColor: 'transparent' },
  active: { backgroundColor: colors.darkgreen, borderColor: colors.darkgreen },
  plus: { width: 18, height: 18 },
  count: { minWidth: 22, height: 22, borderRadius: 11, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
  countText: { color: colors.darkgreen, fontSize: 14, lineHeight: 20 },
});
