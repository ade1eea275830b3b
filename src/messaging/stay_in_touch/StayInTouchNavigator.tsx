import type { ScreenProps } from '@/core/routes/area';
import { useRouteParams } from '@/core/routes/useRouteParams';

/** Whoever has goals comes for their history; a set-up begins with what the goals are good for. */
export function StayInTouchNavigator({ Navigator }: ScreenProps) {
  const { setup } = useRouteParams('STAY_IN_TOUCH_NAVIGATOR') ?? {};
  return <Navigator opensOn={setup ? 'STAY_IN_TOUCH_DIY_SCREEN' : undefined} />;
}
