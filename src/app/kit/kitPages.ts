import type { ComponentType } from 'react';

import { BasicsPage } from './BasicsPage';
import { DatesPage } from './DatesPage';
import { FieldsPage } from './FieldsPage';
import { FiltersPage } from './FiltersPage';
import { FormsPage } from './FormsPage';
import { FramesPage } from './FramesPage';
import { HeadersPage } from './HeadersPage';
import { MediaPage } from './MediaPage';
import { PicturesPage } from './PicturesPage';
import { PopupsPage } from './PopupsPage';
import { RowsPage } from './RowsPage';
import { TvPage } from './TvPage';

/** The pages of the kit, one file for each group of widgets. */
export const kitPages: { name: string; Page: ComponentType }[] = [
  { name: 'Basics', Page: BasicsPage },
  { name: 'Fields', Page: FieldsPage },
  { name: 'Frames and lists', Page: FramesPage },
  { name: 'Headers', Page: HeadersPage },
  { name: 'Forms', Page: FormsPage },
  { name: 'Rows', Page: RowsPage },
  { name: 'Popups', Page: PopupsPage },
  { name: 'Dates', Page: DatesPage },
  { name: 'Filters and choices', Page: FiltersPage },
  { name: 'Photos and pages', Page: MediaPage },
  { name: 'TV', Page: TvPage },
  { name: 'Pictures', Page: PicturesPage },
];
