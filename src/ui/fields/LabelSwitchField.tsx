import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { InfoButton } from '../widgets/InfoButton';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunText } from '../widgets/MirunText';
import { testId } from '../widgets/testId';
import { useSizeClass } from '../widgets/useSizeClass';
import { MirunSwitch } from './MirunSwitch';

type Props = {
  labelText: string;
  /** A word for the state, such as "ENABLED". */
  linkText?: string;
  value?: boolean;
  disabled?: boolean;
  onPress?: (on: boolean) => void;
  /** Stays pressable while the row is disabled: it may say why. */
  infoVisible?: boolean;
  onInfoPress?: () => void;
  topSeparator?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A settings row with a switch. */
export const LabelSwitchField = memo(function LabelSwitchField(props: Props) {
  const {
    labelText,
    linkText,
    value,
    disabled = false,
    onPress,
    infoVisible,
    onInfoPress,
    topSeparator,
    testID,
    style,
  } = props;
  const phone = useSizeClass() === 'xs';
  const id = (prefix: string, plain: string) => testId(testID && `${prefix}_${testID}`, plain);
  return (
    <>
      {topSeparator ? <ListItemSeparator style={styles.separator} /> : null}
      <View style={[styles.row, style]} testID={id('labelLinkFld', 'labelLinkFld')}>
        <View style={[styles.left, { paddingRight: phone ? 8 : 12 }]}>
          <MirunText
            type="semibold"
            testID={id('labelLink', 'labelLinkText')}
            style={[styles.text, { color: disabled ? colors.mediumgrey : colors.gray_1 }]}
          >
            {labelText}
          </MirunText>
        </View>
        <View style={[styles.right, { paddingRight: phone ? 5 : 15 }]}>
          {infoVisible ? (
            <InfoButton size={14} label={labelText} onPress={onInfoPress} testID={`info_${labelText}`} />
          ) : null}
          {linkText ? (
            <MirunText
              type="semibold"
              testID={id('labelLinkVal', 'labelLinkTextVal')}
              style={[styles.text, { color: disabled ? colors.mediumgrey : colors.gray_2 }]}
            >
              {linkText}
            </MirunText>
          ) : null}
          <MirunSwitch
            value={value}
            disabled={disabled}
            toggleSwitch={onPress}
            testID={`toggleRem_${testID ?? ''}`}
            accessibilityLabel={labelText}
          />
        </View>
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  separator: { width: '95%', alignSelf: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 2,
    paddingVertical: 5,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  left: { flex: 1, paddingVertical: 16, paddingLeft: 16 },
  right: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  text: { fontSize: 16, lineHeight: 24 },
});
