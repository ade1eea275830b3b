/*
 * Lets the user check the person before anything is linked. The resident comes from the store,
 * where the code lookup put it, and pressing Connect hands over to useConnectAndCreate, which
 * reads the code and email from the store as well. The hook also does the moving on after success;
 * a refusal comes back as the error shown here, and Connect can be pressed again.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { ResidentPicture } from '@/residents/shared/ResidentPicture';
import { ErrorText } from '@/ui/fields/ErrorText';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { useConnectAndCreate } from './useConnectAndCreate';

/** Shows whom the code leads to before it connects. */
export function SetupProfileLiteScreen() {
  // Must be set before this screen opens; SetupOTPSelectScreen does so just before it navigates
  // here.
  const resident = useAppSelector(({ navigation }) => navigation.connectResident);
  const { connectAndCreate, loading, error } = useConnectAndCreate();
  const navigation = useNavigation();
  return (
    <BorderScreen showVersion loading={loading}>
      <MirunText style={styles.heading}>{'The code you entered will connect you with: '}</MirunText>
      <ResidentPicture resident={resident} size={167} />
      <MirunText style={[textStyles.person, styles.name]} role="heading">
        {resident?.name}
      </MirunText>
      <ErrorText text={error} />
      <View style={styles.buttons}>
        <MirunButton title="Connect" onPress={connectAndCreate} />
        <MirunButton title="Cancel" kind="quiet" onPress={navigation.goBack} />
      </View>
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  heading: { ...textStyles.message, textAlign: 'center', marginBottom: 24 },
  name: { textAlign: 'center', marginVertical: 16 },
  buttons: { gap: 12, marginTop: 16 },
});
