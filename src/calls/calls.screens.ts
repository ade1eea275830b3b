/*
 * Maps route names to the screens for calls, feedback, broadcasts and dropping in, with the
 * broadcast's pickers borrowed from the reminders. The screens are imported along with the map,
 * except the drop-in screen, whose code is fetched when it is first rendered.
 */
import { lazy } from 'react';

import { CareSettingSelection, GroupSelectScreen, IndividualSelectScreen } from '@/reminders/shared/audience/pickers';
import { SendToScreen } from '@/reminders/shared/audience/SendToScreen';
import { NotifyTypeScreen } from '@/reminders/shared/notify/NotifyTypeScreen';

import { BroadcastDetailsScreen } from './broadcast/BroadcastDetailsScreen';
import { BroadcastScreen } from './broadcast/BroadcastScreen';
import { CallingScreen } from './calling/CallingScreen';
import { FeedbackScreen } from './feedback/FeedbackScreen';

/** Zooming brings a lot of code along. */
const DropInScreen = lazy(async () => ({ default: (await import('./drop_in/DropInScreen')).DropInScreen }));

/**
 * DROP_IN_SCREEN suspends until its code has arrived, so it needs a Suspense boundary above it.
 */
export const screens = {
  CALLING_SCREEN: CallingScreen,
  FEEDBACK_SCREEN: FeedbackScreen,
  BROADCAST_DETAILS: BroadcastDetailsScreen,
  BROADCAST_SEND_TO: SendToScreen,
  BROADCAST_NOTIFY_TYPE: NotifyTypeScreen,
  BROADCAST_GROUP_SELECT: GroupSelectScreen,
  BROADCAST_CARE_SETTINGS_SELECT: CareSettingSelection,
  BROADCAST_INDIVIDUAL_SELECT: IndividualSelectScreen,
  BROADCAST_SCREEN: BroadcastScreen,
  DROP_IN_SCREEN: DropInScreen,
};
