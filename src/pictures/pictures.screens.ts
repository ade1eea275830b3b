import { MirunImageViewer } from './MirunImageViewer';
import { WebcamCapture } from './WebcamCapture';

export const screens = {
  PROFILE_PHOTO_CAPTURE: WebcamCapture,
  RESIDENT_ASSISTS_ADD_NOTE_IMG: WebcamCapture,
  RESIDENT_ASSISTS_PHOTO_CAPTURE: WebcamCapture,
  CAPTURE_MANAGE_PHOTO: WebcamCapture,
  RESIDENT_PHOTO_CAPTURE: WebcamCapture,
  RESIDENT_CHAT_PHOTO_CAPTURE: WebcamCapture,
  FACILITY_PREFS_PHOTO_CAPTURE: WebcamCapture,
  FACILITY_PREFS_ADD_ROOM_PHOTO_CAPTURE: WebcamCapture,
  ROOM_EDIT_PHOTO_CAPTURE: WebcamCapture,
  GROUP_PHOTO_CAPTURE: WebcamCapture,
  GROUP_CHAT_PHOTO_CAPTURE: WebcamCapture,
  ASSIST_ADD_NOTE_IMG: WebcamCapture,
  ASSIST_CHAT_PHOTO_CAPTURE: WebcamCapture,
  SWITCH_INSTALL_SOURCE_DEVICE_CAPTURE: WebcamCapture,
  CAPTURE_PROFILE_PIC_SCREEN: WebcamCapture,
  ASSIST_NOTES_GALLERY: MirunImageViewer,
  RESIDENT_ASSISTS_NOTES_GALLERY: MirunImageViewer,
};
