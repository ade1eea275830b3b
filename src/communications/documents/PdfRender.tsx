/*
 * Lists PDFs and takes a new one through several steps. A picked file waits in `pending` while its
 * pages are counted; then the date screen opens, and its answer comes back over the bus as
 * UPLOAD_COMM_PDF, which starts the upload. Photos have no days and go up at once. The list can
 * unmount at any step, so the refs tell the cleanup which file to give up and tell the waiting
 * code that it has to stop.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { rememberAsker } from '@/core/community/asker';
import { genericFileDownload } from '@/core/media/downloads';
import { sameId } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { communicationActions } from '@/core/store/communication';
import { clockReading, formatReading } from '@/core/time/clockReading';
import { RowList } from '@/ui/lists/RowList';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { dateInName, rangesInUse } from '../dates/range.logic';
import { viewPdf } from '../viewer/view';
import { communicationDocsApi } from './communicationDocsApi';
import { type DocAction, DocRow } from './DocRow';
import type { SectionId, Tab } from './docs.logic';
import { tellDone, tellFailed, tellUndone } from './popups';
import { askForReload, forget, type ForUpload, listKey, pickFile, uploadFile, whileWaiting } from './upload';

const wish = {
  types: ['application/pdf'],
  ending: '.pdf',
  refusal: 'Only PDF files are allowed',
  limit: { size: 16_000_000, text: 'File size exceeds the maximum limit of 16MB' },
};

/**
 * A PDF without a last day reads like "May 1, 2030 - NA".
 */
const dateOf = (text: string | null | undefined) => formatReading(clockReading(text), 'MMM D, YYYY') || 'NA';

/** Hands a PDF to the screen on which its days are chosen. */
function chooseDays(
  fields: Omit<Parameters<typeof communicationActions.setPdf>[0], 'disabledDates'>,
  others: readonly communicationDoc[],
) {
  // The store is filled before the screen opens, so the screen finds this PDF there and not an
  // earlier one. Others lacking a first or last day block nothing.
  dispatch(communicationActions.setPdf({ ...fields, disabledDates: rangesInUse(others) }));
  navigateTo('COMMUNICATIONS_DATE');
}

function drop(file: ForUpload) {
  forget(file);
  // Who signs out leaves it on purpose.
  if (getState().user.profile) tellFailed(`${file.fileName} wasn’t added, since its list was closed meanwhile.`);
}

interface Props {
  docType: Tab;
  pdfDocs: readonly communicationDoc[];
  groupId: SectionId;
  deleteHandler: (doc: communicationDoc, groupId: SectionId) => void;
  setDocActive: (doc: communicationDoc) => void;
}

