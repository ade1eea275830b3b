/*
 * Shows the newest picture of the TV on black, to be zoomed with the fingers. It asks for no
 * pictures itself: the address comes from the store, so the image changes when the session stores
 * a new one.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { PinchZoom } from '@/ui/media/PinchZoom';
import { colors } from '@/ui/theme/colors';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';

import { useLatestFrame } from './useLatestFrame';

/** The latest picture of the TV, large. */
export function ImagePreviewScreen() {
  const { goBack } = useNavigation();
  const uri = useLatestFrame();
  const height = useAppSelector(({ layout }) => layout.height);
  return (
    <View style={styles.screen}>
      <PinchZoom>
        <MirunImage source={{ uri }} accessibilityLabel="The TV" style={{ width: '100%', height }} />
      </PinchZoom>
      <View style={styles.close}>
        <MirunIcon name="close" size={48} accessibilityLabel="Close" onPress={goBack} />
      </View>
    </View>
  );
}

/**
 * The close button lies outside the zoomed part and keeps its place while the picture grows.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.black },
  close: { position: 'absolute', top: 40, right: 8 },
});
