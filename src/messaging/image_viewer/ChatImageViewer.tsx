import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

const CELL = 160;
const nothing = { cameraImage: null, cameraImages: undefined, selCameraImageIds: undefined, submitImg: false };

/** Shows what was taken or picked for a chat once more. Whoever opened it sends what it leaves in the store. */
export function ChatImageViewer() {
  const { goBack } = useNavigation();
  const { source } = useRouteParams('RESIDENT_CHAT_IMAGE');
  const { cameraImage, cameraImages, selCameraImageIds } = useAppSelector(
    ({ navigation }) => navigation.chat ?? nothing,
  );
  const [sent, setSent] = useState(false);
  useEffect(() => () => void dispatch(navigationActions.setChat(nothing)), []);

  const one = source === 'camera';
  const images = cameraImages ?? [];
  const chosen = selCameraImageIds ?? [];
  const toggle = (id: number) => {
    const others = chosen.filter((other) => other !== id);
    if (others.length === chosen.length && chosen.length >= envConfig.maxChatImageCount) return;
    dispatch(
      navigationActions.setChat({ selCameraImageIds: others.length < chosen.length ? others : [...chosen, id] }),
    );
  };
  const send = () => {
    setSent(true);
    dispatch(navigationActions.setChat({ submitImg: true }));
  };
  return (
    <Screen dark goBack>
      <PageColumn>
        {one ? (
          <MirunImage
            source={cameraImage ? { uri: cameraImage.uri } : undefined}
            accessibilityLabel="Photo"
            style={styles.whole}
          />
        ) : (
          <>
            <MirunText role="heading" style={textStyles.section}>
              {`Maximum ${envConfig.maxChatImageCount} images can be selected`}
            </MirunText>
            <ListItemSeparator />
            {images.length ? null : <MirunText style={textStyles.message}>No photo available</MirunText>}
            <View style={styles.grid}>
              {images.map(({ id, uri }, index) => (
                <MirunPressable
                  key={id}
                  role="checkbox"
                  aria-checked={chosen.includes(id)}
                  accessibilityLabel={`Photo ${index + 1}`}
                  onPress={() => toggle(id)}
                >
                  <MirunImage source={{ uri }} style={styles.cell} />
                  {chosen.includes(id) ? (
                    <MirunImage source={appImages.check_outline} tintColor={colors.teal} style={styles.mark} />
                  ) : null}
                </MirunPressable>
              ))}
            </View>
          </>
        )}
        <MirunButton title="Send" disabled={sent || (!one && chosen.length === 0)} onPress={send} />
        <MirunButton title="Cancel" kind="quiet" disabled={sent} onPress={goBack} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  whole: { width: '100%', height: 400 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: CELL, height: CELL },
  mark: { position: 'absolute', top: 8, right: 8, width: 24, height: 24 },
});
