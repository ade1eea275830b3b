import type { ComponentType } from 'react';

import { BasicsPage } from './BasicsPage';
import { FieldsPage } from './FieldsPage';
import { FormsPage } from './FormsPage';
import { FramesPage } from './FramesPage';
import { PicturesPage } from './PicturesPage';
import { PopupsPage } from './PopupsPage';
import { RowsPage } from './RowsPage';

/** The pages of the kit, one file for each group of widgets. */
export const kitPages: { name: string; Page: ComponentType }[] = [
  { name: 'Basics', Page: BasicsPage },
  { name: 'Fields', Page: FieldsPage },
  { name: 'Frames and lists', Page: FramesPage },
  { name: 'Forms', Page: FormsPage },
  { name: 'Rows', Page: RowsPage },
  { name: 'Popups', Page: PopupsPage },
  { name: 'Pictures', Page: PicturesPage },
];
