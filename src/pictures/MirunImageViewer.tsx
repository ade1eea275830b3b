import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { MirunFooter } from '@/ui/frames/MirunFooter';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

/** One picture at full size. The screen that opens it names the pictures in the store first. */
export function MirunImageViewer() {
  const { ctx = '' } = (useRoute().params ?? {}) as { ctx?: string };
  const gallery = useAppSelector(({ feature }) => feature.imgGallery[ctx]);
  const uri = gallery?.imgs[gallery.initalIndex];
  return (
    <Screen dark disableSV>
      <View style={{ flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center', padding: 16 }}>
        {uri ? (
          <MirunImage source={{ uri }} accessibilityLabel="Photo" style={{ width: '100%', height: '100%' }} />
        ) : (
          <MirunText style={textStyles.message}>This picture is no longer here.</MirunText>
        )}
      </View>
      <MirunFooter />
    </Screen>
  );
}
