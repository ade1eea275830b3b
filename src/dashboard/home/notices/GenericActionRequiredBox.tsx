import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { outside } from '@/platform/outside';
import { MirunModal } from '@/ui/frames/MirunModal';
import { colors, paletteColor } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

/** What a box says and does, as the server configures it by context. */
interface actionBoxInfo {
  heading?: string[];
  desc?: string[];
  borderColor?: string;
  closeIcon?: boolean;
  btn_txt?: string;
  btnColor?: string;
  btn_url?: string;
  dismiss_modal?: {
    heading?: string;
    desc?: string[];
    btnTxt1?: string;
    btn1_color?: string;
    btn1_txt_color?: string;
    btnTxt2?: string;
    btn2_color?: string;
    btn2_txt_color?: string;
  };
}

interface Props {
  ctx: 'changeRokuAcceess' | 'generic_nudge';
  residentName: string;
  /** The user has finished with the box. */
  onClose: () => void;
}

const Lines = ({ lines = [], name }: { lines?: string[]; name: string }) =>
  lines.map((line, index) => (
    <MirunText key={index} style={textStyles.body}>
      {fill(line, { RESIDENT_NAME: name })}
    </MirunText>
  ));

const BUTTON = 'btnGenActReqBox';

/** Asks the user to do something about the resident's set-up. Without its words there is nothing to see. */
export function GenericActionRequiredBox({ ctx, residentName, onClose }: Props) {
  const { texts } = useServerTexts<Record<string, actionBoxInfo | undefined>>('generic_action_required_box_info');
  const [asking, setAsking] = useState(false);
  const phone = useSizeClass() === 'xs';
  const info = texts?.[ctx];
  if (!info) return null;
  const { dismiss_modal: question } = info;
  return (
    <View style={[styles.box, { borderColor: paletteColor(info.borderColor) ?? colors.extra_3 }]}>
      <View style={styles.top}>
        <View style={styles.headings}>
          {info.heading?.map((line, index) => (
            <MirunText key={index} role="heading" aria-level={2} style={textStyles.dialogHeading}>
              {line}
            </MirunText>
          ))}
        </View>
        {info.closeIcon ? <CloseIcon onPress={() => setAsking(true)} /> : null}
      </View>
      <Lines lines={info.desc} name={residentName} />
      {info.btn_txt ? (
        <MirunButton
          title={info.btn_txt}
          color={info.btnColor ?? 'magenta_5'}
          onPress={() => (info.closeIcon ? info.btn_url && void outside.openUrl(info.btn_url) : onClose())}
          style={[styles.button, phone ? null : styles.wide]}
          testID={BUTTON}
        />
      ) : null}
      {question ? (
        <MirunModal isVisible={asking} accessibilityLabel={question.heading} containerStyle={styles.question}>
          {question.heading ? (
            <MirunText role="heading" style={textStyles.dialogHeading}>
              {question.heading}
            </MirunText>
          ) : null}
          <Lines lines={question.desc} name={residentName} />
          {question.btnTxt1 ? (
            <MirunButton
              title={question.btnTxt1}
              color={question.btn1_color ?? 'light_ochre_6'}
              txtColor={question.btn1_txt_color ?? 'gray_1'}
              onPress={() => setAsking(false)}
              style={styles.full}
              testID={BUTTON}
            />
          ) : null}
          {question.btnTxt2 ? (
            <MirunButton
              title={question.btnTxt2}
              color={question.btn2_color ?? 'light_ochre_6'}
              txtColor={question.btn2_txt_color ?? 'gray_1'}
              onPress={() => {
                setAsking(false);
                onClose();
              }}
              style={styles.full}
              testID={BUTTON}
            />
          ) : null}
        </MirunModal>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 6, padding: 16, gap: 12, backgroundColor: colors.light_ochre_10 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  headings: { flex: 1 },
  button: { alignSelf: 'stretch', marginTop: 4 },
  wide: { alignSelf: 'flex-start', width: 343 },
  question: { gap: 12 },
  full: { width: '100%' },
});
