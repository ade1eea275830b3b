import { StyleSheet, View } from 'react-native';

import { MirunText } from '@/ui/widgets/MirunText';

import { getMessageBody } from '../message.logic';
import type { BubbleProps } from './ChatMessage';
import { ReportControl } from './ReportControl';
import { strongWords, words } from './words';

export function TextBody({ entry }: BubbleProps) {
  return (
    <View style={styles.row}>
      <View style={styles.lines}>
        {getMessageBody(entry).map((line, index) => (
          <MirunText key={index} style={entry.type === 'reminder_status' && index === 0 ? strongWords : words}>
            {line}
          </MirunText>
        ))}
      </View>
      <ReportControl entry={entry} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  lines: { flexShrink: 1, maxWidth: 250 },
});
