import type { Group } from '@/core/records/community';
import { sortedByName } from '@/core/text/naturalOrder';

const categories = [
  { id: 'publicGroups', name: 'Public Groups' },
  { id: 'privateGroups', name: 'Private Groups' },
  { id: 'careSettings', name: 'Care Settings' },
];

const categoryOf = ({ care_setting, chat }: Group) =>
  care_setting ? 'careSettings' : chat ? 'publicGroups' : 'privateGroups';

/** The community's groups as the filter screens offer them, from A to Z. */
export const groupCategories = (groups: readonly Group[]) =>
  categories.map((category) => ({
    ...category,
    children: sortedByName(groups.filter((group) => categoryOf(group) === category.id)).map(({ id, name = '' }) => ({
      id,
      name,
    })),
  }));
