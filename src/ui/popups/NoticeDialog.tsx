import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ColorValue } from 'react-native';

import { MirunModal } from '../frames/MirunModal';
import type { OverlayLayer } from '../overlays/Overlay';
import { appImages, type ImageName } from '../theme/appImages';
import { textStyles } from '../theme/textStyles';
import { MirunButton, type MirunButtonProps } from '../widgets/MirunButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';

interface Props {
  isVisible: boolean;
  layer?: OverlayLayer;
  picture?: ImageName;
  heading?: string;
  headingColor?: ColorValue;
  paragraphs?: (string | undefined)[];
  /** More than paragraphs. */
  children?: ReactNode;
  buttons: MirunButtonProps[];
  /** Also by a tap beside the box; without it only the buttons lead out. */
  onClose?: () => void;
  closeIcon?: boolean;
}

/** A picture, what happened, what to do. */
export function NoticeDialog({
  isVisible,
  layer,
  picture,
  heading,
  headingColor,
  paragraphs = [],
  children,
  buttons,
  onClose,
  closeIcon,
}: Props) {
  const isShort = picture && paragraphs.length === 1 && !children;
  return (
    <MirunModal
      isVisible={isVisible}
      layer={layer}
      onBackdropPress={onClose}
      closeIcon={closeIcon}
      accessibilityLabel={heading}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {picture ? <MirunImage source={appImages[picture]} style={styles.picture} /> : null}
        {heading ? (
          <MirunText
            role="heading"
            style={[
              textStyles.dialogHeading,
              picture ? styles.centred : closeIcon ? styles.besideIcon : null,
              headingColor ? { color: headingColor } : null,
            ]}
          >
            {heading}
          </MirunText>
        ) : null}
        {paragraphs.map((text, index) =>
          text ? (
            <MirunText key={index} style={[textStyles.message, isShort ? styles.centred : null]}>
              {text}
            </MirunText>
          ) : null,
        )}
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        {buttons.map((button) => (
          <MirunButton key={button.title} {...button} />
        ))}
      </View>
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  picture: { width: 64, height: 64, alignSelf: 'center' },
  centred: { textAlign: 'center' },
  besideIcon: { paddingRight: 32 },
  buttons: { gap: 8, marginTop: 24 },
});
