import { messageService } from '@/core/bus/messageService';
import type { mediaUploadItem } from '@/core/records/media';
import { dispatch } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { createProfileActions } from '@/core/store/createProfile';
import { navigationActions } from '@/core/store/navigation';
import { residentActions } from '@/core/store/resident';
import { userActions } from '@/core/store/user';

import type { Still } from './tasks';

const intoChat = (still: Still) =>
  navigationActions.setChat({ cameraImage: still, cameraImages: [{ ...still, id: 1 }], selCameraImageIds: [1] });

/** Where the screen that asked for a photo looks for it. */
const slots: Record<string, (still: Still) => Parameters<typeof dispatch>[0]> = {
  'facility-prefs': (cameraImage) => navigationActions.setFacilityPrefs({ cameraImage }),
  'facility-prefs-add-resident': (addResidentCameraImage) =>
    navigationActions.setFacilityPrefs({ addResidentCameraImage }),
  'facility-prefs-add-room': (addRoomCameraImage) => navigationActions.setFacilityPrefs({ addRoomCameraImage }),
  groups: (groupCameraImage) => navigationActions.setGroups({ groupCameraImage }),
  'resident-prefs-add-resident': (cameraImage) => navigationActions.setResident({ cameraImage }),
  'resident-chat': intoChat,
  'group-chat': intoChat,
  'assist-chat': intoChat,
  'res-assist-chat': intoChat,
  'edit-room': (editRoomCameraImage) => navigationActions.setRoomObj({ editRoomCameraImage }),
  profile: userActions.setProfilePhoto,
  'add-note': assistActions.setAddNoteImg,
  'add-res-note': (addNoteImg) => navigationActions.setResident({ addNoteImg }),
  'create-profile': createProfileActions.setProfileImage,
  'manage-photo': residentActions.setManagePhotoCapturedImage,
};

/** Hands a photo or video to whoever opened the camera with this context. */
export function routeCapture(ctx: string | undefined, photo = '', video = '') {
  if (ctx === 'video-capture') {
    // The receivers expect this length, whatever it was.
    const item: mediaUploadItem = { id: String(Date.now()), duration: 30, fileName: 'video capturing', uri: video };
    dispatch(residentActions.setManageVideoCapture([item]));
    return;
  }
  const still: Still = { uri: photo, cancelled: false };
  const slot = ctx !== undefined && Object.hasOwn(slots, ctx) ? slots[ctx] : undefined;
  if (slot) dispatch(slot(still));
  else messageService.send({ type: 'photoCapture', payload: { ctx, photoData: still } });
}
