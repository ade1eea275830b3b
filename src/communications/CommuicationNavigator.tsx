import type { ScreenProps } from '@/core/routes/area';
import { useAppSelector } from '@/core/store/appStore';

/** A link can't open the viewer: it shows what was chosen in the lists. */
export function CommuicationNavigator({ Navigator }: ScreenProps) {
  const chosen = useAppSelector(({ navigation }) => Boolean(navigation.communications?.selectedFilter));
  return <Navigator without={chosen ? [] : ['COMMUNICATION_PDF_VIEWER_SCREEN']} />;
}
