/*
 * Draws a settings row from its props alone, without a form or state of its own: the owner passes
 * the chosen values and reacts to the press. The values are gathered into one list that feeds both
 * the visible lines and the spoken label. `memo` compares props shallowly, so a parent that passes
 * a fresh `linkTexts` array or `onPress` on each render has the row drawn again.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ErrorText } from '../fields/ErrorText';
import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { InfoButton } from '../widgets/InfoButton';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { testId } from '../widgets/testId';
import { useSizeClass } from '../widgets/useSizeClass';

type Props = {
  labelText: string;
  /** One value line, or several. */
  linkText?: string;
  linkTexts?: string[];
  rightLinkText?: string;
  onPress?: () => void;
  /**
   * Giving a handler is what makes the info button appear; there is no separate switch as in
   * `FieldLabel`.
   */
  onInfoPress?: () => void;
  disabled?: boolean;
  warning?: boolean;
  /**
   * Shown as soon as it is set, since the row knows nothing of a form's touched fields.
   */
  errMsg?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A settings row: label, chosen values and a chevron; the whole row opens the screen where the value is chosen. */
export const LabelLinkField = memo(function LabelLinkField(props: Props) {
  const {
    labelText,
    linkText,
    linkTexts = [],
    rightLinkText,
    onPress,
    onInfoPress,
    disabled = false,
    warning,
    errMsg,
    testID,
    style,
  } = props;
  const iconSize = useSizeClass() === 'xs' ? 70 : 80;
  // For the testID `zone`, the prefix `labelLinkVal` gives `labelLinkVal_zone`; without a testID
  // the plain name is passed alone. The value lines all share one id, so a test must tell them
  // apart by their text.
  const id = (prefix: string, plain: string) => testId(testID && `${prefix}_${testID}`, plain);
  // A warning goes before `disabled`: a disabled row with a warning has a grey label but magenta
  // values.
  const valueColor = warning ? colors.magenta_5 : disabled ? colors.mediumgrey : colors.link_text;
  // `linkText` comes first: `A` with `['B', 'C']` gives A, B, C, and an empty one is left out.
  // Each value is also its line's React key, so two equal values would clash.
  const values = linkText ? [linkText, ...linkTexts] : linkTexts;
  // The spoken label skips what is missing: `Language` with the value `English` and no error reads
  // `Language, English`.
  return (
    <MirunPressable
      style={[styles.card, style]}
      disabled={disabled}
      holdsButtons={Boolean(onInfoPress)}
      onPress={onPress}
      role="button"
      accessibilityLabel={[labelText, ...values, errMsg].filter(Boolean).join(', ')}
    >
      <View style={styles.texts} testID={id('labelLinkFld', 'labelLinkFld')}>
        <View style={styles.labelRow}>
          <MirunText
            type="medium"
            style={[styles.label, disabled ? { color: colors.mediumgrey } : null]}
            testID={id('labelLink', 'labelLinkText')}
          >
            {labelText}
          </MirunText>
          {onInfoPress ? <InfoButton label={labelText} onPress={onInfoPress} testID={`info_${labelText}`} /> : null}
        </View>
        {values.map((value) => (
          <MirunText
            key={value}
            type="semibold"
            style={[styles.value, { color: valueColor }]}
            testID={id('labelLinkVal', 'labelLinkTextVal')}
          >
            {value}
          </MirunText>
        ))}
      </View>
      {rightLinkText ? (
        <MirunText type="semibold" style={styles.rightText}>
          {rightLinkText}
        </MirunText>
      ) : null}
      <MirunIcon
        name="chevron-right"
        size={iconSize}
        width={40}
        height={40}
        iconColor={colors.teal}
        testID={id('labelLinkArr', 'labelLinkArr')}
      />
      {errMsg ? (
        <View style={styles.error}>
          <ErrorText text={errMsg} />
        </View>
      ) : null}
    </MirunPressable>
  );
});

/**
 * `flexWrap` and the error's full width put the error on a line of its own below the rest.
 * `minWidth: 0` lets long texts shrink instead of pushing the chevron out of the row.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    minHeight: 64,
    paddingVertical: 12,
    paddingLeft: 16,
    paddingRight: 8,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
    ...commonStyles.boxShadow,
  },
  texts: { flex: 1, minWidth: 0 },
  labelRow: { flexDirection: 'row', alignItems: 'center', gap: 8, zIndex: 1 },
  label: { flexShrink: 1, color: colors.subheading, fontSize: 16, lineHeight: 24 },
  value: { fontSize: 20, lineHeight: 28 },
  error: { width: '100%' },
  rightText: { color: colors.winter_green_5, fontSize: 16, lineHeight: 24 },
});
