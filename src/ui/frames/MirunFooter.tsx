/*
 * Draws a full-width strip with a Back button that returns to the previous screen; it must stand
 * inside React Navigation's container, where `useNavigation` finds its object.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { MirunButton } from '../widgets/MirunButton';

export function MirunFooter() {
  const navigation = useNavigation();
  return (
    <View style={{ width: '100%', padding: 16, paddingBottom: 50 }}>
      <MirunButton
        title="Back"
        kind="quiet"
        testID="mirunFooterBackBtn"
        onPress={() => navigation.goBack()}
        style={{ width: '100%', maxWidth: 350, alignSelf: 'center' }}
      />
    </View>
  );
}
