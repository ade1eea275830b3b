import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { signOut } from '@/core/session/signOut';
import { useAppSelector } from '@/core/store/appStore';
import { ErrorText } from '@/ui/fields/ErrorText';
import { Screen } from '@/ui/frames/Screen';
import { MirunButton } from '@/ui/widgets/MirunButton';

export function ErrorScreen() {
  const text = useAppSelector(({ user }) => user.appError);
  const [leaving, setLeaving] = useState(false);
  const leave = () => {
    setLeaving(true);
    void signOut().finally(() => setLeaving(false));
  };
  return (
    <Screen dark hideHeader loading={leaving}>
      <View style={styles.page}>
        <ErrorText text={text} />
        <MirunButton title="Logout" style={styles.button} onPress={leave} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  button: { width: 250, alignSelf: 'center', borderRadius: 20, padding: 15 },
});
