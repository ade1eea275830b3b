import type { ComponentType } from 'react';

/** "unsupported": this browser shows no PDFs at all. */
export type PdfProblem = 'unreadable' | 'unsupported';

export interface PdfPagesProps {
  /** Of a PDF. Whatever else lies there is never run as a page. */
  url: string;
  onLoad: () => void;
  onError: (problem: PdfProblem, cause?: unknown) => void;
}

/** Fills its place with the pages of a PDF, to be scrolled. */
export type PdfPages = ComponentType<PdfPagesProps>;
