/*
 * Shows either a PDF or a web page, whose address has to be in the store's communications task
 * before the screen opens. If both are set, the PDF wins. The addresses are read once at the start
 * and cleared when the screen goes.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { Screen } from '@/ui/frames/Screen';
import { MirunWebView } from '@/ui/media/MirunWebView';
import { PDFViewer } from '@/ui/media/PDFViewer';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { PageName } from '@/ui/widgets/PageName';
import { Clipped } from '@/ui/widgets/pressables';

/** A document or a web page of the community, as its residents get it. */
export function CommunicationPdfViewerScreen() {
  const navigation = useNavigation();
  // Read in the first render without subscribing, so later changes in the store don't swap the
  // page under the reader.
  const [{ pdfPreviewUrl, webViewUrl = '' }] = useState(() => getState().navigation.communications ?? {});
  // The store outlives the screen: a pdfPreviewUrl left behind would win over a web page opened
  // next.
  useEffect(() => () => void dispatch(navigationActions.setCommunications({ pdfPreviewUrl: '', webViewUrl: '' })), []);
  return (
    <Screen dark hideHeader disableSV>
      <View style={styles.close}>
        <Clipped value={true}>
          <CloseIcon onPress={navigation.goBack} />
        </Clipped>
      </View>
      <View style={styles.content}>
        {pdfPreviewUrl ? (
          <PDFViewer pdfSource={pdfPreviewUrl} />
        ) : (
          <>
            <PageName>Web Page</PageName>
            <MirunWebView url={webViewUrl} isolated />
          </>
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  close: { alignItems: 'flex-end', padding: 4 },
  content: { flex: 1, width: '100%' },
});
