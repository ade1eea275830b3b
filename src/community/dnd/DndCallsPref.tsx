import { useNavigation } from '@react-navigation/native';

import { briefly, tell } from '@/core/dialogs/tell';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';

/** Who may call residents although they are not to be disturbed. Each press is kept at once, however one leaves. */
export function DndCallsPref() {
  const { goBack } = useNavigation();
  const { dndPrefs = [], selectedDndCallPref: chosen = [] } =
    useAppSelector(({ navigation }) => navigation.facilityPrefs) ?? {};
  const press = (id: string | number, selected?: boolean) => {
    if (!selected && chosen.length === 1)
      return tell('Error!!!', 'Atleast one preference is mandatory.', { type: 'error', ...briefly });
    const others = chosen.filter((caller) => caller.id !== id);
    const added = selected ? dndPrefs.filter((caller) => caller.id === id) : [];
    dispatch(navigationActions.setFacilityPrefs({ selectedDndCallPref: [...others, ...added] }));
  };
  return (
    <Screen dark headerTitle="Manage Community">
      <MultiListScreenV2
        title="DND Preference"
        items={dndPrefs}
        selectedItems={chosen}
        OnFilterSelect={press}
        onSubmit={goBack}
        emptyText="No Categories found Found"
        topLineSeperator
        bottomLineSeperator
        dark
      />
    </Screen>
  );
}
