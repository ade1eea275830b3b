import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppForm } from '@/ui/forms/AppForm';
import { CountedField } from '@/ui/forms/CountedField';
import { MirunMiniModal } from '@/ui/popups/MirunMiniModal';
import { MirunButton } from '@/ui/widgets/MirunButton';

interface Props {
  /** The saved name, to be changed. */
  name: string;
  edits: boolean;
  onSave: (name: string) => void;
  onClose: () => void;
}

export function NameDialog({ name: saved, edits, onSave, onClose }: Props) {
  const [name, setName] = useState(saved);
  return (
    <MirunMiniModal
      isVisible
      width={500}
      headerText={edits ? 'Edit Quick Announcement Name' : 'Name this Quick Announcement'}
    >
      <View style={styles.part}>
        <AppForm initialValues={{ name }} onSubmit={() => {}}>
          <CountedField
            autoFocus
            name="name"
            accessibilityLabel="Name"
            maxLength={20}
            onChangeText={setName}
            val={saved}
          />
        </AppForm>
      </View>
      <MirunButton
        title={edits ? 'Save Changes' : 'Create Quick Announcement'}
        testID="splAnnShrtcutSave"
        disabled={!name.trim()}
        style={styles.part}
        onPress={() => onSave(name)}
      />
      <MirunButton title="Cancel" kind="quiet" testID="splAnnShrtcutCncl" style={styles.part} onPress={onClose} />
    </MirunMiniModal>
  );
}

const styles = StyleSheet.create({ part: { marginTop: 12 } });
