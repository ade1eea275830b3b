import { getNotificationPerm } from '@/core/access/permissions';
import { isCommunityAdmin, isRelative, isUserAnAdmin } from '@/core/access/roles';
import { startVideoCall } from '@/core/calls/startVideoCall';
import { loadActivityFeedTexts, loadMembershipCostingInfo, updateLaunchCounter, updateSeenFeature } from '@/core/community/appTexts';
import { addPicFormdata, getFormData } from '@/core/forms/formData';
import { changeOrderOfItem, createSelectedFilterArr, filterObjById, getFacVCPrefs, newObject } from '@/core/forms/lists';
import { getClientType, getUserAgent } from '@/core/http/userAgent';
import { log } from '@/core/logging/log';
import { downloadImage, genericFileDownload } from '@/core/media/downloads';
import { notificationHandler } from '@/core/push/notificationHandler';
import { getDummyMsg } from '@/core/records/placeholderMessage';
import { allInPaymentFailed } from '@/core/records/planPayments';
import { getModifiedState, isPassiveMode } from '@/core/records/tvBox';
import { getAuthUser, getUserObject } from '@/core/session/session';
import { formatChatThreadName } from '@/core/text/chatThreadName';
import { modifyLoginError } from '@/core/text/loginError';
import { sortFunc } from '@/core/text/naturalOrder';
import { generateRepeatTxt } from '@/core/text/repeatText';
import { getTimeZoneFromCommunity, getZone } from '@/core/time/community';
import { currentTimeInTimeZone, getTimeInTimeZone, getTimeInTimeZoneFromFormat } from '@/core/time/communityTime';
import { DateLib, getDateTimeObject, getDayName, getStandardDate, stripTZ, tfTzToLocalTime } from '@/core/time/dates';

import { getBrowserInfo } from './deviceInfo';
import { timeoutCallback, wait } from './timing';

/** The helpers under one name. Code that is part of the first load imports the small modules instead. */
export const appUtils = {
  ...log,
  fsDebug: log.debug,

  isUserAnAdmin,
  isCommunityAdmin,
  isRelative,

  DateLib,
  currentTimeInTimeZone,
  getTimeZoneFromCommunity,
  getTimeInTimeZone,
  getTimeInTimeZoneFromFormat,
  getZone,
  stripTZ,
  tfTzToLocalTime,
  getStandardDate,
  getDateTimeObject,
  getDayName,

  getFormData,
  addPicFormdata,
  getUserAgent,
  getClientType,
  timeoutCallback,
  wait,
  newObject,

  sortFunc,
  formatChatThreadName,
  generateRepeatTxt,
  modifyLoginError,
  getDummyMsg,

  filterObjById,
  createSelectedFilterArr,
  getFacVCPrefs,
  changeOrderOfItem,
  getModifiedState,
  isPassiveMode,
  allInPaymentFailed,
  getBrowserInfo,
  getNotificationPerm,

  getAuthUser,
  getUserObject,
  startVideoCall,
  notificationHandler,
  downloadImage,
  genericFileDownload,
  loadActivityFeedTexts,
  loadMembershipCostingInfo,
  updateSeenFeature,
  updateLaunchCounter,
};
