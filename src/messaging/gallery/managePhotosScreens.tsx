/*
 * Two screens for managing a resident's photos, each putting the photo list and the part that adds
 * photos into one frame. They differ in where the ids come from: the first takes resident, chat
 * and user from the open resident, the second takes resident and chat from its route.
 */
import { useNavigation } from '@react-navigation/native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { AddPhotos } from './AddPhotos';
import { ManagePhotosV2 } from './ManagePhotosV2';
import { useOpenGallery } from './useOpenGallery';

export function ManageAllPhotosScreen() {
  // The fixed button opens nothing itself: it only sets the action param of this route to
  // add_photos.
  const navigation = useNavigation();
  const gallery = useOpenGallery();
  // One flag rules both places for adding, so the fixed button and the list's own don't show
  // together.
  const hasRoom = useSizeClass() !== 'xs';
  return (
    <Screen
      headerTitle="Manage All Photos"
      disableSV
      renderFixedComponent={() =>
        hasRoom ? (
          <PageColumn>
            <MirunButton
              title="Add Photos"
              imgName={appImages.add_circle}
              onPress={() => navigation.setParams({ action: 'add_photos' } as never)}
            />
          </PageColumn>
        ) : null
      }
    >
      <ManagePhotosV2 {...gallery} mediaType="photos" hideAddBtn={hasRoom} />
      <AddPhotos {...gallery} />
    </Screen>
  );
}

/** Opened for one resident, from anywhere. */
export function ManageYourPhotosScreen() {
  // Only the user's own id is taken from the open resident, who may be someone other than the
  // route's.
  const { userChatId } = useOpenGallery();
  const { resident_id: residentId = '', chat_room_id: chatRoomId = '' } = useRouteParams('MANAGE_YOUR_PHOTOS');
  return (
    <Screen headerTitle="Manage Your Photos" disableSV>
      <ManagePhotosV2 residentId={residentId} chatRoomId={chatRoomId} userChatId={userChatId} mediaType="photos" />
      <AddPhotos residentId={residentId} chatRoomId={chatRoomId} />
    </Screen>
  );
}
