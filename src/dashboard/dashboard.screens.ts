/*
 * Ties the dashboard's route names to the components that draw them. The screens read their
 * parameters by the same names, as FilteredDB does with FILTERED_RESIDENT_SCREEN, so a name must
 * change in both places.
 */
import { ResidentDB } from './community/ResidentDB';
import { ResidentsFilterScreen } from './filter/ResidentsFilterScreen';
import { FilteredDB } from './filtered/FilteredDB';
import { ResidentScreen } from './home/ResidentScreen';
import { ResidentSearchScreen } from './search/ResidentSearchScreen';

export const screens = {
  RESIDENTS: ResidentDB,
  RESIDENT_INDEX: ResidentScreen,
  RESIDENTS_FILTER_SCREEN: ResidentsFilterScreen,
  FILTERED_RESIDENT_SCREEN: FilteredDB,
  RESIDENT_SEARCH: ResidentSearchScreen,
};
