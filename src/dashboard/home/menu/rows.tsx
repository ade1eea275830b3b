import type { Id } from '@/core/records/common';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { useRelatives } from '@/core/residents/relatives';
import { navigateTo } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { MenuRow } from '@/ui/lists/MenuRow';
import { appImages } from '@/ui/theme/appImages';

import { useHome } from '../HomeContext';
import { openPhotos } from '../openPhotos';
import { mayHaveBox } from '../rooms/loadBoxes';

const residentOf = (id: Id) => residentSelector(getState().resident, id) ?? { id, name: '' };

export function Favorites({ residentId }: HomeSectionProps) {
  const { showOffline } = useHome();
  const open = () => {
    if (mayHaveBox(residentOf(residentId).room_id)) navigateTo('RESIDENT_FAVORITE_SCREEN', { ctx: 'resident' });
    else showOffline();
  };
  return <MenuRow heading="Favorites" imgIcon={appImages.heart_3} tile="people" onPress={open} />;
}

export function Photos({ residentId, staff }: HomeSectionProps) {
  const home = useHome();
  const isNew = useAppSelector(({ user }) => !staff && user.newFeatures?.manage_video === true);
  return (
    <MenuRow
      heading="Photos and Videos"
      imgIcon={appImages.manage_photos_v2}
      tile="people"
      isNewFeature={isNew}
      onPress={() => openPhotos(residentOf(residentId), home)}
    />
  );
}

export function AssistRequests({ residentId }: HomeSectionProps) {
  const open = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.unresolved_assist_requests);
  return (
    <MenuRow
      heading="Assist Requests"
      imgIcon={appImages.alert_fill}
      tile="alert"
      badgeCount={open}
      onPress={() => navigateTo('RESIDENTS_ASSISTS')}
    />
  );
}

export function Reminders() {
  const open = () => navigateTo('RESIDENT_REMINDERS_NAVIGATOR_V2');
  return <MenuRow heading="Reminders" imgIcon={appImages.notification} tile="care" onPress={open} />;
}

export function Contacts({ residentId, refresh }: HomeSectionProps) {
  const rels = useRelatives(residentId, refresh);
  return (
    <MenuRow
      heading="Contacts"
      imgIcon={appImages.contacts}
      tile="place"
      subHeading={rels && `${rels.length} Linked Accounts`}
      onPress={() => navigateTo('RESIDENT_LINKED_ACCOUNTS')}
    />
  );
}

export const Health = () => (
  <MenuRow
    heading="Health"
    imgIcon={appImages.heart_pulse}
    tile="care"
    onPress={() => navigateTo('RESIDENT_HEALTH_STATS_SCREEN')}
  />
);
