declare module '@/core/store/tasks' {
  interface CommunicationsTask {
    /** The chosen tab. */
    selectedFilter?: { id: string }[];
    /** A document was added: the tab is to load again. */
    addedUrl?: boolean;
    /** What the viewer shows: a PDF, or else a web page. */
    pdfPreviewUrl?: string;
    webViewUrl?: string;
    /** The lists that wait for an upload, by `listKey`. */
    uploading?: string[];
  }
}
