/*
 * Holds the chosen tab, its documents and what staff can do with them. The tab and the wish for a
 * reload live in the store, where other code can set them; the documents come from useDocuments,
 * whose `change` edits the loaded list once the server has agreed. Activating and removing share
 * one `once`, so neither starts while the other runs. A failure is told to staff, and the list is
 * read again unless the request was never sent.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { ask } from '@/core/dialogs/ask';
import type { Failure } from '@/core/http/serverResponse';
import { sameId } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';
import type { popupAlert } from '@/core/records/dialogs';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { filterSelector } from '@/core/store/user';
import { readingNow } from '@/core/time/readingNow';
import { dangerous } from '@/ui/popups/dangerous';

import { useOnce } from '../useOnce';
import { communicationDocsApi } from './communicationDocsApi';
import {
  activated,
  isProvided,
  isShown,
  isTypeActive,
  type Kind,
  type Provider,
  removalQuestion,
  type SectionId,
  type Tab,
} from './docs.logic';
import { tellDone, tellUndone } from './popups';
import { useDocuments } from './useDocuments';

const store = (fields: Parameters<typeof navigationActions.setCommunications>[0]) =>
  dispatch(navigationActions.setCommunications(fields));
const choose = (tab: Tab) => store({ selectedFilter: [{ id: tab }] });

const without = (docs: readonly communicationDoc[], { id }: communicationDoc) =>
  docs.filter((doc) => !sameId(doc.id, id));

/**
 * One shared array, so that its identity stays the same from render to render; a literal inside
 * the hook would be new each time.
 */
const NO_PROVIDERS: Provider[] = [];

/** The chosen tab with its documents, and what staff do with them. */
export function useCommunications() {
  const task = useAppSelector(({ navigation }) => navigation.communications);
  const providers =
    useAppSelector((state) => filterSelector(state, 'communications_api_items') as Provider[] | undefined) ??
    NO_PROVIDERS;
  const tab = (task?.selectedFilter?.[0]?.id ?? 'DINING') as Tab;
  const { docs, known, active, loading, failed, reload, change } = useDocuments(tab);

  // Each visit starts on DINING, whatever tab the store still holds. Leaving drops a pending wish
  // for a reload, so that it doesn't fire on the next visit.
  useEffect(() => {
    choose('DINING');
    return () => void store({ addedUrl: false });
  }, []);
  const wanted = task?.addedUrl ?? false;
  // As an effect event it uses the newest `reload` without being a dependency, so a change of tab
  // alone doesn't run the effect below. The flag is cleared before the load, so that a document
  // added meanwhile can raise it again.
  const reloadOnce = useEffectEvent(() => {
    store({ addedUrl: false });
    void reload();
  });
  useEffect(() => {
    if (wanted) reloadOnce();
  }, [wanted]);

  const [csvErrors, setCsvErrors] = useState<readonly string[]>([]);
  const { working, once } = useOnce();
  const fail = (answer: Failure, text: string) => {
    tellUndone(answer, text);
    // Others may have changed the list meanwhile.
    if (answer.reason !== 'notSent') void reload();
  };

  const setDocActive = (doc: communicationDoc) =>
    once(async () => {
      const answer = await communicationDocsApi.changeStatus({ doc_id: doc.id, active: true });
      // No reload is needed: `activated` also takes the mark from the rivals of the same type and
      // care setting.
      if (answer.ok) change((before) => activated(before.docs, before.active, doc));
      else fail(answer, 'Error setting document as active.');
    });

  // Decides both the delete_type that is sent and whether the question looks dangerous. What comes
  // from a provider is never archived, so it goes for good from whichever tab.
  const isForGood = (doc: communicationDoc) => tab === 'ARCHIVE' || isProvided(doc);
  const remove = async (doc: communicationDoc) => {
    const answer = await communicationDocsApi.deleteDoc(doc.id, isForGood(doc) ? 'hard' : 'soft');
    if (!answer.ok) return fail(answer, 'Some Error in Removing Document.');
    change((before) => ({ docs: without(before.docs, doc) }));
    if (isProvided(doc)) return undefined;
    return isForGood(doc)
      ? tellDone('Remove document', 'Document Removed successfully.')
      : tellDone('Archive document', 'Document Archived successfully.');
  };
  // The question stays outside `once`, so the page isn't busy while staff think it over; the
  // removal alone is guarded. `question` is spread last, so its fields win over the defaults.
  const askToRemove = async (doc: communicationDoc, question: popupAlert) => {
    const id = isProvided(doc) ? 'resetApiKey' : 'deleteDoc';
    if (await ask({ version: 2, id, ...(isForGood(doc) && dangerous), ...question })) await once(() => remove(doc));
  };

  useBus({
    // doc_id is split off so that the remaining fields, the dates, can be laid over the matching
    // document. A document that isn't in this tab's list changes nothing.
    UPDATE_COMM_PDF: ({ doc_id, ...dates }) =>
      change((before) => ({
        docs: before.docs.map((doc) => (sameId(doc.id, doc_id) ? { ...doc, ...dates } : doc)),
      })),
  });

  const isKindActive = (kind: Kind, section: SectionId) => isTypeActive(active, tab, section, kind);
  return {
    tab,
    choose,
    docs,
    known,
    loading,
    failed,
    reload,
    providers,
    once,
    working,
    /** A document that was just added. */
    listNew: (doc: communicationDoc, place: 'first' | 'last') =>
      change((before) => {
        // Taken out first, so that a document which a load has already brought doesn't stand in
        // the list twice.
        const others = without(before.docs, doc);
        return { docs: place === 'first' ? [doc, ...others] : [...others, doc] };
      }),
    setDocActive,
    isTypeActive: isKindActive,
    csvErrors,
    setCsvErrors,
    askToRemove,
    // Whether it is shown is worked out at the press, not at the last render. In DINING, a PDF
    // dated 1 to 7 May brings the warning about the active document on 3 May if PDFs are active in
    // that section, and the plain question on 8 May.
    deleteHandler: (doc: communicationDoc, section: SectionId) =>
      askToRemove(doc, removalQuestion(doc, tab, isShown(doc, tab, isKindActive('PDF', section), readingNow()))),
  };
}

export type Communications = ReturnType<typeof useCommunications>;
