import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { fill } from '@/core/text/fill';

import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunBullet } from './MirunBullet';
import { MirunTextV2 } from './MirunTextV2';

/** One line of a text from the servers. */
export interface ServerLine {
  /** "bullet" for a point of a list. */
  type?: string;
  text?: string;
  boldText?: string;
  text_bold?: string[];
  linkText?: string;
  linkUrl?: string;
}

interface Props {
  lines: readonly ServerLine[] | undefined;
  /** Fills each "#{RESIDENT_NAME}" that comes first in its text. */
  name?: string;
  style?: StyleProp<TextStyle>;
}

/** Paragraphs and points as the servers send them. */
export const ServerLines = ({ lines, name, style }: Props) =>
  lines?.map((line, index) => {
    const named = (text: string | undefined) => fill(text, { RESIDENT_NAME: name });
    const bold = [line.boldText, ...(line.text_bold ?? [])].filter((words) => words !== undefined).map(named);
    const text = (
      <MirunTextV2
        key={index}
        style={[textStyles.body, styles.text, style]}
        toBold={bold}
        linkText={line.linkText}
        linkURL={line.linkUrl}
      >
        {named(line.text)}
      </MirunTextV2>
    );
    return line.type === 'bullet' ? (
      <View key={index} style={styles.point}>
        <MirunBullet color={colors.gray_1} style={styles.dot} />
        {text}
      </View>
    ) : (
      text
    );
  }) ?? null;

const styles = StyleSheet.create({
  point: { flexDirection: 'row' },
  dot: { marginTop: 9 },
  text: { flexShrink: 1 },
});
