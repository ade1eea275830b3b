import type { ComponentType } from 'react';

import { BasicsPage } from './BasicsPage';
import { FieldsPage } from './FieldsPage';
import { FramesPage } from './FramesPage';
import { PicturesPage } from './PicturesPage';

/** The pages of the kit, one file for each group of widgets. */
export const kitPages: { name: string; Page: ComponentType }[] = [
  { name: 'Basics', Page: BasicsPage },
  { name: 'Fields', Page: FieldsPage },
  { name: 'Frames and lists', Page: FramesPage },
  { name: 'Pictures', Page: PicturesPage },
];
