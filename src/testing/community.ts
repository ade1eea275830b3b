import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

/** Somebody is signed in whose community's clocks run in this zone: 'EST', 'America/New_York'. */
export const communityIn = (zone: string, time_zone: string) =>
  appStore.dispatch(
    userActions.setProfile({ id: '1', facilities: [{ id: '7', name: 'Elm Court', zone, time_zone, roles: [] }] }),
  );
