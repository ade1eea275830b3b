import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ColorValue } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

import { MirunModal } from '../frames/MirunModal';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunLoadingView } from '../widgets/MirunLoadingView';
import { MirunText } from '../widgets/MirunText';

type Props = {
  isVisible?: boolean;
  loading?: boolean;
  headerText?: string;
  bodyText?: string;
  /** What a screen reader says when it opens, where the children hold the heading. */
  accessibilityLabel?: string;
  /** The close icon; without it only the owner's own buttons close the window. */
  onClose?: () => void;
  cancelColor?: ColorValue;
  bgColor?: ColorValue;
  width?: number;
  children?: ReactNode;
};

/** A window for a question with its own controls. A tap beside it does nothing. */
export function MirunMiniModal({
  isVisible,
  loading,
  headerText,
  bodyText,
  accessibilityLabel = [headerText, bodyText].filter(Boolean).join(' '),
  onClose,
  cancelColor,
  bgColor = colors.light_ochre_9,
  width = 700,
  children,
}: Props) {
  const { device, height } = useAppSelector(({ layout }) => layout);
  const phone = device === 'xs';
  const size = phone ? 44 : 60;
  const beyond = phone ? -10 : -15;
  return (
    <MirunModal
      isVisible={isVisible}
      onClose={onClose}
      accessibilityLabel={accessibilityLabel}
      containerStyle={[styles.card, { width, backgroundColor: bgColor, maxHeight: Math.min(500, height * 0.9) }]}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {headerText ? (
          <>
            <MirunText role="heading" style={[textStyles.dialogHeading, styles.centred]}>
              {headerText}
            </MirunText>
            {bodyText ? <MirunText style={[textStyles.message, styles.body]}>{bodyText}</MirunText> : null}
          </>
        ) : null}
        {children}
      </ScrollView>
      {onClose ? (
        <View style={{ position: 'absolute', top: beyond, right: beyond }}>
          <MirunIcon
            name="close"
            size={size}
            width={size}
            height={size}
            iconColor={cancelColor ? colors.white : colors.gray_1}
            bgColor={cancelColor ?? bgColor}
            accessibilityLabel="Close"
            onPress={onClose}
          />
        </View>
      ) : null}
      {loading ? <MirunLoadingView /> : null}
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 25, padding: 20 },
  // The keyboard's ring around a button needs 5 that the scroll view doesn't cut.
  scroll: { margin: -5 },
  content: { padding: 5 },
  centred: { textAlign: 'center' },
  body: { marginTop: 30, textAlign: 'center' },
});
