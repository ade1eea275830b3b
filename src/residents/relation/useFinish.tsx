import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { handleNavigationGuard } from '@/accounts/shared/navigationGuard';
import { clientApi } from '@/core/api/clientApi';
import { navigateTo } from '@/core/routes/navigateTo';
import { session } from '@/core/session/session';
import { useAppSelector } from '@/core/store/appStore';
import { MirunModal } from '@/ui/frames/MirunModal';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';

/** Ends the questions: back on the resident's home, or with the card that closes the first set-up. */
export function useFinish(ctx: 'res' | undefined) {
  const installed = useAppSelector(({ user }) => user.isSwitchSetupCompleteInThisFlow);
  const [complete, setComplete] = useState(false);
  const finish = () => {
    if (ctx !== 'res' || installed) return setComplete(true);
    navigateTo('RESIDENT_INDEX');
    void clientApi.profileSetupComplete();
  };
  return { finish, completion: <CompletionCard visible={complete} /> };
}

function CompletionCard({ visible }: { visible: boolean }) {
  const [loading, setLoading] = useState(false);
  const goOn = async () => {
    setLoading(true);
    await clientApi.profileSetupComplete();
    session.updateUser({ firstTime: false });
    await handleNavigationGuard();
  };
  return (
    <MirunModal isVisible={visible} containerStyle={styles.card} accessibilityLabel="Your Profile is Complete">
      <MirunIcon name="check-circle" size={128} width={64} height={64} iconColor={colors.winter_green_5} />
      <MirunText style={[textStyles.dialogHeading, styles.heading]} role="heading">Your Profile is Complete</MirunText>
      <MirunButton title="Continue" loading={loading} style={styles.button} onPress={goOn} />
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 16 },
  heading: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
