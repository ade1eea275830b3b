/*
 * Draws one row: the texts, which take up the free width, and a switch after them. It keeps no
 * state, so the caller has to answer `onValueChange` with a new `value`. The title doubles as the
 * accessibility label of the switch and of the info button.
 */
import { StyleSheet, View } from 'react-native';

import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Chip } from '@/ui/widgets/Chip';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunText } from '@/ui/widgets/MirunText';

interface Props {
  title: string;
  /** A few words above the title. */
  type?: string;
  /**
   * Takes effect only together with `type`, as the info button sits in the caption line that
   * `type` opens.
   */
  onInfoPress?: () => void;
  /** Still being tried out. */
  badge?: boolean;
  description?: string;
  value: boolean;
  disabled?: boolean;
  onValueChange: (on: boolean) => void;
}

/** A switch of the feed with what it means. */
export const MirunActivitySettingItem = (props: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      {props.type ? (
        <View style={styles.caption}>
          <MirunText style={styles.type}>{props.type}</MirunText>
          {props.onInfoPress ? <InfoButton label={props.title} onPress={props.onInfoPress} /> : null}
        </View>
      ) : null}
      <MirunText style={textStyles.card}>{props.title}</MirunText>
      {props.badge ? <Chip text="Beta" color="water_4" /> : null}
      {props.description ? (
        <MirunText style={[textStyles.body, styles.description]}>{props.description}</MirunText>
      ) : null}
    </View>
    <MirunSwitch
      value={props.value}
      disabled={props.disabled}
      toggleSwitch={props.onValueChange}
      accessibilityLabel={props.title}
    />
  </View>
);

/**
 * `flex: 1` lets long texts wrap beside the switch instead of pushing it out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  type: { fontSize: 12, lineHeight: 16, color: colors.gray_2 },
  description: { color: colors.gray_2 },
});
