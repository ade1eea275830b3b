import { useEffect } from 'react';

import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';
import { residentSelector } from '@/core/store/resident';
import { MirunListItem } from '@/ui/cards/MirunListItem';
import { appImages } from '@/ui/theme/appImages';

import { useHome } from '../HomeContext';
import { placesOf } from '../rooms/loadBoxes';

const residentOf = (id: Id) => residentSelector(getState().resident, id);
const hasRoom = (id: Id) => placesOf(residentOf(id)?.room_id).length > 0;

export function Favorites({ residentId }: HomeSectionProps) {
  const { cover, showOffline } = useHome();
  const open = async () => {
    const answer = await residentApi.getInfo(residentId);
    if (answer.ok) dispatch(navigationActions.setResident({ residentObj: { ...residentOf(residentId), ...answer.data } }));
    navigateTo('RESIDENT_FAVORITE_SCREEN', { ctx: 'resident' });
  };
  return (
    <MirunListItem heading="Favorites" imgIcon={appImages.heart_3} tile="people" linkText="" onPress={() => (hasRoom(residentId) ? void cover(open()) : showOffline())} />
  );
}

export function openPhotos(residentId: Id, showOffline: () => void) {
  if (!hasRoom(residentId)) return showOffline();
  log.debug('Resident Screen:: manage all photos clicked');
  dispatch(navigationActions.setResident({ chatObj: { chatRoomId: chatRoomSelector(getState(), residentId)?.id } }));
  navigateTo('PHOTOS_VIDEOS_SCREEN');
}

export function Photos({ residentId, staff }: HomeSectionProps) {
  const { showOffline } = useHome();
  const isNew = useAppSelector(({ user }) => !staff && user.newFeatures?.manage_video === true);
  return (
    <MirunListItem
      heading="Photos and Videos"
      imgIcon={appImages.manage_photos_v2}
      tile="people"
      linkText=""
      isNewFeature={isNew}
      onPress={() => openPhotos(residentId, showOffline)}
    />
  );
}

export function AssistRequests({ residentId }: HomeSectionProps) {
  const open = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.unresolved_assist_requests);
  return (
    <MirunListItem
      heading="Assist Requests"
      imgIcon={appImages.alert_fill}
      tile="alert"
      linkText=""
      badgeCount={open}
      onPress={() => navigateTo('RESIDENTS_ASSISTS')}
    />
  );
}

export function Reminders({ residentId }: HomeSectionProps) {
  const open = () => {
    dispatch(navigationActions.setResident({ residentObj: residentOf(residentId) }));
    navigateTo('RESIDENT_REMINDERS_NAVIGATOR_V2');
  };
  return <MirunListItem heading="Reminders" imgIcon={appImages.notification} tile="care" linkText="" onPress={open} />;
}

export function Contacts({ residentId, refresh }: HomeSectionProps) {
  const { data, reload } = useAnswer(() => residentApi.getRelatives(residentId), refresh);
  const rels = data?.relatives;
  useEffect(() => {
    if (rels) dispatch(navigationActions.setResident({ relCnt: rels.length, rels }));
  }, [rels]);
  useBus({ CONTACT_UPDATED: () => void reload(), CONTACT_INVITE_UPDATED: () => void reload() });
  return (
    <MirunListItem
      heading="Contacts"
      imgIcon={appImages.contacts}
      tile="place"
      linkText=""
      subHeading={rels && `${rels.length} Linked Accounts`}
      onPress={() => navigateTo('RESIDENT_LINKED_ACCOUNTS')}
    />
  );
}

export const Health = () => (
  <MirunListItem heading="Health" imgIcon={appImages.heart_pulse} tile="care" linkText="" onPress={() => navigateTo('RESIDENT_HEALTH_STATS_SCREEN')} />
);
