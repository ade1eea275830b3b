/*
 * Draws the toast held in the store and reports which of its buttons was pressed. The answer goes
 * out as a TOAST_ACTION message; the toast itself is not closed here, so that is up to whoever
 * handles the message or changes the store.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { messageService } from '@/core/bus/messageService';
import { useAppSelector } from '@/core/store/appStore';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

/** The app's one notice: above the screens, or pinned over them once it was put off. */
export function Toast() {
  // During a call the toast is hidden but stays in the store, so it shows once the call is over.
  const toast = useAppSelector(({ user }) => (user.onCall ? null : user.toastAlert));
  const phone = useAppSelector(({ layout }) => layout.device === 'xs');
  const { top } = useSafeAreaInsets();
  if (!toast) return null;

  const { txt, btn1Txt, btn2Txt, ctx, persist } = toast;
  // The type of the answer is the button's own label, so whoever handles it compares with that
  // text, and rewording a button changes the message. ctx goes back as it came.
  const answer = (type: string) => messageService.send({ type: 'TOAST_ACTION', payload: { type, ctx } });
  // A persisting toast lies over the screens and is moved down; the other takes up room and is
  // padded instead. With a top inset of 47 both values are 57.
  return (
    <View role="alert" style={[styles.box, persist ? [styles.pinned, { top: top + 10 }] : { paddingTop: top + 10 }]}>
      <MirunText style={styles.text}>{txt}</MirunText>
      <View style={[styles.buttons, phone ? styles.narrow : null]}>
        {btn1Txt ? (
          <MirunButton type="small" title={btn1Txt} style={styles.button} onPress={() => answer(btn1Txt)} />
        ) : null}
        {btn2Txt ? (
          <MirunButton
            type="small"
            kind="danger"
            title={btn2Txt}
            style={styles.button}
            onPress={() => answer(btn2Txt)}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 30,
    paddingVertical: 10,
    borderRadius: 5,
    backgroundColor: colors.darkgrey,
  },
  pinned: { position: 'absolute', zIndex: 10 },
  text: { ...textStyles.body, color: colors.white, textAlign: 'center' },
  buttons: { width: '100%', flexDirection: 'row', justifyContent: 'center', gap: 12 },
  narrow: { width: '80%' },
  button: { flexBasis: 120, width: 'auto' },
});
