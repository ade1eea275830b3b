/*
 * Turns the server's rows of segments into text. A row becomes one line of inline segments,
 * followed by its bulleted sub-lines and then by a framed box for each PIN. `InstructionRows`
 * filters the segments and passes them on to small stateless components. The first segment left in
 * a row decides on its bullet and indentation.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { outside } from '@/platform/outside';
import { MirunBullet } from '@/ui/text/MirunBullet';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import type { Instructions, InstructionSegment } from './installGuide.logic';

/**
 * A row that starts with one of these types gets no bullet, even in a bulleted list.
 */
const PLAIN = ['desctext', 'bolddesctext', 'pinText'];
const isBold = ({ type }: InstructionSegment) => type === 'bold' || type === 'bolddesctext';

/**
 * Segments are nested inside the text of `Line`, so they flow on as one paragraph. A link shows
 * only its `text`; the other types can add a semibold ending, as with "Press " and a `bold_text`
 * of "OK".
 */
const Segment = ({ segment }: { segment: InstructionSegment }) =>
  segment.type === 'link' ? (
    <MirunText role="link" style={textStyles.link} onPress={() => void outside.openUrl(segment.link ?? '')}>
      {segment.text}
    </MirunText>
  ) : (
    <MirunText type={isBold(segment) ? 'semibold' : 'regular'}>
      {segment.text}
      {segment.bold_text ? <MirunText type="semibold">{segment.bold_text}</MirunText> : null}
    </MirunText>
  );

/**
 * Stands below the line in addition to it: a PIN segment also passes through `Segment`, which
 * shows its `text` if it has one.
 */
const Pin = ({ segment }: { segment: InstructionSegment }) => (
  <View style={styles.pin}>
    <MirunText style={textStyles.small}>{segment.pinText}</MirunText>
    <MirunText type="semibold" style={styles.figures}>
      {segment.pin}
    </MirunText>
  </View>
);

type Props = {
  rows: Instructions | undefined;
  bulleted?: boolean;
  /** Boxes that ask for no PIN. */
  withoutPin?: boolean;
};

/** The server's instructions, one line a row. */
export const InstructionRows = ({ rows = [], bulleted = false, withoutPin = false }: Props) => (
  <View style={styles.rows}>
    {rows.map((row, index) => {
      // Has to come first, because the bullet, the indentation and the sub-lines all go by what is
      // left. With `withoutPin`, a row of a text and a PIN keeps the text, and a row of a PIN
      // alone disappears.
      const segments = row.filter(({ type }) => !(withoutPin && type === 'pinText'));
      const [first] = segments;
      // Covers rows that arrive empty as well as those emptied by the filter; returning null adds
      // no blank gap to the list.
      if (!first) return null;
      // Two fields differ by one capital: `subtext` on the first segment indents the whole row,
      // while `subText` holds the lines printed below it, from whichever segment has them.
      return (
        <View key={index} style={[styles.lines, first.subtext ? styles.indented : null]}>
          <Line bulleted={bulleted && !PLAIN.includes(first.type ?? '')}>
            {segments.map((segment, at) => (
              <Segment key={at} segment={segment} />
            ))}
          </Line>
          {segments
            .flatMap(({ subText }) => subText ?? [])
            .map((line) => (
              <View key={line} style={styles.indented}>
                <Line bulleted>{line}</Line>
              </View>
            ))}
          {segments
            .filter(({ type }) => type === 'pinText')
            .map((segment) => (
              <Pin key={segment.pin} segment={segment} />
            ))}
        </View>
      );
    })}
  </View>
);

/**
 * Bullet and text share a row, and `flex: 1` on the text makes long lines wrap beside the bullet.
 * Being a `const`, it may stand below its user because it is read only at render time.
 */
const Line = ({ bulleted, children }: { bulleted: boolean; children: ReactNode }) => (
  <View style={styles.line}>
    {bulleted ? <MirunBullet /> : null}
    <MirunText style={[textStyles.body, styles.text]}>{children}</MirunText>
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: 12 },
  lines: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  text: { flex: 1 },
  indented: { marginLeft: 24 },
  pin: {
    alignItems: 'center',
    marginVertical: 8,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.light_ochre_8,
  },
  figures: { fontSize: 32, lineHeight: 40, color: colors.heading, letterSpacing: 4 },
});
