import { StyleSheet, View } from 'react-native';

import { type ColorName, colors } from '../theme/colors';
import { MirunIcon } from '../widgets/MirunIcon';

interface Props {
  rating: number;
  /** Without it the stars only show. */
  onRate?: (rating: number) => void;
  /** What one star, two stars and so on stand for. */
  meanings?: readonly string[];
  color?: ColorName;
}

/** One to five stars. */
export const Stars = ({ rating, onRate, meanings, color = 'teal' }: Props) => (
  <View style={styles.row} role={onRate && 'group'}>
    {[1, 2, 3, 4, 5].map((star) => (
      <MirunIcon
        key={star}
        name="star"
        size={80}
        width={48}
        height={48}
        iconColor={star <= rating ? colors[color] : colors.light_ochre_6}
        accessibilityLabel={[star === 1 ? '1 star' : `${star} stars`, meanings?.[star - 1]].filter(Boolean).join(', ')}
        onPress={onRate && (() => onRate(star))}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', width: 272, alignSelf: 'center' },
});
