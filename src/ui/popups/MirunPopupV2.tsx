import { StyleSheet, View } from 'react-native';

import { MirunBulletText } from '../text/MirunBulletText';
import { MirunTextV2 } from '../text/MirunTextV2';
import { appImages } from '../theme/appImages';
import { colors, paletteColor } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { answerPopup } from './answerPopup';
import { PopupClose, PopupLines, type PopupProps } from './popupParts';
import { useShownFor } from './useShownFor';

export function MirunPopupV2(props: PopupProps) {
  const { heading, type, submitTxt, cancelTxt, id, data, boldText, image, onClose } = props;
  const shown = useShownFor(props.duration, props.extraData);
  if (!shown) return null;

  const hasClose = !!onClose && (props.showCloseIcon ?? !(submitTxt || cancelTxt));
  const lineStyle = [textStyles.message, props.bodyTextStyle];
  return (
    <View style={[styles.box, props.style]}>
      {image ? <MirunImage source={image} style={styles.image} /> : null}
      {type === 'error' ? (
        <MirunImage source={appImages.error_warning_line} tintColor={colors.remote_3} style={styles.error} />
      ) : null}
      {heading ? (
        <View style={[styles.heading, hasClose ? styles.roomForClose : null, props.headingDivStyle]}>
          <MirunText type="semibold" role="heading" style={[textStyles.dialogHeading, props.headingTextStyle]}>
            {heading}
          </MirunText>
        </View>
      ) : null}
      <View style={hasClose && !heading ? styles.roomForClose : null}>
        <PopupLines
          {...props}
          renderLine={(line) =>
            boldText ? (
              <MirunTextV2 style={lineStyle} toBold={boldText}>
                {line}
              </MirunTextV2>
            ) : (
              <MirunBulletText text={line} splitter="•" style={lineStyle} />
            )
          }
        />
      </View>
      {submitTxt || cancelTxt ? (
        <View style={[styles.buttons, props.btnContainerStyle]}>
          {submitTxt ? (
            <MirunButton
              title={submitTxt}
              style={[styles.button, props.submitBtnStyle]}
              buttonTextStyle={props.submitBtnTextStyle}
              onPress={() => answerPopup({ type: 'submit', id, data })}
            />
          ) : null}
          {cancelTxt ? (
            <MirunButton
              title={cancelTxt}
              kind="quiet"
              style={[styles.button, props.cancelBtnStyle]}
              buttonTextStyle={props.cancelBtnTextStyle}
              onPress={() => answerPopup({ type: 'cancel', id })}
            />
          ) : null}
        </View>
      ) : null}
      {hasClose ? (
        <PopupClose id={id} onClose={onClose} color={paletteColor(props.closeIconClr) ?? colors.gray_1} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 250,
    minHeight: 170,
    borderRadius: 15,
    padding: 24,
    backgroundColor: colors.light_ochre_9,
    ...overlayShadow,
  },
  image: { width: 72, height: 72, alignSelf: 'center', marginBottom: 16 },
  error: { width: 64, height: 64, alignSelf: 'center', marginBottom: 16 },
  heading: { marginBottom: 8 },
  roomForClose: { paddingRight: 32 },
  buttons: { marginTop: 24, gap: 8 },
  button: { width: '100%' },
});
