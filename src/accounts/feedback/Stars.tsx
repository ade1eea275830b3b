/*
 * Draws five star icons, teal up to `rating` and ochre after it, so 3 lights the first three and 0
 * lights none. It keeps no state: a press only reports the star's number, and the caller has to
 * pass the new rating back.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { MirunIcon } from '@/ui/widgets/MirunIcon';

/** One to five stars; without `onRate` they only show. */
export const Stars = ({ rating, onRate }: { rating: number; onRate?: (rating: number) => void }) => (
  <View style={styles.row}>
    {[1, 2, 3, 4, 5].map((star) => (
      <MirunIcon
        key={star}
        name="star"
        size={80}
        width={48}
        height={48}
        iconColor={star <= rating ? colors.teal : colors.light_ochre_6}
        accessibilityLabel={`${star} of 5 stars`}
        onPress={onRate && (() => onRate(star))}
      />
    ))}
  </View>
);

/**
 * Five icons, each 48 wide, take 240 of the 272, which leaves 8 between neighbours.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between', width: 272, alignSelf: 'center' } });
