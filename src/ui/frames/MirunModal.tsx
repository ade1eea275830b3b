import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

import { Overlay, type OverlayLayer } from '../overlays/Overlay';
import { Rise } from '../overlays/Rise';
import { colors } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';
import { CloseIcon } from '../widgets/CloseIcon';
import { Narrow } from '../widgets/narrow';
import { PressableWithoutFeedback } from '../widgets/pressables';
import { testId } from '../widgets/testId';

type Props = {
  isVisible?: boolean;
  forceVisible?: boolean;
  layer?: OverlayLayer;
  backdropOpacity?: number;
  /** Also Escape and the back key; without it the modal stays until its owner hides it. */
  onBackdropPress?: () => void;
  /** Escape and the back key alone, where a tap beside the box should do nothing. */
  onClose?: () => void;
  /** For dialogs without a button that leads out. */
  closeIcon?: boolean;
  modalContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** What a screen reader says when the dialog opens. */
  accessibilityLabel?: string;
  children?: ReactNode;
};

/** The frame of every dialog: a box over the dimmed app. */
export function MirunModal({ isVisible, forceVisible, ...rest }: Props) {
  return isVisible || forceVisible ? <OpenModal {...rest} /> : null;
}

function OpenModal({
  layer,
  backdropOpacity = 0.5,
  onBackdropPress,
  onClose = onBackdropPress,
  closeIcon,
  modalContainerStyle,
  containerStyle,
  testID,
  accessibilityLabel,
  children,
}: Props) {
  const { height, device } = useAppSelector(({ layout }) => layout);
  return (
    <Overlay layer={layer} onClose={onClose} label={accessibilityLabel}>
      <PressableWithoutFeedback
        style={[styles.backdrop, { opacity: backdropOpacity }]}
        onPress={onBackdropPress}
        tabIndex={-1}
        testID="modalBackdrop"
      />
      <KeyboardAvoidingView
        behavior="padding"
        pointerEvents="box-none"
        testID={testId(testID, 'mirunModal')}
        style={[styles.place, device === 'xs' ? null : styles.margin, modalContainerStyle]}
      >
        <Rise
          testID={testId(testID && `${testID}Container`, 'mirunModalContainer')}
          style={[styles.box, { maxHeight: height * 0.9 || undefined }, containerStyle]}
        >
          <Narrow value>{children}</Narrow>
          {closeIcon ? (
            <View style={styles.close}>
              <CloseIcon onPress={onClose} />
            </View>
          ) : null}
        </Rise>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.modalBackground },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  margin: { margin: 20 },
  close: { position: 'absolute', top: 8, right: 8 },
  box: {
    width: 500,
    maxWidth: '90%',
    borderRadius: 20,
    padding: 24,
    backgroundColor: colors.bodyBackground,
    ...overlayShadow,
  },
});
