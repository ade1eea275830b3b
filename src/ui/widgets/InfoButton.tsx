import { appImages } from '../theme/appImages';
import { MirunImage } from './MirunImage';
import { MirunPressable, pressRoom, PressRoom } from './pressables';

type Props = { size?: number; onPress?: () => void; testID?: string; imageTestID?: string; label: string };

/** The small "i" beside a label; its press area is larger than its picture. */
export function InfoButton({ size = 16, onPress, testID, imageTestID, label }: Props) {
  const [slop] = pressRoom(size);
  return (
    <MirunPressable
      onPress={onPress}
      role="button"
      accessibilityLabel={`About ${label}`}
      testID={testID}
      hitSlop={slop}
      style={{ width: size, height: size }}
    >
      <PressRoom width={size} />
      <MirunImage source={appImages.info_v2} style={{ width: size, height: size }} testID={imageTestID} />
    </MirunPressable>
  );
}
