import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

const TEXT = ' residents have not been assigned a care setting.';

/** Says how many residents are in no care setting (`useCoverage` counts them), and leads to where they get one. */
export const CoverageWarning = ({ unassigned }: { unassigned: number }) => (
  <MirunPressable
    accessibilityLabel={`${unassigned}${TEXT} Assign`}
    onPress={() => navigateTo('CARE_SETTING_MEMBER_SELECT')}
    style={[styles.card, unassigned ? styles.warning : null]}
  >
    <MirunImage
      source={appImages.exclaim}
      tintColor={unassigned ? colors.remote_3 : colors.subheading}
      style={styles.sign}
    />
    <MirunText style={[textStyles.body, styles.text]}>
      <MirunText style={textStyles.strong}>{unassigned}</MirunText>
      {TEXT}
    </MirunText>
    <View style={styles.link}>
      <MirunText style={textStyles.link}>Assign</MirunText>
      <MirunIcon name="chevron-right" size={40} width={20} height={20} iconColor={colors.winter_green_5} />
    </View>
  </MirunPressable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
  },
  warning: { borderColor: colors.remote_3, backgroundColor: colors.magenta_9 },
  sign: { width: 24, height: 24 },
  text: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
