import { memo, useMemo, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ChatMessageType } from '@/core/records/chat';
import { DateLib } from '@/core/time/dates';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { useOpenChat } from '../ChatContext';
import type { ChatRow } from '../history.logic';
import { assistEventOf, type chatMsgObj, getMsgObj, isShown } from '../message.logic';
import { AssistEventLine } from './AssistEventLine';
import { CallbackRequest } from './CallbackRequest';
import { CallRecord } from './CallRecord';
import { MediaRequest } from './MediaRequest';
import { PhotoGroup } from './PhotoGroup';
import { TextBody } from './TextBody';
import { VideoCell } from './VideoCell';

export interface BubbleProps {
  entry: chatMsgObj;
  /** It came while the chat was open. */
  isNew: boolean;
}

/** What a bubble holds. Other types have none. */
const contents: { [Type in ChatMessageType]?: ComponentType<BubbleProps> } = {
  text: TextBody,
  reminder_status: TextBody,
  image: PhotoGroup,
  video: VideoCell,
  message_request: MediaRequest,
  video_call: CallRecord,
  callback_request: CallbackRequest,
};

/** One row of a chat. */
export const ChatMessage = memo(function ChatMessage({ row }: { row: ChatRow }) {
  const { contacts, myId } = useOpenChat();
  const entry = useMemo(() => getMsgObj(row, contacts, myId), [row, contacts, myId]);
  if (!isShown(entry)) return null;
  const event = assistEventOf(entry);
  if (event) return <AssistEventLine entry={entry} {...event} />;
  return <Message entry={entry} isNew={row.changed > 0} />;
});

function Message({ entry, isNew }: BubbleProps) {
  const { ctx, creatorType, isPhone } = useOpenChat();
  const { type, sent, name, image, time } = entry;
  const Content = contents[type];
  const side = sent ? styles.right : styles.left;
  const isReminder = type === 'reminder_status';
  const isOpenRequest = Boolean(entry.assist_tile_name) && !entry.resolved_by && creatorType !== 'AssistRequestChat';
  return (
    <View style={isPhone ? styles.phoneRow : styles.row}>
      <View style={[styles.above, sent ? styles.aboveRight : null]}>
        {!sent && ctx !== 'resident' ? <MirunText style={textStyles.label}>{name}</MirunText> : null}
        {isReminder ? null : <MirunText style={textStyles.small}>{DateLib(time).format('MMM DD, h:mm a')}</MirunText>}
      </View>
      <View style={[styles.line, side]}>
        <MirunImage
          source={image ? { uri: image } : appImages.profile}
          accessibilityLabel={name}
          style={styles.avatar}
        />
        <View style={[styles.tail, sent ? styles.tailRight : styles.tailLeft]} />
        {Content ? (
          <View style={[styles.bubble, sent || type === 'video' ? styles.sent : styles.received]}>
            <Content entry={entry} isNew={isNew} />
            {isOpenRequest ? <MirunBadge text="!" style={styles.mark} /> : null}
            {isReminder ? (
              <View style={[styles.mark, styles.reminder]}>
                <MirunImage source={appImages.iconReminder} tintColor={colors.white} style={styles.reminderIcon} />
              </View>
            ) : null}
          </View>
        ) : null}
      </View>
    </View>
  );
}

const AVATAR = 32;
const GAP = 16;

const styles = StyleSheet.create({
  row: { paddingVertical: 7.5, minHeight: 60 },
  phoneRow: { paddingVertical: 5, minHeight: 40 },
  above: { marginHorizontal: AVATAR + GAP, marginBottom: 2 },
  aboveRight: { alignItems: 'flex-end' },
  line: { alignItems: 'flex-start' },
  left: { flexDirection: 'row' },
  right: { flexDirection: 'row-reverse' },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: 6, backgroundColor: colors.white },
  // Partly behind the bubble.
  tail: { width: 0, height: 0, marginTop: 12, borderTopWidth: 20 },
  tailLeft: {
    marginLeft: 6,
    marginRight: -10,
    borderTopColor: colors.gray_4,
    borderLeftWidth: 20,
    borderLeftColor: colors.transparent,
  },
  tailRight: {
    marginRight: 6,
    marginLeft: -10,
    borderTopColor: colors.ochre_5,
    borderRightWidth: 20,
    borderRightColor: colors.transparent,
  },
  bubble: { flexShrink: 1, borderRadius: 12, padding: 12 },
  sent: { backgroundColor: colors.ochre_5 },
  received: { backgroundColor: colors.gray_4 },
  mark: { position: 'absolute', top: -8, right: -8 },
  reminder: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.ochre_3,
  },
  reminderIcon: { width: 16, height: 16 },
});
