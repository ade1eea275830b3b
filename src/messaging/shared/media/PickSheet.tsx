import { FlatList, StyleSheet, View } from 'react-native';

import { MirunBottomSheet } from '@/ui/popups/MirunBottomSheet';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import type { MediaType } from './media.logic';
import { mediaTile } from './mediaTile';
import { MirunGalleryItem } from './MirunGalleryItem';
import { Refusal } from './Refusal';
import type { useLibrary } from './useLibrary';
import type { useMediaSheet } from './useMediaSheet';

interface Props {
  type: MediaType;
  sheet: ReturnType<typeof useMediaSheet>;
  library: ReturnType<typeof useLibrary>;
  onClose: () => void;
}

/** The phone's newest pictures to tap, its camera, and the way to all that it has. */
export function PickSheet({ type, sheet, library: { access, assets, openSettings }, onClose }: Props) {
  const title = type === 'photos' ? 'Photos' : 'Videos';
  const picked = Object.keys(sheet.selection).length > 0;
  return (
    <MirunBottomSheet isVisible onBackdropPress={onClose} accessibilityLabel={title}>
      <View style={styles.top}>
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {title}
        </MirunText>
        <MirunPressable
          disabled={!access}
          onPress={sheet.openMediaLibrary}
          style={[styles.link, access ? null : styles.off]}
        >
          <MirunText style={textStyles.link}>{`View all ${type} >`}</MirunText>
        </MirunPressable>
      </View>
      <View style={styles.strip}>
        <MirunPressable onPress={() => void sheet.openCamera()} style={[mediaTile.tile, styles.camera]}>
          <MirunImage source={appImages.capture_video} tintColor={colors.winter_green_3} style={styles.icon} />
          <MirunText type="medium" style={styles.label}>
            {type === 'photos' ? 'Take Photo' : 'Record Video'}
          </MirunText>
        </MirunPressable>
        {access ? (
          <FlatList
            horizontal
            showsHorizontalScrollIndicator={false}
            data={assets}
            keyExtractor={({ id }) => String(id)}
            contentContainerStyle={styles.items}
            renderItem={({ item }) => (
              <MirunGalleryItem
                type={type}
                item={item}
                count={sheet.selection[item.id]?.count}
                itemHandler={sheet.itemSelectHandler}
              />
            )}
          />
        ) : (
          <MirunText style={[textStyles.body, styles.refused]}>
            VelmoraTV doesn&apos;t have access to photos and videos (also music and audio if present).{'\n'}
            <MirunText style={textStyles.strong}>Go to Settings to update access.</MirunText>
          </MirunText>
        )}
      </View>
      <View style={styles.foot}>
        {access ? null : <MirunButton title="Go to Settings" onPress={openSettings} />}
        {access && picked ? (
          <MirunButton title={type === 'photos' ? 'Send Photo' : 'Send Video'} onPress={sheet.sendSelected} />
        ) : null}
      </View>
      {sheet.refusal ? <Refusal text={sheet.refusal} onClose={() => sheet.refuse('')} /> : null}
    </MirunBottomSheet>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  link: { minHeight: 44, justifyContent: 'center' },
  off: { opacity: 0.5 },
  strip: { flexDirection: 'row', gap: 8, marginTop: 12 },
  camera: { width: 96, height: 96, gap: 4, backgroundColor: colors.teal_8 },
  icon: { width: 32, height: 32 },
  label: { ...textStyles.label, color: colors.winter_green_3, textAlign: 'center' },
  items: { gap: 8 },
  refused: { flex: 1 },
  foot: { minHeight: 52, marginTop: 16 },
});
