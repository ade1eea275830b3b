/*
 * Lays a black cover with the connection status over its parent and offers a button to end only
 * while connecting.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

interface Props {
  /**
   * The value itself becomes the text, so 'connecting' reads CONNECTING.... While disconnecting
   * the end is already under way, and the button is gone.
   */
  connectionStatus: 'connecting' | 'disconnecting';
  endCallHandler: () => void;
}

/** Covers the screen while there is nothing to see. */
export const DropInConnecting = ({ connectionStatus, endCallHandler }: Props) => (
  <View style={styles.cover}>
    <MirunText role="heading" style={styles.name}>
      Drop In
    </MirunText>
    <MirunText type="semibold" role="status" style={styles.status}>{`${connectionStatus.toUpperCase()}...`}</MirunText>
    {connectionStatus === 'connecting' ? (
      <MirunButton title="End Drop In" kind="danger" onPress={endCallHandler} style={styles.end} />
    ) : null}
  </View>
);

/**
 * The absolute position takes the cover out of the layout, so what lies beneath keeps its place.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: colors.black,
  },
  name: { ...textStyles.dialogHeading, color: colors.white },
  status: { fontSize: 32, lineHeight: 40, color: colors.white },
  end: { width: '100%', maxWidth: 343, marginTop: 48, alignSelf: 'center' },
});
