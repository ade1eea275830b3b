import { colors } from '../theme/colors';
import { MirunIcon } from './MirunIcon';

/** Closes the dialog or notice in whose corner it stands. */
export const CloseIcon = ({ onPress, testID }: { onPress?: () => void; testID?: string }) => (
  <MirunIcon
    name="close"
    size={48}
    width={44}
    height={44}
    iconColor={colors.gray_1}
    testID={testID}
    accessibilityLabel="Close"
    onPress={onPress}
  />
);
