import { ApartmentCCDetails } from './details/ApartmentCCDetails';
import { ResidentCCDetails } from './details/ResidentCCDetails';
import { ControlCenterScreen } from './list/ControlCenterScreen';

export const screens = {
  RESIDENT_CC_DETAILS: ResidentCCDetails,
  APARTMENT_CC_DETAILS: ApartmentCCDetails,
  EDIT_ROOM_CONTROL_CENTER: ControlCenterScreen,
  RESIDENT_PREF_CONTROL_CENTER: ControlCenterScreen,
};
