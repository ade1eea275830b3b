import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type KeyboardTypeOptions, type StyleProp, type ViewStyle } from 'react-native';

import { log } from '@/core/logging/log';

import { colors } from '../theme/colors';
import { MirunText } from '../widgets/MirunText';
import { useSizeClass } from '../widgets/useSizeClass';

const LENGTH = 6;

type Props = {
  otp?: string;
  /** The whole code after every change. */
  onCodeChanged?: (code: string) => void;
  /** The whole code when its last character has come. */
  onCodeFilled?: (code: string) => void;
  keyboardType?: KeyboardTypeOptions;
  error?: boolean;
  /** Shows every cell empty while true. */
  clearInputs?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Six cells for a code. One clear text field lies over them: pasting, the phone's offer of a code from a text message and
 * screen readers work as in any other field.
 */
export const MirunOtpView = memo(function MirunOtpView(props: Props) {
  const {
    otp = '',
    onCodeChanged,
    onCodeFilled,
    keyboardType = 'default',
    error = false,
    clearInputs = false,
    style,
  } = props;
  const phone = useSizeClass() === 'xs';
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const code = clearInputs ? '' : otp.slice(0, LENGTH);

  useEffect(() => {
    const timer = setTimeout(() => {
      try {
        input.current?.focus();
      } catch (failure) {
        log.error('The code field could not take the cursor', failure);
      }
    });
    return () => clearTimeout(timer);
  }, []);

  const change = (typed: string) => {
    const characters = typed.replace(keyboardType === 'numeric' ? /\D/g : /[^\p{L}\p{N}]/gu, '');
    // A code that is pasted behind a full one takes its place.
    const next = characters.slice(characters.length === 2 * LENGTH ? LENGTH : 0).slice(0, LENGTH);
    if (next === code) return;
    onCodeChanged?.(next);
    if (next.length === LENGTH) onCodeFilled?.(next);
  };

  const cursor = focused ? Math.min(code.length, LENGTH - 1) : -1;
  return (
    <View style={[styles.row, phone ? styles.phone : null, style]}>
      {Array.from({ length: LENGTH }, (_, index) => (
        <View
          key={index}
          aria-hidden
          style={[styles.cell, index === cursor ? styles.current : null, error ? styles.wrong : null]}
        >
          {code[index] ? (
            <MirunText type="semibold" style={styles.character}>
              {code[index]}
            </MirunText>
          ) : null}
          {index === cursor && !code[index] ? <View style={styles.cursor} /> : null}
        </View>
      ))}
      <TextInput
        allowFontScaling={false}
        ref={input}
        testID="otpInput"
        accessibilityLabel={`Code, ${LENGTH} characters`}
        aria-invalid={error}
        value={code}
        onChangeText={change}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType={keyboardType}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        selection={{ start: code.length, end: code.length }}
        caretHidden
        style={styles.input}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    width: 400,
    maxWidth: '100%',
    height: 80,
    marginTop: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  phone: { width: '100%' },
  cell: {
    width: 45,
    height: 60,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
  },
  current: { borderWidth: 2, borderColor: colors.teal },
  wrong: { borderColor: colors.magenta_5 },
  character: { fontSize: 24, lineHeight: 32, color: colors.black },
  cursor: { width: 2, height: 26, backgroundColor: colors.winter_green_5 },
  input: {
    ...StyleSheet.absoluteFill,
    padding: 0,
    fontSize: 24,
    color: 'transparent',
    backgroundColor: 'transparent',
    // The browser draws its own ring and cursor; the cells show both.
    outlineStyle: 'none',
    caretColor: 'transparent',
  } as object,
});
