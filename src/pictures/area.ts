import { defineArea } from '@/core/routes/area';

/** The camera of the browser, which the installation guide opens, and one picture at full size, for the notes of assist. */
export const pictures = defineArea({
  name: 'pictures',
  screens: [
    'PROFILE_PHOTO_CAPTURE',
    'RESIDENT_ASSISTS_ADD_NOTE_IMG',
    'RESIDENT_ASSISTS_PHOTO_CAPTURE',
    'CAPTURE_MANAGE_PHOTO',
    'RESIDENT_PHOTO_CAPTURE',
    'RESIDENT_CHAT_PHOTO_CAPTURE',
    'FACILITY_PREFS_PHOTO_CAPTURE',
    'FACILITY_PREFS_ADD_ROOM_PHOTO_CAPTURE',
    'ROOM_EDIT_PHOTO_CAPTURE',
    'GROUP_PHOTO_CAPTURE',
    'GROUP_CHAT_PHOTO_CAPTURE',
    'ASSIST_ADD_NOTE_IMG',
    'ASSIST_CHAT_PHOTO_CAPTURE',
    'SWITCH_INSTALL_SOURCE_DEVICE_CAPTURE',
    'CAPTURE_PROFILE_PIC_SCREEN',
    'ASSIST_NOTES_GALLERY',
    'RESIDENT_ASSISTS_NOTES_GALLERY',
  ],
  load: () => import('./pictures.screens'),
});
