import type { Id } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';
import type { ClockReading } from '@/core/time/clockReading';

import { declareSlice } from './declareSlice';

/** From the first day to the last, both included. */
export interface DateRange {
  startDate: ClockReading;
  endDate: ClockReading;
}

interface ScheduledPdf {
  /** Empty for a new upload. */
  docId: Id;
  groupId: Id | number;
  pdfStartDate: ClockReading | null;
  pdfEndDate: ClockReading | null;
  totalPages: number;
  fileName: string;
  /** Taken by other PDFs. */
  disabledDates: DateRange[];
}

const noPdf: ScheduledPdf = {
  docId: '',
  groupId: '',
  pdfStartDate: null,
  pdfEndDate: null,
  totalPages: 0,
  fileName: '',
  disabledDates: [],
};

/** The PDF being scheduled and the web page being edited. */
export const communication = declareSlice({
  name: 'communication',
  scope: 'community',
  initial: { ...noPdf, selectedWebFav: {} as Partial<webFav> },
  actions: {
    /** Whose days are to be chosen next. */
    setPdf(state, pdf: ScheduledPdf) {
      Object.assign(state, pdf);
    },
  },
});

export const communicationActions = communication.actions;
