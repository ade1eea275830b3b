import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { appImages, type ImageName } from '../theme/appImages';
import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { MirunImage } from '../widgets/MirunImage';
import { Clipped, MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';

/** A bar whose ends line up with the page below it. */
export function HeaderBar({ height, children }: { height: number; children: ReactNode }) {
  const margin = useSizeClass() === 'xs' ? 16 : 24;
  return (
    <View style={[styles.bar, { height, paddingHorizontal: margin }]}>
      <Clipped value={true}>{children}</Clipped>
    </View>
  );
}

type MenuButtonProps = {
  icon: ImageName;
  /** For screen readers. */
  label: string;
  testID: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const MenuButton = ({ icon, label, testID, onPress, style, children }: MenuButtonProps) => (
  <MirunPressable accessibilityLabel={label} testID={testID} style={styles.pressArea} onPress={onPress}>
    <View style={[styles.button, style]}>
      <MirunImage source={appImages[icon]} tintColor={colors.black} style={styles.icon} />
      {children}
    </View>
  </MirunPressable>
);

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.light_ochre_10,
    borderBottomWidth: 1,
    borderColor: colors.light_ochre_7,
    ...commonStyles.boxShadow,
  },
  // Large enough for a finger, while the picture stays at the page's edge.
  pressArea: { width: 48, height: 48, marginRight: -4, alignItems: 'center', justifyContent: 'center' },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 22, height: 22 },
});
