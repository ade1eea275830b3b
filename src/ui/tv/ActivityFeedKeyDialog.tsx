/*
 * Shows a legend of chart colours in a popup, with texts from the server. Each entry's key is both
 * the palette name of its square and, for some states, the key of a longer explanation. Pressing
 * an info button stores that key in `infoKey`, which mounts the second dialog beside the first;
 * closing it empties the key and leaves the legend open.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useServerTexts } from '@/core/session/serverTexts';

import { MirunModal } from '../frames/MirunModal';
import { colors, paletteColor } from '../theme/colors';
import { InfoButton } from '../widgets/InfoButton';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunText } from '../widgets/MirunText';
import { ActivityFeedKeyInfoDialog, type ChartKey } from './ActivityFeedKeyInfoDialog';

/**
 * The keys that get an info button. The button also needs `onInfo`, which only the TV card
 * receives, so a presence entry has none.
 */
const explained = ['console_offline', 'tv_power_unknown'];

type Props = { isVisible: boolean; onClose: () => void; showActivity?: boolean };

/** What the colours of the activity charts mean. */
export function ActivityFeedKeyDialog({ isVisible, onClose, showActivity }: Props) {
  const { texts } = useServerTexts<ChartKey>('activity_feed_key', isVisible);
  // An empty string means that no explanation is open. The second dialog exists only while a key
  // is set, which is why its `isVisible` can be constant.
  const [infoKey, setInfoKey] = useState('');
  return (
    <>
      <MirunModal
        isVisible={isVisible}
        onBackdropPress={onClose}
        closeIcon
        containerStyle={styles.frame}
        accessibilityLabel="What the colours mean"
      >
        <ScrollView contentContainerStyle={styles.cards}>
          <KeyCard title="TV State:" entries={texts?.tv_state} onInfo={setInfoKey} />
          {showActivity ? <KeyCard title="Presence:" entries={texts?.activity} /> : null}
        </ScrollView>
      </MirunModal>
      {infoKey ? <ActivityFeedKeyInfoDialog infoKey={infoKey} isVisible onClose={() => setInfoKey('')} /> : null}
    </>
  );
}

/**
 * Until the texts arrive, `entries` falls back to an empty object and the card shows just its
 * title and separator. A key that the palette doesn't know leaves the square without a fill, but
 * its label still lines up with the others.
 */
const KeyCard = ({
  title,
  entries = {},
  onInfo,
}: {
  title: string;
  entries?: Record<string, string>;
  onInfo?: (key: string) => void;
}) => (
  <View style={styles.card}>
    <MirunText type="semibold" role="heading" style={styles.title}>
      {title}
    </MirunText>
    <ListItemSeparator />
    {Object.entries(entries).map(([color, label]) => (
      <View key={color} style={styles.line}>
        <View style={[styles.square, { backgroundColor: paletteColor(color) }]} />
        <MirunText style={styles.label}>{label}</MirunText>
        {onInfo && explained.includes(color) ? <InfoButton label={label} onPress={() => onInfo(color)} /> : null}
      </View>
    ))}
  </View>
);

/**
 * `frame` takes away padding, background and shadow, so the white cards appear to float on their
 * own.
 */
const styles = StyleSheet.create({
  frame: { padding: 0, borderRadius: 0, backgroundColor: colors.transparent, boxShadow: 'none' },
  cards: { gap: 8 },
  card: { padding: 16, gap: 12, borderRadius: 8, backgroundColor: colors.white },
  title: { fontSize: 16, lineHeight: 24, color: colors.gray_1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { width: 18, height: 18, borderRadius: 4 },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: colors.gray_1 },
});
