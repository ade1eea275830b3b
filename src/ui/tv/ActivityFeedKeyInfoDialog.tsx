/*
 * Shows the server's explanation for one key as a scrolling column of blocks. It reads the same
 * 'activity_feed_key' texts as the legend, and takes the blocks listed under `infoKey` in `info`.
 * Each block is drawn as a paragraph, a bulleted list or a row that can mix words and links. A key
 * without blocks leaves the column empty, with the close icon still there.
 */
import { ScrollView, StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';

import { useServerTexts } from '@/core/session/serverTexts';
import { outside } from '@/platform/outside';

import { MirunModal } from '../frames/MirunModal';
import { MirunBullet } from '../text/MirunBullet';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { CloseIcon } from '../widgets/CloseIcon';
import { MirunLoadingView } from '../widgets/MirunLoadingView';
import { MirunText } from '../widgets/MirunText';

/**
 * The style comes from the server and is placed last in each style array, so it overrides the
 * app's own.
 */
type Styled = { text?: string; style?: TextStyle };
type RowItem = Styled & { linkText?: string; url?: string };
/**
 * A block is meant to fill one of three shapes; if it has several, `InfoBlock` takes text before
 * list and list before row.
 */
type Block = Styled & { list?: Styled[]; row?: { style?: ViewStyle; items?: RowItem[] } };

/** What the server says of the colours and states of the TV. */
export type ChartKey = {
  tv_state?: Record<string, string>;
  activity?: Record<string, string>;
  /**
   * Keyed by the same names as `tv_state`, so the key of a legend entry finds its explanation.
   */
  info?: Record<string, Block[]>;
};

type Props = { infoKey: string; isVisible: boolean; onClose: () => void };

/** Explains one state of the TV box. */
export function ActivityFeedKeyInfoDialog({ infoKey, isVisible, onClose }: Props) {
  const { texts, loading } = useServerTexts<ChartKey>('activity_feed_key', isVisible);
  return (
    <MirunModal
      isVisible={isVisible}
      onBackdropPress={onClose}
      containerStyle={styles.box}
      accessibilityLabel="Explanation"
    >
      <ScrollView style={styles.blocks}>
        {texts?.info?.[infoKey]?.map((block, index) => (
          <InfoBlock key={index} {...block} />
        ))}
      </ScrollView>
      <CloseIcon testID="closePopup" onPress={onClose} />
      {loading ? <MirunLoadingView size="small" /> : null}
    </MirunModal>
  );
}

/**
 * An empty text counts as none and falls through to the list. An empty list still counts as a
 * list: it draws nothing, and the row is not looked at.
 */
function InfoBlock({ text, style, list, row }: Block) {
  if (text) return <MirunText style={[styles.text, styles.paragraph, style]}>{text}</MirunText>;
  if (list) {
    return list.map((entry, index) => (
      <View key={index} style={styles.line}>
        <MirunBullet color={colors.gray_1} style={styles.dot} />
        <MirunText style={[styles.text, styles.fill, entry.style]}>{entry.text}</MirunText>
      </View>
    ));
  }
  // The last resort, also reached by a block with no content, which leaves an empty view with its
  // top margin. Within a row, an item with both `text` and `linkText` is drawn as plain text, and
  // one with neither is skipped.
  return (
    <View style={[styles.line, row?.style]}>
      {row?.items?.map((item, index) =>
        item.text ? (
          <MirunText key={index} style={[styles.text, item.style]}>
            {item.text}
          </MirunText>
        ) : item.linkText ? (
          <MirunText
            key={index}
            role="link"
            onPress={() => void outside.openUrl(item.url ?? '')}
            style={[styles.text, styles.link, item.style]}
          >
            {item.linkText}
          </MirunText>
        ) : null,
      )}
    </View>
  );
}

/**
 * The dot is 4 high and starts at 10, so its centre is at 12, the middle of a 24-high body line.
 * `flexWrap` lets the words and links of a row move on to a next line.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'flex-start', padding: 16, minHeight: 76 },
  blocks: { flex: 1 },
  text: textStyles.body,
  paragraph: { marginTop: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4 },
  dot: { width: 4, height: 4, marginTop: 10 },
  fill: { flex: 1 },
  link: { color: colors.winter_green_5 },
});
