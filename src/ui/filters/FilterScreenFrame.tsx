import { PageColumn } from '../frames/PageColumn';
import { Screen } from '../frames/Screen';
import { useSizeClass } from '../widgets/useSizeClass';
import { FilterButtons, MultiSelect, type MultiSelectProps } from './MultiSelect';

/** Every filter screen: the tree, and its buttons on the windows where the tree has none. */
export function FilterScreenFrame({ onGoBack, ...tree }: MultiSelectProps & { onGoBack?: () => void }) {
  const size = useSizeClass();
  return (
    <Screen headerTitle="Filter" goBack onGoBack={onGoBack} dark>
      <PageColumn style={{ gap: 0, paddingTop: 0 }}>
        {size === 'xs' || size === 'sm' ? null : <FilterButtons onClear={tree.onClear} onSubmit={tree.onSubmit} />}
        <MultiSelect {...tree} />
      </PageColumn>
    </Screen>
  );
}
