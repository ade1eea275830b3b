/*
 * Lays out dashboard cards: a picture, up to three lines of text, a wellness check notice, boxes
 * and something at the right end. `CardFrame` takes picture, boxes and right end as ready-made
 * nodes, so it needs to know nothing about residents or rooms; `CardPicture` and `CardBadges` draw
 * such nodes. Frame and badges both ask `useNarrow`, so they change between wide and narrow form
 * at the same window size.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { commonStyles } from '@/ui/theme/commonStyles';
import { fonts } from '@/ui/theme/fonts';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable, PressRoom } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import type { dashboardCard } from './cards.logic';
import type { PressSource } from './handleCardPress';

/**
 * Sign, background and tint for each card type, used where no picture is given. The keys have to
 * cover each `type` of `dashboardCard`, because `CardPicture` reads the entry without a fallback.
 */
const tiles = {
  resident: { image: appImages.profile_fill, color: colors.teal_8, glyph: colors.winter_green_3 },
  apartment: { image: appImages.apartment_fill, color: colors.ochre_9, glyph: colors.ochre_3 },
  community_space: { image: appImages.community_space, color: colors.light_ochre_7, glyph: colors.gray_2 },
};

/** The picture of a person, or the sign of what the card stands for. */
export function CardPicture({ type, source }: Pick<dashboardCard, 'type'> & { source?: ImageSourcePropType }) {
  const tile = tiles[type];
  if (source) return <MirunImage fills source={source} style={styles.picture} />;
  return (
    <View style={[styles.picture, { backgroundColor: tile.color }]}>
      <MirunImage source={tile.image} tintColor={tile.glyph} style={styles.glyph} />
    </View>
  );
}

/**
 * Texts that are missing or empty take no space and are left out of the spoken label too.
 */
interface FrameProps {
  /** The fill of a card that wants attention. */
  highlight?: 'ochre_9' | 'magenta_8';
  picture: ReactNode;
  /** Small above the title. */
  label?: string;
  title?: string;
  /** Small below the title. */
  note?: string;
  wellnessCheck?: boolean;
  /**
   * May hold buttons of its own, as may `right`; if either is given, the frame tells its pressable
   * so through `holdsButtons`.
   */
  boxes?: ReactNode;
  right?: ReactNode;
  onPress: () => void;
  testID?: string;
}

/** Up to small tablets a card has no room for the boxes beside the name. */
export function useNarrow() {
  const size = useSizeClass();
  // Every other size class gets the wide layout.
  return size === 'xs' || size === 'sm';
}

/** Boxes stand beside the name, in narrow windows below it. */
export function CardFrame({
  highlight,
  picture,
  label,
  title,
  note,
  wellnessCheck,
  boxes,
  right,
  onPress,
  testID,
}: FrameProps) {
  // In narrow windows the content becomes a column: `right` moves into the head row next to the
  // texts, and the boxes go underneath. In wide ones the right end keeps its width even when
  // `right` is empty, so that what stands before it lines up from card to card.
  const phone = useNarrow();
  // The ochre tint goes with the ochre fill only; on magenta or on a plain card the notice is
  // gray.
  const checkColor = highlight === 'ochre_9' ? colors.ochre_3 : colors.gray_1;
  // The spoken label joins whatever is present: label '12' and title 'Lounge' with an open check
  // give '12, Lounge, Open Wellness Check'. Dropping the empty parts first avoids stray commas.
  return (
    <View
      style={[
        styles.card,
        highlight
          ? {
              backgroundColor: colors[highlight],
              borderColor: highlight === 'ochre_9' ? colors.sun_6_tint : colors.magenta_6,
            }
          : null,
      ]}
    >
      <MirunPressable
        onPress={onPress}
        holdsButtons={Boolean(boxes || right)}
        testID={testID}
        accessibilityLabel={[label, title, note, wellnessCheck && 'Open Wellness Check'].filter(Boolean).join(', ')}
        style={[styles.content, phone ? styles.phone : null]}
      >
        <View style={[styles.head, phone ? styles.phoneHead : styles.wideHead]}>
          {picture}
          <View style={styles.texts}>
            {label ? (
              <MirunText numberOfLines={1} style={[styles.label, highlight ? styles.onHighlight : null]}>
                {label}
              </MirunText>
            ) : null}
            {title ? (
              <MirunText numberOfLines={1} style={textStyles.card}>
                {title}
              </MirunText>
            ) : null}
            {note ? <MirunText style={textStyles.small}>{note}</MirunText> : null}
            {wellnessCheck ? (
              <View style={styles.check}>
                <MirunIcon name="clock-alert" size={32} width={16} height={16} iconColor={checkColor} />
                <MirunText type="semibold" style={[styles.checkText, { color: checkColor }]}>
                  Open Wellness Check
                </MirunText>
              </View>
            ) : null}
          </View>
          {phone ? right : null}
        </View>
        {boxes ? <View style={phone ? styles.boxesBelow : styles.boxesBeside}>{boxes}</View> : null}
        {phone ? null : <View style={styles.right}>{right}</View>}
      </MirunPressable>
    </View>
  );
}

