import type { Id } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';

import { declareSlice } from './declareSlice';

/** The PDF being scheduled and the web page being edited. */
export const communication = declareSlice({
  name: 'communication',
  scope: 'community',
  initial: {
    /** Empty for a new upload. */
    docId: '',
    groupId: '' as Id | number,
    pdfStartDate: '' as string | null,
    pdfEndDate: '' as string | null,
    totalPages: 0,
    fileName: '',
    selectedWebFav: {} as Partial<webFav>,
    /** Taken by other PDFs. */
    disabledDates: [] as string[],
  },
});

export const communicationActions = communication.actions;
