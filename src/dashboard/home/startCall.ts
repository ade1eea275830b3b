import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';

export type CallType = 'normal' | 'autoConnect';

export const startCall = (resident_id: Id, callType: CallType = 'normal') => navigateTo('CALLING_SCREEN', { resident_id, callType });
