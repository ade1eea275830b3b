import type { ScreenProps } from '@/core/routes/area';

import { useOpenRoom } from '../room/useOpenRoom';

/** Nothing can be edited of an apartment that is no longer there, or not yet. */
export const EditApartmentNavigator = ({ Navigator }: ScreenProps) => (useOpenRoom().room ? <Navigator /> : null);
