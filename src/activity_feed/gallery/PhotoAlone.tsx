import { PinchZoom } from '@/ui/media/PinchZoom';
import { MirunImage } from '@/ui/widgets/MirunImage';

/** A photo as wide as the window, to look closer. */
export const PhotoAlone = ({ uri, onPress }: { uri: string; onPress: () => void }) => (
  <PinchZoom onSingleTap={onPress}>
    <MirunImage source={{ uri }} style={{ width: '100%', aspectRatio: 16 / 9 }} accessibilityLabel="Photo" />
  </PinchZoom>
);
