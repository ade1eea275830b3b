/*
 * Splits one string into an opening paragraph and bulleted lines, and draws both through
 * `MirunTextV2`, so bold words and links work in either. `bulletPieces` does the cutting and puts
 * the open resident's name into the paragraph. The support link is nested inside the paragraph's
 * text and flows on after its last word, so a text that starts with the splitter shows no link.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { outside } from '@/platform/outside';

import { colors } from '../theme/colors';
import { MirunText } from '../widgets/MirunText';
import { MirunTextV2, type MirunTextV2Props } from './MirunTextV2';
import { bulletPieces } from './richText.logic';
import { useOpenResidentName } from './useOpenResidentName';

type Props = Omit<MirunTextV2Props, 'children'> & {
  text: string;
  /** Stands between the pieces, and before each line. */
  splitter?: string;
  /** A link to the support pages after the opening paragraph. */
  contactSupport?: boolean;
  contactSuppText?: string;
  /**
   * Left out, the link opens the support address from `envConfig`.
   */
  contactSuppLink?: string;
  contactSupportTextStyle?: StyleProp<TextStyle>;
};

/** A text of the servers or the app: a paragraph, then lines with a bullet. */
export const MirunBulletText = memo(function MirunBulletText(props: Props) {
  const {
    text,
    splitter = '•',
    contactSupport,
    contactSuppText = 'Contact Support',
    contactSuppLink,
    contactSupportTextStyle,
    ...textProps
  } = props;
  // Read here without being taken out of `textProps`: the outer text and the marks need the same
  // type and style as the pieces inside.
  const { type, style } = textProps;
  // The name hook runs on each render, whatever the text holds, so the order of hooks stays fixed.
  // 'Hello•one••two' gives the paragraph 'Hello' and the bullets 'one' and 'two'.
  const { paragraph, bullets } = bulletPieces(text, splitter, useOpenResidentName());
  return (
    <>
      {paragraph ? (
        <MirunText type={type} style={style} userSelect>
          <MirunTextV2 {...textProps}>{paragraph}</MirunTextV2>
          {contactSupport ? (
            <MirunText
              style={[styles.support, contactSupportTextStyle]}
              role="link"
              onPress={() => void outside.openUrl(contactSuppLink ?? envConfig.supportLink)}
            >
              {` ${contactSuppText}`}
            </MirunText>
          ) : null}
        </MirunText>
      ) : null}
      {bullets.map((bullet, index) => (
        <View key={index} style={styles.row}>
          <MirunText type={type} style={[styles.mark, style]} aria-hidden>
            {splitter}
          </MirunText>
          <View style={styles.line}>
            <MirunTextV2 {...textProps}>{bullet}</MirunTextV2>
          </View>
        </View>
      ))}
    </>
  );
});

const styles = StyleSheet.create({
  support: { fontSize: 14, color: colors.water_4 },
  row: { flexDirection: 'row', paddingBottom: 10 },
  mark: { paddingHorizontal: 10 },
  line: { flex: 1 },
});
