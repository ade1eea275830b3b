import { onBus } from '@/core/bus/useBus';
import type { listPopup, ListPopupItem, popupAlert } from '@/core/records/dialogs';
import { appStore } from '@/core/store/appStore';
import { openPopups, userActions } from '@/core/store/user';

let asked = 0;
const nextId = () => `question_${(asked += 1)}`;

interface Answers<Answer> {
  listen(answer: (value: Answer | undefined) => void): () => void;
  /** Whether the question still stands on the screen. */
  stands(): boolean;
}

/** Resolves with the answer after the popup has closed; with nothing when it went away unanswered. */
function awaitAnswer<Answer>({ listen, stands }: Answers<Answer>) {
  return new Promise<Answer | undefined>((resolve) => {
    let given: { answer: Answer | undefined } | undefined;
    const settle = () => {
      if (stands()) {
        // It was given to another question with this id.
        given = undefined;
        return;
      }
      stopListening();
      stopWatching();
      // Whoever asked may raise the next popup at once: it must not be closed along with this one.
      queueMicrotask(() => resolve(given?.answer));
    };
    const stopListening = listen((answer) => {
      given = { answer };
      queueMicrotask(settle);
    });
    const stopWatching = appStore.subscribe(() => queueMicrotask(settle));
  });
}

interface PopupAnswer {
  /** The popup's id, or that of the link that was pressed. */
  id: string;
  data?: unknown;
}

/** Shows the popup; resolves with the answer when it was submitted, with nothing when it was cancelled or went away. */
export function ask(popup: popupAlert) {
  const question = { awaited: true, ...popup, id: popup.id ?? nextId() };
  const ids = [question.id, ...(popup.links ?? []).map((link) => link?.id)];
  appStore.dispatch(userActions.openPopupAlert(question));
  return awaitAnswer<PopupAnswer>({
    listen: (answer) =>
      onBus({
        POPUP_ACTION: ({ type, id, data }) => {
          if (id !== undefined && ids.includes(id)) answer(type === 'submit' ? { id, data } : undefined);
        },
      }),
    stands: () => openPopups(appStore.getState()).includes(question),
  });
}

/** Whether the changes on a screen may be lost. */
export const askToExit = (id: string, cancelTxt = 'Cancel', popup?: popupAlert) =>
  ask({
    version: 2,
    id,
    heading: 'Exit without saving?',
    body: ['The changes you’ve made will be lost.'],
    submitTxt: 'Exit',
    cancelTxt,
    ofScreen: true,
    ...popup,
  });

/** Shows the list; resolves with the chosen row, or with nothing. */
export function choose<Item extends ListPopupItem>(
  list: Omit<listPopup, 'id' | 'items'> & { id?: string; items: Item[] },
) {
  const question = { ...list, id: list.id ?? nextId() };
  appStore.dispatch(userActions.openListPopup(question));
  return awaitAnswer<Item>({
    listen: (answer) =>
      onBus({
        List_POPUP_ACTION: (chosen, { id }) => {
          if (id === question.id) answer(chosen.type === 'onSelect' ? (chosen.item as Item) : undefined);
        },
      }),
    stands: () => appStore.getState().user.listPopup === question,
  });
}
