import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { clientApi } from '@/core/api/clientApi';
import { useAppSelector } from '@/core/store/appStore';
import { MirunModal } from '@/ui/frames/MirunModal';
import { CheckBoxItem } from '@/ui/lists/CheckBoxItem';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

/** Lets staff leave the recent chats of all residents of the communities they choose. */
export function RecentsRemoval() {
  const communities = useAppSelector(({ user }) => user.profile?.facilities) ?? [];
  const offered = useAppSelector(({ user }) => !user.facilityConfig?.show_dth_setup?.show);
  const [selected, setSelected] = useState<string[]>([]);
  const [open, setOpen] = useState(false);
  const only = communities.length === 1 ? communities[0] : undefined;
  if (!offered) return null;

  const start = () => {
    if (only) setSelected([only.id]);
    setOpen(true);
  };
  const remove = () => {
    setOpen(false);
    if (selected.length) void clientApi.removeFromResidentRecents(selected);
  };
  return (
    <>
      <MirunButton title="Remove me from all resident recents" kind="link" onPress={start} />
      <MirunModal isVisible={open} onBackdropPress={() => setOpen(false)} accessibilityLabel="Remove from Recents">
        <ScrollView contentContainerStyle={styles.content}>
          <MirunText style={textStyles.message}>
            {only
              ? `Remove yourself from all resident recents in ${only.name} Community?`
              : 'Remove yourself from all resident recents in the following communities.'}
          </MirunText>
          {only
            ? null
            : [...communities]
                .sort((a, b) => a.name.localeCompare(b.name))
                .map(({ id, name }) => (
                  <CheckBoxItem
                    key={id}
                    id={id}
                    name={name}
                    selected={selected.includes(id)}
                    onValueChange={(_, on) =>
                      setSelected([...selected.filter((other) => other !== id), ...(on ? [id] : [])])
                    }
                  />
                ))}
        </ScrollView>
        <View style={styles.buttons}>
          <MirunButton title="Remove from Recents" onPress={remove} />
          <MirunButton title="Cancel" kind="quiet" onPress={() => setOpen(false)} />
        </View>
      </MirunModal>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  buttons: { gap: 8, marginTop: 24 },
});
