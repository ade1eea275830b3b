import type { AssistRequest } from '@/core/records/assist';
import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

import type { ChatCtx } from './ChatContext';

/** Whom a chat is about: of an assist request whoever raised it. */
export function useChatResident(ctx: ChatCtx, given: Id | undefined) {
  const request = useAppSelector(({ assist, navigation }): AssistRequest | null | undefined => {
    if (ctx === 'assist') return assist.selectedReq;
    return ctx === 'res-assist' ? navigation.resident?.selectedAssistReq : undefined;
  });
  const id = request?.resident_id ?? given;
  const resident = useAppSelector((state) => residentSelector(state.resident, id));
  return { id, resident, request };
}
