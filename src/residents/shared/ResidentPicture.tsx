import type { Resident } from '@/core/records/residents';
import { appImages } from '@/ui/theme/appImages';
import { MirunImage } from '@/ui/widgets/MirunImage';

/** The resident's photo; a new one of this phone counts before the server's. */
export function ResidentPicture({ resident, size }: { resident: Resident | null; size: number }) {
  const picture = resident?.profile_picture as { uri?: string; url?: string | null } | null | undefined;
  const uri = picture?.uri || picture?.url;
  return (
    <MirunImage
      fills
      source={uri ? { uri } : appImages.profile_fill}
      accessibilityLabel={resident?.name}
      style={{ width: size, height: size, borderRadius: 12, alignSelf: 'center' }}
    />
  );
}
