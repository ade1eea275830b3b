import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { MirunBulletText } from '../text/MirunBulletText';
import { colors } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunText } from '../widgets/MirunText';
import { answerPopup } from './answerPopup';
import { PopupClose, PopupLines, type PopupProps } from './popupParts';
import { useShownFor } from './useShownFor';

const backgrounds = { success: colors.teal, error: colors.lightRed };

/** The older popup box, also a notice without buttons that a screen places itself. */
export function MirunPopup(props: PopupProps & { closeStyle?: StyleProp<ViewStyle> }) {
  const { heading, type, submitTxt, cancelTxt, id, data, onClose } = props;
  const shown = useShownFor(props.duration, props.extraData);
  if (!shown) return null;

  const hasButtons = !!(submitTxt || cancelTxt);
  const hasClose = !hasButtons && !!onClose;
  const words = {
    color: type === 'error' ? colors.white : colors.gray_1,
    textAlign: hasButtons ? 'center' : 'left',
  } as const;
  const button = { type: 'small', style: styles.button } as const;
  return (
    <View
      style={[
        styles.box,
        { backgroundColor: type ? backgrounds[type] : colors.white },
        hasClose ? styles.roomForClose : null,
        props.style,
      ]}
    >
      {heading ? (
        <MirunText role="heading" style={[styles.heading, words]}>
          {heading}
        </MirunText>
      ) : null}
      <PopupLines
        {...props}
        renderLine={(line, last) => (
          <MirunBulletText
            text={line}
            splitter="•"
            style={[styles.line, words, props.bodyTextStyle]}
            contactSupport={last && props.contactSupport}
            contactSuppLink={props.contactSuppLink}
            contactSuppText={props.contactSuppText}
            contactSupportTextStyle={props.contactSupportTextStyle}
          />
        )}
      />
      {hasButtons ? (
        <View style={styles.buttons}>
          {submitTxt ? (
            <MirunButton
              {...button}
              title={submitTxt}
              testID="popUpSubmitTxtBtn"
              color={type ? 'white' : 'teal'}
              txtColor={type ? 'teal' : 'white'}
              onPress={() => answerPopup({ type: 'submit', id, data })}
            />
          ) : null}
          {cancelTxt ? (
            <MirunButton
              {...button}
              title={cancelTxt}
              testID="popUpCancelTxtBtn"
              color={type ? 'white' : 'red'}
              txtColor={type ? 'red' : 'white'}
              onPress={() => answerPopup({ type: 'cancel', id })}
            />
          ) : null}
        </View>
      ) : null}
      {hasClose ? (
        <PopupClose id={id} onClose={onClose} color={props.closeIconColor ?? colors.gray_1} style={props.closeStyle} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 250, minHeight: 50, borderRadius: 15, padding: 20, ...overlayShadow },
  roomForClose: { paddingRight: 56 },
  heading: { ...textStyles.card, marginBottom: 20 },
  line: { fontSize: 16, lineHeight: 24 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', gap: 12, marginTop: 24 },
  button: { flexGrow: 1, flexBasis: 120, minWidth: 0, width: 'auto' },
});
