/*
 * Draws the bar above the cards: links to other resident lists, the search and filter bar, and a
 * banner for open wellness checks. Typed text lives here and reaches the parent's setSearch after
 * a pause, while the counts come down as props. Links and banner appear when there is something
 * behind them, and the banner also needs access to the wellness module.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { searchesResidentsSelector } from '@/core/store/user';
import { useDebounce } from '@/core/time/useDebounce';
import { FilterAndSortV2 } from '@/ui/filters/FilterAndSortV2';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import type { useResidentDB } from './useResidentDB';

/**
 * The test id is built from the visible text, so it changes with a count in that text: with three
 * residents it is 'lnk_Residents with no Apartments (3)'.
 */
const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <MirunPressable style={styles.link} onPress={onPress} role="link" testID={`lnk_${text}`}>
    <MirunText style={textStyles.link}>{text}</MirunText>
    <MirunIcon name="chevron-right" size={40} width={20} height={20} iconColor={colors.winter_green_5} />
  </MirunPressable>
);

/**
 * Taken from the hook's return type, because ResidentDB spreads the rest of that hook's result
 * into this component. A field renamed in the hook then shows up here as a type error.
 */
type Props = Pick<
  ReturnType<typeof useResidentDB>,
  'withoutApartment' | 'openWellnessChecks' | 'setSearch' | 'filterCount'
>;

/** What staff see above the cards. It keeps the text while they type: the list need not be drawn for every letter. */
export const RenderHeader = memo(function RenderHeader({
  withoutApartment,
  openWellnessChecks,
  setSearch,
  filterCount,
}: Props) {
  // The smallest size class gets tighter spacing in the header and the banner.
  const phone = useSizeClass() === 'xs';
  const [text, setText] = useState('');
  // The field shows text at once, while this copy follows when typing pauses. Clearing the field
  // takes the same way, so the full list returns after the same delay.
  const settled = useDebounce(text);
  // Runs on mount too, which sets the search to the empty text the field starts with. Since
  // setSearch is a dependency, it should keep its identity between renders, or the effect would
  // run again each time.
  useEffect(() => setSearch(settled), [setSearch, settled]);
  // Users for whom this selector holds get a link to the resident search, even when every resident
  // has an apartment.
  const searchesFirst = useAppSelector(searchesResidentsSelector);
  return (
    <View style={[styles.header, phone ? styles.phone : null]}>
      {searchesFirst || withoutApartment > 0 ? (
        <View style={styles.links}>
          {searchesFirst ? <Link text="Search Residents" onPress={() => navigateTo('RESIDENT_SEARCH')} /> : null}
          {withoutApartment > 0 ? (
            <Link
              text={`Residents with no Apartments (${withoutApartment})`}
              onPress={() => navigateTo('FILTERED_RESIDENT_SCREEN', { ctx: 'unassigned_residents' })}
            />
          ) : null}
        </View>
      ) : null}
      <FilterAndSortV2
        ctx="residentDB"
        showSearchBar
        searchVal={text}
        onChange={setText}
        onPress={() => setText('')}
        showFilter
        filterActive={filterCount > 0}
        filteredItemsCount={filterCount}
      />
      {openWellnessChecks > 0 ? (
        <AccessControl permission={{ module: 'GlobalWellnessCheck' }}>
          <MirunPressable
            style={[styles.banner, phone ? styles.phoneBanner : null]}
            onPress={() => navigateTo('FILTERED_RESIDENT_SCREEN', { ctx: 'open_wellness_check' })}
            testID="openWellnessChecks"
          >
            <MirunImage source={appImages.alert_fill} tintColor={colors.ochre_3} style={styles.sign} />
            <MirunText style={[textStyles.body, styles.bannerText]}>
              <MirunText type="semibold">{openWellnessChecks}</MirunText>
              {` Open wellness check${openWellnessChecks > 1 ? 's' : ''}`}
            </MirunText>
            <View style={styles.view}>
              <MirunText style={textStyles.link}>View</MirunText>
              <MirunIcon name="chevron-right" size={40} width={20} height={20} iconColor={colors.winter_green_5} />
            </View>
          </MirunPressable>
        </AccessControl>
      ) : null}
    </View>
  );
});

/**
 * The phone variants are laid over the base styles, and the later entry wins: the header gap goes
 * from 12 to 8 and the banner's side padding from 24 to 12. What they don't name, such as the
 * banner's border, stays as in the base.
 */
const styles = StyleSheet.create({
  header: { gap: 12, paddingBottom: 12 },
  phone: { gap: 8, paddingBottom: 8 },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 24,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.sun_6_tint,
    backgroundColor: colors.ochre_9,
  },
  phoneBanner: { paddingHorizontal: 12 },
  view: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  sign: { width: 22, height: 22 },
  bannerText: { flex: 1 },
});
