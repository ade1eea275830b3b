/*
 * Lets the user choose the days for a PDF and passes them on in one of two ways. A PDF without a
 * docId isn't on the server yet, so its dates travel back as a message for the upload; for an
 * existing one the server is updated, and the lists hear of it only after it agreed.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { messageService } from '@/core/bus/messageService';
import { tellError } from '@/core/dialogs/tell';
import { getState } from '@/core/store/access';
import type { DateRange } from '@/core/store/communication';

import { communicationDocsApi } from '../documents/communicationDocsApi';
import { tellUndone } from '../documents/popups';
import { askForReload } from '../documents/upload';
import { MirunCalender } from './MirunCalender';
import { countDays, storedRange } from './range.logic';

async function changeDates(doc_id: string, dates: ReturnType<typeof storedRange>) {
  const answer = await communicationDocsApi.updateDoc({ doc_id, ...dates });
  if (answer.ok) messageService.send({ type: 'UPDATE_COMM_PDF', payload: { doc_id, ...dates } });
  else {
    tellUndone(answer, answer.data.error ?? 'Failed to update');
    // Refused days are those of a document that somebody else has added meanwhile.
    if (answer.reason !== 'notSent') askForReload();
  }
}

/** The days on which a PDF is shown: its pages are shared out evenly among them. */
export function CommunicationDateScreen() {
  const navigation = useNavigation();
  // Read once on opening, so later changes in the store don't alter the PDF in hand.
  const [pdf] = useState(() => getState().communication);
  const { docId, groupId, totalPages, fileName } = pdf;
  const left = useRef(false);

  function onDoneHandler(range: DateRange) {
    // Six pages over three days pass, two a day; over four days two would remain, so the range is
    // refused and the screen stays open.
    if (totalPages % countDays(range) !== 0) {
      tellError(`${totalPages} pages should be distributed equally.`);
      return;
    }
    // A second press before the screen has gone would send the dates twice. A ref changes at once,
    // without waiting for a render.
    if (left.current) return;
    left.current = true;
    const dates = storedRange(range);
    if (!docId) {
      const { start_date: startDate, end_date: endDate } = dates;
      messageService.send({ type: 'UPLOAD_COMM_PDF', payload: { startDate, endDate, groupId } });
    }
    navigation.goBack();
    if (docId) void changeDates(docId, dates);
  }

  return (
    <MirunCalender
      startDate={pdf.pdfStartDate}
      endDate={pdf.pdfEndDate}
      disabledDates={pdf.disabledDates}
      subHeading={`${fileName} has ${totalPages} page(s)`}
      onDone={onDoneHandler}
    />
  );
}
