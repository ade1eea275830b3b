import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { log } from '@/core/logging/log';
import { PdfPages } from '@/platform/pdfPages';
import type { PdfProblem } from '@/platform/pdfPages.types';

import { ErrorText } from '../fields/ErrorText';
import { MirunLoadingView } from '../widgets/MirunLoadingView';
import { PageName } from '../widgets/PageName';

const problems: Record<PdfProblem, string> = {
  unreadable: 'Some Error Occured',
  unsupported: 'This browser can’t show PDFs. Please download the document.',
};

interface Props {
  /** The PDF's address. */
  pdfSource: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A PDF, filling its frame. */
export function PDFViewer({ pdfSource, containerStyle }: Props) {
  const [state, setState] = useState<'loading' | 'loaded' | PdfProblem>('loading');
  const problem = state === 'loading' || state === 'loaded' ? undefined : problems[state];
  return (
    <View style={[styles.frame, problem ? styles.centred : null, containerStyle]}>
      <PageName>Document</PageName>
      {problem ? (
        <ErrorText text={problem} />
      ) : (
        <PdfPages
          url={pdfSource}
          onLoad={() => setState('loaded')}
          onError={(kind, cause) => {
            log.debug('PDF', kind, cause);
            setState(kind);
          }}
        />
      )}
      {state === 'loading' ? <MirunLoadingView /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%' },
  centred: { alignItems: 'center', justifyContent: 'center', padding: 16 },
});
