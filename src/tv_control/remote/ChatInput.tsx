import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextStyle } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { fonts } from '@/ui/theme/fonts';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunPressable } from '@/ui/widgets/pressables';

interface Props {
  placeholder: string;
  placeholderColor: string;
  textInputStyle?: StyleProp<TextStyle>;
  /** Resolves with whether the text may go. */
  onSubmit: (text: string) => Promise<boolean>;
  /** Whether somebody is in the middle of a text. */
  onTyping: (typing: boolean, text: string) => void;
}

/** One line of text and a button that sends it. What couldn't be sent stays for another try. */
export function ChatInput({ placeholder, placeholderColor, textInputStyle, onSubmit, onTyping }: Props) {
  const [text, setText] = useState('');
  const [sending, setSending] = useState(false);
  const field = useRef<TextInput>(null);
  const change = (next: string) => {
    setText(next);
    onTyping(next !== '', next);
  };
  const submit = async () => {
    if (sending) return;
    if (!text.trim()) {
      field.current?.focus();
      return;
    }
    setSending(true);
    const done = await onSubmit(text);
    setSending(false);
    if (done) setText('');
  };
  // Phones close the keyboard when its field can't be edited, or gets another parent, as it would with the fading.
  return (
    <View collapsable={false} style={[styles.row, sending ? styles.waiting : null]}>
      <TextInput
        ref={field}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={placeholderColor}
        aria-label={placeholder}
        submitBehavior="submit"
        // The same for browsers.
        blurOnSubmit={false}
        returnKeyType="send"
        style={[styles.input, textInputStyle]}
        onChangeText={(next) => (sending ? undefined : change(next))}
        onFocus={() => onTyping(text !== '', text)}
        onBlur={() => onTyping(false, text)}
        onSubmitEditing={() => void submit()}
      />
      <MirunPressable accessibilityLabel="Send" disabled={sending} style={styles.send} onPress={() => void submit()}>
        <MirunImage source={appImages.chat_submit} tintColor={colors.white} style={styles.picture} />
      </MirunPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    maxWidth: 500,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.subheading,
  },
  waiting: { opacity: 0.2 },
  input: { flex: 1, minWidth: 0, height: 46, paddingLeft: 8, fontSize: 14, fontFamily: fonts.semibold },
  send: {
    width: 44,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: 5,
    borderBottomRightRadius: 5,
    backgroundColor: colors.winter_green_5,
  },
  picture: { width: 20, height: 20 },
});
