import { messageService } from '@/core/bus/messageService';
import { appStore } from '@/core/store/appStore';
import { resetScopes } from '@/core/store/declareSlice';
import { userActions } from '@/core/store/user';

import { ask, choose } from './ask';
import { tell, tellError, tellFailure } from './tell';

const { dispatch, getState } = appStore;
const answer = (type: 'submit' | 'cancel', id?: string) => {
  dispatch(userActions.closePopupAlert());
  messageService.send({ type: 'POPUP_ACTION', payload: { type, id } } as never);
};

beforeEach(() => dispatch(resetScopes(['user'])));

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

test('an answer counts for the question that was seen, not for one that waits with the same id', async () => {
  const [seen, waits] = ['Ann', 'Bob'].map((name) => ask({ id: 'delete', heading: `Delete ${name}?` }));
  answer('submit', 'delete');
  expect(await seen).toBeDefined();
  dispatch(userActions.withdrawPopup('delete'));
  expect(await waits).toBeUndefined();
});

test.each<[string, () => void]>([
  ['cancelled', () => answer('cancel', 'leave')],
  ['taken back', () => dispatch(userActions.withdrawPopup('leave'))],
  ['closed by a time-out', () => dispatch(userActions.closePopupAlert())],
])('a question that is %s resolves with nothing', async (_, end) => {
  const asked = ask({ id: 'leave', heading: 'Leave?' });
  messageService.send({ type: 'POPUP_ACTION', payload: { type: 'submit', id: 'someone-else' } } as never);
  end();
  expect(await asked).toBeUndefined();
});

test('questions and failed changes keep their place until they are closed, and the same is said once', () => {
  const notice = { heading: 'News', duration: 3000 };
  const seen = () => [getState().user.popupAlert, ...getState().user.waitingPopups].map((popup) => popup?.heading);
  const close = () => {
    dispatch(userActions.closePopupAlert());
    dispatch(userActions.openNextPopup());
  };
  void ask({ heading: 'Leave?' });
  tellFailure({ ok: false, reason: 'unanswered', data: {} }, 'Not saved');
  for (let loads = 0; loads < 3; loads += 1) tellError('Not loaded');
  dispatch(userActions.openPopupAlert(notice));
  expect(seen()).toEqual(['Leave?', 'No Answer Came', 'Error!!!', 'News']);
  close();
  tell('Saved!', '');
  expect(seen()).toEqual(['No Answer Came', 'Error!!!', 'News', 'Saved!']);
  close();
  // What only says something gives way, but not to what passes by itself.
  tellError('Not loaded either');
  expect(seen()).toEqual(['Error!!!', 'News', 'Saved!']);
  dispatch(userActions.openPopupAlert(notice));
  expect(seen()).toEqual(['Error!!!', 'Saved!', 'News']);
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
