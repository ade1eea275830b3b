import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

function view(fields: { pdfPreviewUrl: string; webViewUrl: string }) {
  dispatch(navigationActions.setCommunications(fields));
  navigateTo('COMMUNICATION_PDF_VIEWER_SCREEN');
}

export const viewPdf = (url: string) => view({ pdfPreviewUrl: url, webViewUrl: '' });
export const viewPage = (url: string) => view({ pdfPreviewUrl: '', webViewUrl: url });
