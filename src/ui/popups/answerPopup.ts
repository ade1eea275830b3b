import { messageService } from '@/core/bus/messageService';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

type Answer = { type: 'submit' | 'cancel'; id?: string; data?: unknown };

/** The popup closes first: one that a listener raises in reply stays open. */
export function answerPopup(payload: Answer, close: () => void = () => dispatch(userActions.closePopupAlert())) {
  close();
  messageService.send({ type: 'POPUP_ACTION', payload });
}
