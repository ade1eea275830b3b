import { messageService } from '@/core/bus/messageService';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { ask, choose } from './ask';

const { dispatch, getState } = appStore;
const answer = (type: 'submit' | 'cancel', id?: string) => {
  dispatch(userActions.closePopupAlert());
  messageService.send({ type: 'POPUP_ACTION', payload: { type, id } } as never);
};

test('the answer comes when the popup is gone, so a follow-up raised in it stays', async () => {
  const asked = ask({ id: 'delete', heading: 'Delete?' }).then((given) => {
    expect(getState().user.popupAlert).toBeNull();
    void ask({ id: 'sure', heading: 'Sure?' });
    return given;
  });
  answer('submit', 'delete');
  expect(await asked).toEqual({ id: 'delete', data: undefined });
  expect(getState().user.popupAlert?.id).toBe('sure');
});

test.each<[string, () => void]>([
  ['cancelled', () => answer('cancel', 'leave')],
  ['replaced by another', () => dispatch(userActions.openPopupAlert({ id: 'other' }))],
  ['closed by a time-out', () => dispatch(userActions.closePopupAlert())],
])('a question that is %s resolves with nothing', async (_, end) => {
  const asked = ask({ id: 'leave', heading: 'Leave?' });
  messageService.send({ type: 'POPUP_ACTION', payload: { type: 'submit', id: 'someone-else' } } as never);
  end();
  expect(await asked).toBeUndefined();
});

test('a list resolves with the chosen row', async () => {
  const rows = [
    { id: 'a', name: 'A' },
    { id: 'b', name: 'B' },
  ];
  const chosen = choose({ id: 'menu', items: rows });
  dispatch(userActions.closeListPopup());
  messageService.send({ type: 'List_POPUP_ACTION', id: 'menu', payload: { type: 'onSelect', item: rows[1]! } });
  expect(await chosen).toBe(rows[1]);
});
