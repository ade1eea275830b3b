import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { BorderScreen } from '@/ui/frames/BorderScreen';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { CommunityTexts, useCommunityTexts } from './CommunityTexts';

export function SetupInstructionsScreen() {
  const texts = useCommunityTexts();
  const navigation = useNavigation();
  return (
    <BorderScreen showVersion loading={!texts}>
      <MirunHeading style={styles.heading}>Community Subscription</MirunHeading>
      <CommunityTexts texts={texts} />
      <MirunButton title="Go Back" kind="quiet" style={styles.button} onPress={navigation.goBack} />
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
  button: { marginTop: 32 },
});
