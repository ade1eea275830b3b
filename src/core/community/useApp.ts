import { fetchAdminSwitches, fetchNonAdminRoomStatus, getChatRoomData, getResidentRooms, getResidents } from './loadCommunity';
import { checkSwitchInstallStatus, handleSwitchInstallSocket } from './switchInstall';

const loaders = {
  checkSwitchInstallStatus,
  handleSwitchInstallSocket,
  getResidents,
  getResidentRooms,
  fetchNonAdminRoomStatus,
  getChatRoomData,
  fetchAdminSwitches,
};

/** The loaders for screens; none needs one to be drawn. */
export const useApp = () => loaders;
