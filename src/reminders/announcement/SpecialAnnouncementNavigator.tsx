import { isUserAnAdmin } from '@/core/access/roles';
import type { ScreenProps } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';

import { Allowed } from '../parts/Allowed';

const toHome = () => navigateTo('HOME');

/** What goes to every TV is for those of the community's staff who may send it. */
export function SpecialAnnouncementNavigator({ Navigator }: ScreenProps) {
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  return (
    <Allowed permission={{ role: 'send_special_announcement', module: 'Announcement', xtra: staff }} leave={toHome}>
      <Navigator />
    </Allowed>
  );
}
