import { ResidentDB } from './community/ResidentDB';
import { FilteredDB } from './filtered/FilteredDB';
import { ResidentSearchScreen } from './search/ResidentSearchScreen';

export const screens = { RESIDENTS: ResidentDB, FILTERED_RESIDENT_SCREEN: FilteredDB, RESIDENT_SEARCH: ResidentSearchScreen };