/** The PDFs of a tab and care setting. Except for photos, each has its own days. */
export function PdfRender({ docType, pdfDocs, groupId, deleteHandler, setDocActive }: Props) {
  const hasDates = docType !== 'PHOTOS';
  const archived = docType === 'ARCHIVE';
  const key = listKey(docType, groupId);
  // Read from the store and not from local state, so a list that was folded and opened again still
  // shows that its file is under way.
  const waiting = useAppSelector(({ navigation }) => navigation.communications?.uploading?.includes(key) ?? false);
  const navigation = useNavigation();
  // The picked file, from the choice until `uploadDoc` takes it. It is a ref because the bus
  // handler and the cleanup need the current value, not that of an earlier render.
  const pending = useRef<ForUpload>(undefined);
  /** The file whose days can't be chosen yet. */
  const counted = useRef<ForUpload>(undefined);
  const shown = useRef(true);
  useEffect(() => {
    // Set again on every run, because React's strict mode runs the cleanup and then the effect
    // once more in development.
    shown.current = true;
    return () => {
      shown.current = false;
      // A colleague's change can take the list away while the days are being chosen.
      const choosing = getState().navigation.currentRouteName === routeNames.COMMUNICATIONS_DATE;
      // A file still being counted comes first. Otherwise a pending one is given up only if the
      // date screen is open, as its answer would no longer find this list.
      const left = counted.current ?? (choosing ? pending.current : undefined);
      if (left) drop(left);
      // Makes `addNewDoc`, which may still be waiting, fail its comparison and stop without
      // opening the date screen.
      counted.current = undefined;
    };
  }, []);

  async function uploadDoc(dates: { start_date: string | null; end_date: string | null }) {
    const file = pending.current;
    if (!file) return;
    // Cleared before the first wait, so a second event finds no file and can't send the same one
    // twice.
    pending.current = undefined;
    const isStillHere = rememberAsker();
    const answer = await whileWaiting(key, () =>
      uploadFile(file, { doc_type: docType, content_type: 'file', ...dates, group_id: groupId }, pdfDocs),
    );
    if (!answer) return;
    if (answer.ok) tellDone('Upload Document', 'Document uploaded successfully');
    else tellUndone(answer, answer.data.error ?? 'Failed to upload document');
    // Refused days are those of a document that somebody else has added meanwhile.
    if (isStillHere() && (answer.ok || answer.reason !== 'notSent')) askForReload();
  }

  /** Who has turned elsewhere while the pages were counted goes on when they return. */
  const backInView = () =>
    new Promise<void>((resolve) => {
      if (navigation.isFocused()) return resolve();
      // The listener removes itself at the first focus, so later visits don't set anything off.
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });

  async function addNewDoc() {
    const file = await pickFile(wish);
    if (!file) return;
    // A file picked earlier whose days were never confirmed gives way to the new one.
    if (pending.current) forget(pending.current);
    pending.current = file;
    if (!hasDates) {
      await uploadDoc({ start_date: null, end_date: null });
      return;
    }
    // Phones can take long to fetch a file.
    if (!shown.current) return drop(file);
    counted.current = file;
    const answer = await whileWaiting(key, () => communicationDocsApi.totalPagesInPdf(file));
    // The ref differs if the list was closed meanwhile; the cleanup has then dealt with the file
    // already.
    if (counted.current !== file) return;
    // Number gives NaN for a missing count, the same value as for a failed answer, so one test
    // below catches both.
    const totalPages = answer.ok ? Number(answer.data.total_pages) : NaN;
    if (Number.isNaN(totalPages)) {
      counted.current = undefined;
      pending.current = undefined;
      forget(file);
      tellFailed('Something went wrong. Please try again');
      return;
    }
    await backInView();
    // Checked a second time, since the list can also close during the wait for the screen to
    // return.
    if (counted.current !== file) return;
    counted.current = undefined;
    // The empty `docId` stands for a new file. "Menu 5-1-2030.pdf" proposes 2030-05-01 as first
    // day; a name without a valid date proposes none.
    chooseDays(
      {
        docId: '',
        groupId,
        fileName: file.fileName,
        totalPages,
        pdfStartDate: dateInName(file.fileName),
        pdfEndDate: null,
      },
      pdfDocs,
    );
  }

  useBus({
    UPLOAD_COMM_PDF({ startDate, endDate, groupId: wanted }) {
      // With a calendar per care setting, several lists can listen at once; only the one whose
      // section asked takes the days.
      if (sameId(wanted, groupId)) void uploadDoc({ start_date: startDate, end_date: endDate });
    },
  });

  // The document itself is left out of the days in use. Otherwise one of May 8 to 14 couldn't be
  // stretched to May 7 to 15, as that range would enclose its own old days.
  const calendarHandler = (doc: communicationDoc) =>
    chooseDays(
      {
        docId: doc.id,
        groupId,
        fileName: doc.name ?? '',
        totalPages: doc.total_pages ?? 0,
        pdfStartDate: clockReading(doc.start_date) ?? null,
        pdfEndDate: clockReading(doc.end_date) ?? null,
      },
      pdfDocs.filter(({ id }) => id !== doc.id),
    );

  const actionsOf = (doc: communicationDoc): DocAction[] => {
    const url = doc.media?.url ?? '';
    return [
      {
        icon: 'download',
        label: 'Download',
        onPress: () =>
          void genericFileDownload(url, doc.name ?? '', { done: 'Download Successfull', failed: 'Error!!!' }),
      },
      { icon: 'eye', label: 'View', onPress: () => viewPdf(url) },
      ...(hasDates && !archived
        ? [{ icon: 'calendar' as const, label: 'Change the dates of', onPress: () => calendarHandler(doc) }]
        : []),
      { icon: 'trash-can', label: archived ? 'Delete' : 'Archive', onPress: () => deleteHandler(doc, groupId) },
    ];
  };

  // Names are cut at the first dot, so "Menu 5-1-2030.pdf" shows as "Menu 5-1-2030". Lists with
  // days pass no `chosen`, which leaves out the radio button.
  return (
    <View>
      <RowList
        rows={pdfDocs}
        keyOf={({ id }) => id}
        separators={false}
        renderRow={(doc) => (
          <DocRow
            name={(doc.name ?? '').split('.')[0] ?? ''}
            lines={hasDates ? [`${dateOf(doc.start_date)} - ${dateOf(doc.end_date)}`] : []}
            chosen={hasDates ? undefined : Boolean(doc.active)}
            onChoose={() => setDocActive(doc)}
            actions={actionsOf(doc)}
          />
        )}
      />
      {archived ? null : (
        <MirunButton title="Upload New PDF" type="small" kind="second" loading={waiting} onPress={addNewDoc} />
      )}
    </View>
  );
}
