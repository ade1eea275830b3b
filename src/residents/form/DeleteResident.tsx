import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { MirunModal } from '@/ui/frames/MirunModal';
import { MirunTextLink } from '@/ui/text/MirunTextLink';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

const WORD = 'DELETE';

/** Deletes the resident after the word for it was typed. */
export function DeleteResident({ name, onDelete }: { name: string; onDelete: () => void }) {
  const [open, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const phone = useSizeClass() === 'xs';
  const close = () => {
    setTyped('');
    setOpen(false);
  };
  const button = phone ? styles.wide : styles.half;
  return (
    <>
      <MirunTextLink onPress={() => setOpen(true)} style={styles.link} testID="deleteResident">
        Delete Resident
      </MirunTextLink>
      <MirunModal isVisible={open} onBackdropPress={close} accessibilityLabel="Delete this resident?">
        <ScrollView keyboardShouldPersistTaps="handled">
          <MirunText role="heading" style={textStyles.dialogHeading}>
            Delete this resident?
          </MirunText>
          <MirunText style={[textStyles.message, styles.text]}>
            {`This will permanently delete ${name}'s message history and photos. This cannot be undone.\n\nAny unresolved Assist Requests will be moved to the Resolved Requests tab.\n\nIf you are sure you want to delete ${name}, type DELETE in the box below and press Delete.`}
          </MirunText>
          <MirunTextbox
            // A phone's keyboard would hide the warning.
            autoFocus={!phone}
            value={typed}
            onChangeText={setTyped}
            autoCapitalize="characters"
            autoCorrect={false}
            accessibilityLabel="Type DELETE"
            containerStyle={styles.box}
          />
        </ScrollView>
        <View style={[styles.buttons, phone ? null : styles.beside]}>
          <MirunButton title="Cancel" kind="quiet" onPress={close} style={button} />
          <MirunButton
            title="Delete"
            kind="danger"
            disabled={typed !== WORD}
            onPress={() => {
              close();
              onDelete();
            }}
            style={button}
          />
        </View>
      </MirunModal>
    </>
  );
}

const styles = StyleSheet.create({
  link: { ...textStyles.link, color: colors.remote_3 },
  text: { marginVertical: 16 },
  box: { marginHorizontal: 0 },
  buttons: { gap: 12, marginTop: 12 },
  beside: { flexDirection: 'row' },
  wide: { width: '100%' },
  half: { flex: 1, minWidth: 0 },
});
