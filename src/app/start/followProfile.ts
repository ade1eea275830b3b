import { runtime } from '@/core/config/runtime';
import { setDefaultEventParametersHandler, setUserPropertiesHandler } from '@/core/logging/analytics';
import { session } from '@/core/session/session';
import { dispatch } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { navigationActions } from '@/core/store/navigation';

/** What else follows from who is signed in. */
export function followProfile() {
  followStore(
    ({ user }) => (user.profile ? `${user.profile.id} ${user.profile.role}` : ''),
    (someone) => {
      if (!someone) return;
      void setUserPropertiesHandler({ environment: runtime.env, app_version: runtime.version });
      void setDefaultEventParametersHandler({ environment: runtime.env });
    },
  );
  followStore(
    ({ user }) => user.profile?.role,
    (role) => dispatch(navigationActions.setResidentDB({ role })),
  );
  // Who has no name yet is asked for it.
  followStore(
    ({ user }) => Boolean(user.profile && !user.profile.first_name),
    (nameless) => {
      if (nameless) session.updateUser({ firstTime: true });
    },
  );
}
