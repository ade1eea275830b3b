import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { failureText, tell } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { chatDraftActions } from '@/core/store/chatDraft';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunText } from '@/ui/widgets/MirunText';

import type { ChatCtx } from './ChatContext';
import { MediaButtons } from './MediaButtons';

const LONGEST = 175;
const FOCUS_AFTER = 100;

interface Props {
  ctx: ChatCtx;
  chatRoomId: Id;
  residentId: Id | undefined;
  groupName: string | undefined;
  placeholder?: string;
  onSubmit: (text: string) => Promise<ServerResponse>;
  onSendMedia: () => void;
}

const explainLimit = () =>
  tell(
    '',
    'This limit is in place to ensure your message is clearly displayed on the TV. If you have more to say, simply send this message and start a new one!',
  );

/** Where a chat is written in. A text stays until it has been sent, also when the chat is left. */
export function ChatInputV2({ placeholder, onSubmit, ...chat }: Props) {
  const { chatRoomId } = chat;
  const text = useAppSelector(({ chatDraft }) => chatDraft.texts[chatRoomId] ?? '');
  const setText = (typed: string) => void dispatch(chatDraftActions.write({ chatRoomId, text: typed }));
  const sending = useAppSelector(({ chatDraft }) => chatDraft.sending[chatRoomId] ?? false);
  const setSending = (now: boolean) => void dispatch(chatDraftActions.setSending({ [chatRoomId]: now }));
  const failure = useAppSelector(({ chatDraft }) => chatDraft.failures[chatRoomId]);
  const field = useRef<TextInput>(null);
  const focusText = () => void setTimeout(() => field.current?.focus(), FOCUS_AFTER);

  const onSubmitClick = async () => {
    if (sending) return;
    if (!text.trim()) return focusText();
    dispatch(chatDraftActions.setFailures({ [chatRoomId]: undefined }));
    setSending(true);
    const answer = await onSubmit(text);
    setSending(false);
    if (!answer.ok) {
      const error = failureText(answer, answer.data.error || 'Error sending message. Please contact admin.');
      dispatch(chatDraftActions.setFailures({ [chatRoomId]: { of: text, error } }));
      return;
    }
    dispatch(chatDraftActions.takeOut({ chatRoomId, text }));
    focusText();
  };
  const remaining = LONGEST - text.length;
  return (
    <View style={styles.bar}>
      <View style={styles.column}>
        {/* Phones close the keyboard when its field can't be edited, or gets another parent, as it would with the fading. */}
        <View collapsable={false} style={[styles.field, sending ? styles.waiting : null]}>
          <MediaButtons {...chat} disabled={sending} />
          <MirunTextbox
            textInputRef={field}
            value={text}
            onChangeText={setText}
            placeholder={placeholder}
            maxLength={LONGEST}
            disableText={sending}
            unsaved={false}
            autoFocus
            submitBehavior="submit"
            onSubmitEditing={() => void onSubmitClick()}
            imageIcon="chat_submit"
            iconLabel="Send"
            onPress={() => void onSubmitClick()}
            textStyle={styles.text}
            containerStyle={styles.box}
            testID="chatInput"
          />
        </View>
        <View style={styles.counter}>
          <InfoButton label="Longest message" onPress={explainLimit} />
          <MirunText style={[textStyles.small, remaining === 0 ? styles.full : null]}>
            {`${remaining} Characters remaining`}
          </MirunText>
        </View>
        <ErrorText text={failure?.of === text ? failure.error : ''} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 8,
    borderTopWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.light_ochre_10,
  },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 4 },
  field: { flexDirection: 'row', alignItems: 'center', marginLeft: -10 },
  waiting: { opacity: 0.2 },
  box: { flex: 1, maxWidth: '100%', marginHorizontal: 0, marginVertical: 0 },
  text: { paddingRight: 44 },
  counter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  full: { color: colors.magenta_5 },
});
