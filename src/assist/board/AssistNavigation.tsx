import type { ScreenProps } from '@/core/routes/area';
import { useAppSelector } from '@/core/store/appStore';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

/** The staff's board and all that belongs to it; it opens when the community's tiles are known. */
export function AssistNavigation({ Navigator }: ScreenProps) {
  const known = useAppSelector(({ navigation }) => Boolean(navigation.residentDB?.assistTiles));
  return known ? <Navigator /> : <MirunLoadingView />;
}
