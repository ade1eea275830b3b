/*
 * Shows one event of the feed: a coloured badge, sentences below it and, if the event carries it,
 * the state of the TV. The wording comes from the functions of eventRow.logic, fed with the texts
 * and sitting hours in the store. A button beside the badge opens the longer explanation, which
 * may end in a link to support.
 */
import { StyleSheet, View } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { ask } from '@/core/dialogs/ask';
import type { FeedItem } from '@/core/records/activityFeed';
import { useAppSelector } from '@/core/store/appStore';
import { outside } from '@/platform/outside';
import { textStyles } from '@/ui/theme/textStyles';
import { Chip } from '@/ui/widgets/Chip';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { type EventRow, eventRow, remoteUse, triggerLine } from './eventRow.logic';

/**
 * The keys are the link texts that an EventRow can have as `support`; the values are added to the
 * configured support link.
 */
const supportPages = { 'Contact Support': '', 'Support.': '/kb-search-results?term=smart%20plug' };

async function explain(lines: readonly string[], support: EventRow['support']) {
  // One place for each line, with the link at the last: three lines give null, null, link. Without
  // `support` there are no links at all.
  const links = support && [...lines.slice(1).map(() => null), { id: 'support', text: support }];
  const answer = await ask({ body: [...lines], links });
  if (support && answer?.id === 'support') void outside.openUrl(envConfig.supportLink + supportPages[support]);
}

/** One event of the feed in words; `compact` says no more than what it was. */
export function EventMapping({ item, compact = false }: { item: FeedItem; compact?: boolean }) {
  const { activityText, activityInfo, sittingHours } = useAppSelector(({ activityFeed }) => activityFeed);
  // Undefined for an unknown kind of event. The badge is then missing, but the lines read straight
  // from the item can still appear.
  const row = eventRow(item, activityText, sittingHours);
  // May be undefined while the texts aren't there or the row names none. The check for a filled
  // array below keeps the button from opening an empty dialog.
  const info = activityInfo[row?.info ?? ''];
  const { other_info } = item;
  return (
    <View style={styles.event}>
      {row?.badge && row.color ? (
        <View style={styles.badge}>
          <Chip text={row.badge} color={row.color} />
          {Array.isArray(info) && info.length ? (
            <InfoButton size={20} label={row.badge} onPress={() => void explain(info, row.support)} />
          ) : null}
        </View>
      ) : null}
      {(compact ? [] : [row?.description, remoteUse(item), triggerLine(item)]).map((text, index) =>
        text ? (
          <MirunText key={index} style={textStyles.body}>
            {text}
          </MirunText>
        ) : null,
      )}
      {other_info === 'tv_on' || other_info === 'tv_off' ? (
        <View style={styles.badge}>
          <MirunText style={textStyles.body}>When it came online, the TV was</MirunText>
          {other_info === 'tv_on' ? <Chip text="ON" color="teal_4" /> : <Chip text="OFF" color="magenta_5" />}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  event: { gap: 4 },
  badge: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
