import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

import type { popupAlert } from '@/core/records/dialogs';

import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { answerPopup } from './answerPopup';

export type PopupProps = Omit<popupAlert, 'version' | 'statusVersion'> & {
  /** Called by the close icon; without it there is none. */
  onClose?: () => void;
  /** When it changes, the box shows again and its time starts over. */
  extraData?: unknown;
};

type LinesProps = Pick<PopupProps, 'body' | 'links' | 'warning' | 'data'> & {
  renderLine: (line: string, last: boolean) => ReactNode;
};

/** The body lines, each with its link, and the warnings. */
export const PopupLines = ({ body = [], links, warning, data, renderLine }: LinesProps) => (
  <>
    {body.map((line, index) => {
      const link = links?.[index];
      return (
        <Fragment key={index}>
          {renderLine(line, index === body.length - 1)}
          {link ? (
            <MirunPressable
              role="link"
              style={styles.link}
              onPress={() => answerPopup({ type: 'submit', id: link.id, data })}
            >
              <MirunText style={styles.linkText}>{link.text}</MirunText>
            </MirunPressable>
          ) : null}
        </Fragment>
      );
    })}
    {warning?.map((line, index) => (
      <MirunText key={index} style={styles.warning}>
        {line}
      </MirunText>
    ))}
  </>
);

type CloseProps = Pick<PopupProps, 'id' | 'onClose'> & { color: ColorValue | undefined; style?: StyleProp<ViewStyle> };

export const PopupClose = ({ id, onClose, color, style }: CloseProps) => (
  <View style={[styles.close, style]}>
    <MirunIcon
      name="close"
      size={50}
      iconColor={color}
      accessibilityLabel="Close"
      onPress={() => answerPopup({ type: 'cancel', id }, onClose)}
    />
  </View>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  linkText: textStyles.link,
  warning: { ...textStyles.body, color: colors.remote_3, marginTop: 8 },
  close: { position: 'absolute', top: 4, right: 4, zIndex: 1 },
});
