/*
 * Switches between the gallery pages with a row of buttons, one for each entry of kitPages. The
 * index of the open page is the only state; it picks the component to render and the button drawn
 * as main.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { kitPages } from './kitPages';

/** Every widget in its states, for those who build the app. */
export function KitScreen() {
  const [open, setOpen] = useState(0);
  // The index comes from the map over the same list, so it stays in range as long as the list has
  // at least one page. Switching changes the component type, so React unmounts the old page and
  // its state is gone.
  const Page = kitPages[open]!.Page;
  return (
    <Screen hideHeader>
      <PageColumn>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {kitPages.map(({ name }, index) => (
            <MirunButton
              key={name}
              title={name}
              type="xsmall"
              kind={index === open ? 'main' : 'quiet'}
              onPress={() => setOpen(index)}
              style={{ width: 'auto', minWidth: 0, paddingHorizontal: 12 }}
            />
          ))}
        </View>
        <Page />
      </PageColumn>
    </Screen>
  );
}
