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
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';

type Props = {
  /** The sort choices. */
  items?: readonly DropdownChoice[];
  showSort?: boolean;
  showFilter?: boolean;
  filterActive?: boolean;
  filteredItemsCount?: number;
  /** Goes with every message: the screen knows its own bar by it. */
  ctx?: string;
  /** The choice to show; without it the bar shows what was chosen last. */
  id?: string | number;
  placeholder?: string;
  sortByText?: string;
  filterBtnTitle?: string;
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

/** The bar over a list: search, order and filter. It reports presses on the bus and leaves the work to the screen. */
export const FilterAndSortV2 = memo(function FilterAndSortV2(props: Props) {
  const {
    items = [],
    showSort,
    showFilter,
    filterActive,
    filteredItemsCount = 0,
    ctx,
    id,
    params = '',
    sortByText = 'Sort By:',
    filterBtnTitle = 'Filters',
  } = props;
  const size = useSizeClass();
  const [chosen, setChosen] = useState<string | number | undefined>(id);
  const phone = size === 'xs';
  const fontSize = phone ? 14 : 16;

  const sort = (choice: DropdownChoice) => {
    if (choice.id === undefined) return;
    messageService.send({ type: 'SORT_VAL_CHANGE', ctx, payload: choice.id });
    setChosen(choice.id);
  };
  return (
    <View
      style={[
        styles.bar,
        { width: size === 'lg' || size === 'xl' ? 800 : '100%' },
        props.disableShadow ? null : styles.card,
        props.externalContainerStyle,
      ]}
    >
      {props.showSearchBar ? (
        <View style={styles.search}>
          <MirunSearchBox
            searchVal={props.searchVal}
            onChange={props.onChange}
            onPress={props.onPress}
            outerContainerStyle={styles.searchBox}
            textBoxStyle={styles.searchField}
          />
        </View>
      ) : null}
      {showSort || showFilter ? (
        <View style={[styles.controls, props.showSearchBar ? null : styles.spread, props.outerContainerStyle]}>
          {showSort ? (
            <View style={[styles.sort, phone ? styles.sortOnPhone : null, props.dropdownContainerStyle]}>
              <MirunText
                numberOfLines={1}
                style={{ flexShrink: 0, marginRight: 4, fontSize, lineHeight: 24 }}
              >{`${sortByText} `}</MirunText>
              <MirunDropdown
                data={items}
                labelField="name"
                valueField="id"
                value={id ?? chosen}
                placeholder={props.placeholder ?? 'Select'}
                maxHeight={400}
                onChange={sort}
                accessibilityLabel={sortByText}
                selectedTextStyle={{ fontSize }}
                placeholderStyle={{ fontSize }}
                style={[styles.dropdown, props.dropdownStyle]}
              />
            </View>
          ) : null}
          {showFilter ? (
            <MirunPressable
              onPress={() => messageService.send({ type: 'FILTER_PRESS', ctx, params })}
              accessibilityLabel={filteredItemsCount ? `${filterBtnTitle}, ${filteredItemsCount}` : filterBtnTitle}
              style={[styles.filter, filterActive ? styles.active : null, props.filterContainerStyle]}
            >
              <MirunImage
                source={appImages.add_circle}
                tintColor={filterActive ? colors.white : colors.winter_green_5}
                style={styles.plus}
              />
              <MirunText
                type="medium"
                style={{ fontSize, lineHeight: 24, color: filterActive ? colors.white : colors.black }}
              >
                {filterBtnTitle}
              </MirunText>
              {filteredItemsCount > 0 ? (
                <View style={styles.count}>
                  <MirunText type="semibold" style={styles.countText}>
                    {filteredItemsCount}
                  </MirunText>
                </View>
              ) : null}
            </MirunPressable>
          ) : null}
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    alignSelf: 'center',
    gap: 12,
  },
  card: {
    padding: 8,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.light_ochre_10,
    ...commonStyles.boxShadow,
  },
  search: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
  searchBox: { backgroundColor: 'transparent', alignItems: 'stretch' },
  searchField: { width: '100%', maxWidth: '100%', marginHorizontal: 0, marginVertical: 0, height: 44 },
  controls: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, minWidth: 0, gap: 8 },
  spread: { flexGrow: 1, justifyContent: 'space-between' },
  sort: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    minWidth: 0,
    height: 44,
    paddingLeft: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.light_ochre_5,
    backgroundColor: colors.white,
  },
  sortOnPhone: { paddingLeft: 12 },
  dropdown: {
    flexShrink: 1,
    minWidth: 0,
    width: 170,
    minHeight: 42,
    borderWidth: 0,
    backgroundColor: 'transparent',
    paddingLeft: 0,
    paddingRight: 4,
  },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.light_ochre_5,
    backgroundColor: colors.white,
  },
  active: { backgroundColor: colors.darkgreen, borderColor: colors.darkgreen },
  plus: { width: 20, height: 20 },
  count: {
    minWidth: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    paddingHorizontal: 4,
  },
  countText: { fontSize: 14, lineHeight: 20, color: colors.darkgreen },
});
