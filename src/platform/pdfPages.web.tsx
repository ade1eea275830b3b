import { useEffect, useRef, useState } from 'react';

import type { PdfPages as PdfPagesType } from './pdfPages.types';

const TYPE = 'application/pdf';
/** Readers find a PDF's beginning within its first kilobyte. */
const START = 1024;

async function readPdf(url: string, signal: AbortSignal) {
  const response = await fetch(url, { signal });
  if (!response.ok) throw new Error(`Status ${response.status}`);
  const file = await response.blob();
  if (!(await file.slice(0, START).text()).includes('%PDF-')) throw new Error('This is no PDF.');
  return file.slice(0, file.size, TYPE);
}

/**
 * The browser's own viewer. It gets the bytes under a type of ours: a page that somebody uploaded as a PDF would else run
 * with the user's session. No `sandbox`, in which browsers show no PDF.
 */
export const PdfPages: PdfPagesType = ({ url, onLoad, onError }) => {
  const [address, setAddress] = useState('');
  const events = useRef({ onLoad, onError });
  useEffect(() => {
    events.current = { onLoad, onError };
  });
  useEffect(() => {
    if (!navigator.pdfViewerEnabled) {
      events.current.onError('unsupported');
      return undefined;
    }
    const stop = new AbortController();
    let made = '';
    readPdf(url, stop.signal).then(
      (file) => {
        if (stop.signal.aborted) return;
        made = URL.createObjectURL(file);
        setAddress(made);
        // Not every browser tells when its viewer has loaded.
        events.current.onLoad();
      },
      (error: unknown) => stop.signal.aborted || events.current.onError('unreadable', error),
    );
    return () => {
      stop.abort();
      URL.revokeObjectURL(made);
    };
  }, [url]);
  return address ? (
    <iframe title="Document" src={address} style={{ border: 0, width: '100%', height: '100%' }} />
  ) : null;
};
