/*
 * Shows the PDF given by the route's `source` on a screen without a header.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { Screen } from '@/ui/frames/Screen';
import { PDFViewer } from '@/ui/media/PDFViewer';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { Clipped } from '@/ui/widgets/pressables';

export function SwitchInstallPdfViewer() {
  const { source = '' } = useRouteParams('SWITCH_INSTALL_PDF_VIEWER');
  const navigation = useNavigation();
  // With the header hidden, "Done" is the way back that the screen itself offers, so it has to
  // stay outside the viewer.
  return (
    <Screen hideHeader disableSV>
      <Clipped value={true}>
        <MirunButton title="Done" kind="link" style={styles.done} onPress={navigation.goBack} />
      </Clipped>
      <PDFViewer pdfSource={source} />
    </Screen>
  );
}

const styles = StyleSheet.create({ done: { alignSelf: 'flex-end', minWidth: 0 } });
