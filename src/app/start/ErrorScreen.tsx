import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { signOut } from '@/core/session/signOut';
import { useAppSelector } from '@/core/store/appStore';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { StateSign } from '@/ui/widgets/StateSign';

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
        <StateSign failed />
        <MirunText type="medium" role="alert" style={styles.text}>
          {text}
        </MirunText>
        <MirunButton title="Logout" style={styles.button} onPress={leave} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  text: { fontSize: 18, lineHeight: 26, color: colors.remote_3, textAlign: 'center' },
  button: { width: 250, alignSelf: 'center', borderRadius: 20, padding: 15 },
});
