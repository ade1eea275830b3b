/*
 * Demonstrates what frames other content: a dialog, a toast, rows to choose from and a long list
 * with a submit button. The dialog is open or shut by one flag, which the backdrop and both of its
 * buttons set back to false. The long list is controlled by the page: a press reports a row and
 * whether it is now selected, and the updated choice goes back in as selectedItems.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { MirunModal } from '@/ui/frames/MirunModal';
import { MirunToast } from '@/ui/frames/MirunToast';
import { ListItem } from '@/ui/lists/ListItem';
import { MultiListScreen } from '@/ui/lists/MultiListScreen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

/**
 * Built once when the module loads, so the list receives the same array on each render.
 */
const residents = Array.from({ length: 5000 }, (_, id) => ({ id, name: `Resident ${id + 1}` }));

export function FramesPage() {
  const [open, setOpen] = useState(false);
  const [chosen, setChosen] = useState<{ id: string | number }[]>([{ id: 1 }]);
  // Works on the latest choice rather than the one from the last render, so quick presses in a row
  // are not lost. Starting from id 1, pressing 7 with true gives 1 and 7, and pressing 1 with
  // false then leaves 7. Adding does not look for duplicates, so true must be reported only for a
  // row not yet chosen. Ids are compared strictly: '1' does not remove 1.
  const press = (id: string | number, selected: boolean) =>
    setChosen((all) => (selected ? [...all, { id }] : all.filter((one) => one.id !== id)));
  return (
    <>
      <Sample title="Dialog">
        <MirunButton title="Open a Dialog" onPress={() => setOpen(true)} />
        <MirunModal isVisible={open} onBackdropPress={() => setOpen(false)} accessibilityLabel="Exit without saving?">
          <MirunText style={textStyles.dialogHeading}>Exit without saving?</MirunText>
          <MirunText style={textStyles.message}>The changes you’ve made will be lost.</MirunText>
          <View style={{ gap: 8, marginTop: 24 }}>
            <MirunButton title="Exit" onPress={() => setOpen(false)} />
            <MirunButton title="Cancel" kind="quiet" onPress={() => setOpen(false)} />
          </View>
        </MirunModal>
      </Sample>
      <Sample title="Toast">
        <View style={{ height: 120 }}>
          <MirunToast heading="Connection Lost" body="Trying to reconnect" style={{ bottom: 16 }} />
        </View>
      </Sample>
      <Sample title="Rows to choose from">
        <Card rows>
          <ListItem id={1} title="Every day" radioButton selected />
          <ListItem id={2} title="Every week" radioButton sideTitle="Monday" />
          <ListItem id={3} title="Never" radioButton disabled />
          <ListItem id={4} title="Chime" preview selected />
          <ListItem id={5} title="Repeat after" enableTextBox texbBoxText="15" numberOnly />
        </Card>
      </Sample>
      <Sample title="5,000 rows">
        <View style={{ height: 600 }}>
          <MultiListScreen
            title="Residents"
            desc="Who receives it?"
            items={residents}
            selectedItems={chosen}
            disabledItems={[{ id: 3 }]}
            onPress={press}
            onSubmit={() => setChosen([])}
          />
        </View>
      </Sample>
    </>
  );
}