interface BadgesProps {
  /** Unread messages and missed calls. */
  count: number;
  assistRequest?: boolean;
  /** Above each other where there is room. */
  stacked?: boolean;
  /**
   * Receives which badge was pressed, 'unreadBadge' or 'assistReq', so that one handler can serve
   * both.
   */
  onPress: (source: PressSource) => void;
}

/** What waits for an answer; each is a button of its own. */
export function CardBadges({ count, assistRequest, stacked, onPress }: BadgesProps) {
  const phone = useNarrow();
  // A count of 0 without a request leaves nothing to draw. With a request but no count, the
  // ternary below matters: `count && …` would yield a bare 0, which React Native does not accept
  // outside a text.
  if (!count && !assistRequest) return null;
  // The row is reversed, so the unread count stands at the right edge with the assist request to
  // its left; stacked, the count is on top.
  return (
    <View style={[styles.badges, stacked && !phone ? styles.stacked : null]}>
      {count ? (
        <MirunPressable
          onPress={() => onPress('unreadBadge')}
          testID="unreadBadge"
          accessibilityLabel={`${count} unread messages and missed calls`}
        >
          <PressRoom width={24} />
          <MirunBadge count={count} size={24} />
        </MirunPressable>
      ) : null}
      {assistRequest ? (
        <MirunPressable onPress={() => onPress('assistReq')} testID="assistReq" accessibilityLabel="Assist Requests">
          <PressRoom width={24} />
          <MirunImage source={appImages.alert_line} style={styles.assist} />
        </MirunPressable>
      ) : null}
    </View>
  );
}

/**
 * `boxesBelow` depends on two other styles: its 52 is the picture's width of 40 plus the
 * `phoneHead` gap of 12, which makes the boxes start where the texts start. Change the three
 * together.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
    ...commonStyles.boxShadow,
  },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 24,
    minHeight: 64,
  },
  phone: { flexDirection: 'column', alignItems: 'stretch', gap: 4, paddingHorizontal: 12 },
  head: { flexDirection: 'row', gap: 16 },
  wideHead: { flex: 1, alignItems: 'center' },
  phoneHead: { gap: 12 },
  picture: { width: 40, height: 40, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  glyph: { width: 24, height: 24 },
  texts: { flex: 1, minHeight: 40, justifyContent: 'center' },
  label: { ...textStyles.small, fontFamily: fonts.semibold },
  onHighlight: { color: colors.gray_2 },
  check: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  checkText: { fontSize: 14, lineHeight: 20 },
  boxesBeside: { width: 312 },
  boxesBelow: { marginLeft: 52 },
  right: { width: 64, alignItems: 'flex-end' },
  badges: { flexDirection: 'row-reverse', alignItems: 'center', gap: 16 },
  stacked: { flexDirection: 'column', gap: 8 },
  assist: { width: 24, height: 24 },
});
