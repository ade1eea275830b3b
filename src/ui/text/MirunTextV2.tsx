/*
 * Draws a text in which chosen words are semibold and one phrase is a link. `textSegments` cuts
 * the string into runs, and each marked run becomes a text nested in the outer one, so the whole
 * still wraps as one paragraph. The link is cut out first, so a bold word inside it stays part of
 * the link.
 */
import { memo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { outside } from '@/platform/outside';

import { colors } from '../theme/colors';
import { MirunText, type MirunTextProps } from '../widgets/MirunText';
import { textSegments } from './richText.logic';

export type MirunTextV2Props = MirunTextProps & {
  /** Words drawn semibold wherever they occur. */
  toBold?: readonly string[];
  boldStyle?: StyleProp<TextStyle>;
  /** A phrase that is a link wherever it occurs. */
  linkText?: string;
  linkURL?: string;
  /** Called instead of opening the address. */
  onlinkURLPress?: () => void;
};

export const MirunTextV2 = memo(function MirunTextV2(props: MirunTextV2Props) {
  const { toBold, boldStyle, linkText, linkURL, onlinkURLPress, userSelect = true, children, ...rest } = props;
  // Only a plain string can be cut. Other children, or a string with an empty `toBold` and no
  // `linkText`, are drawn as they came.
  const marked = typeof children === 'string' && (toBold?.length || linkText);
  // The callback replaces the opening of `linkURL`; the two never both run.
  const openLink = onlinkURLPress ?? (() => void outside.openUrl(linkURL ?? ''));
  return (
    <MirunText {...rest} userSelect={userSelect}>
      {marked
        ? textSegments(children, toBold, linkText).map(({ text, bold, link }, index) =>
            link ? (
              <MirunText
                key={index}
                type="semibold"
                style={{ color: colors.winter_green_5 }}
                role="link"
                onPress={openLink}
              >
                {text}
              </MirunText>
            ) : bold ? (
              <MirunText key={index} type="semibold" style={boldStyle}>
                {text}
              </MirunText>
            ) : (
              text
            ),
          )
        : children}
    </MirunText>
  );
});
