import { StyleSheet, View, type ViewProps } from 'react-native';

import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { Clipped } from './pressables';
import { useSizeClass } from './useSizeClass';

/** A white card. `rows`: no inner space, for rows that follow each other with a `ListItemSeparator` between them. */
export function Card({ rows = false, style, children, ...rest }: ViewProps & { rows?: boolean }) {
  const padding = useSizeClass() === 'xs' ? 16 : 24;
  return (
    <View {...rest} style={[styles.card, rows ? null : { padding }, style]}>
      {rows ? (
        <View style={styles.clip}>
          <Clipped value={true}>{children}</Clipped>
        </View>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
    ...commonStyles.boxShadow,
  },
  clip: { borderRadius: 11, overflow: 'hidden' },
});
