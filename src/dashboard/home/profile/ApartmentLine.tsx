import { StyleSheet, View } from 'react-native';

import type { HomeSectionProps } from '@/core/residents/homeSection';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { apmtIdMapSelector } from '@/core/store/room';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

/** Where the resident lives. */
export function ApartmentLine({ residentId }: HomeSectionProps) {
  const apartment = useAppSelector(
    ({ resident, room }) => apmtIdMapSelector(room)[residentSelector(resident, residentId)?.room_id ?? ''],
  );
  if (!apartment) return null;
  const edit = () =>
    navigateTo('ROOMS', {
      room_id: apartment.id,
      screen: routeNames.EDIT_APARTMENT_NAVIGATOR,
      params: { screen: routeNames.EDIT_APARTMENT_INDEX },
    });
  return (
    <View style={styles.line}>
      <View style={styles.tile}>
        <MirunImage source={appImages.apartment_fill} tintColor={colors.ochre_3} style={styles.glyph} />
      </View>
      <MirunText numberOfLines={1} role="heading" style={[textStyles.person, styles.number]}>
        {apartment.number}
      </MirunText>
      <TextButton title="Edit" onPress={edit} style={styles.edit} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  tile: {
    width: 48,
    height: 48,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.ochre_9,
  },
  glyph: { width: 28, height: 28 },
  number: { flexShrink: 1 },
  edit: { alignSelf: 'center' },
});
