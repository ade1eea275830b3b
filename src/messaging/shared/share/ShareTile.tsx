import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { mediaTile } from '../media/mediaTile';

interface Props {
  uri: string | undefined;
  name: string;
  /** A link: a card across the row, with its title. */
  wide: boolean;
  size: number;
  length?: string;
  refused: boolean;
  busy: boolean;
  onRemove?: () => void;
}

export const ShareTile = ({ uri, name, wide, size, length, refused, busy, onRemove }: Props) => (
  <View style={wide ? styles.wide : null}>
    <View style={[mediaTile.tile, wide ? styles.card : { width: size, height: size }]}>
      <MirunImage
        source={uri ? { uri } : appImages.manage_photos_v2}
        style={uri ? mediaTile.picture : mediaTile.placeholder}
      />
      {length ? <MirunText style={mediaTile.length}>{length}</MirunText> : null}
      {wide && name ? (
        <MirunText type="semibold" numberOfLines={2} style={styles.title}>
          {name}
        </MirunText>
      ) : null}
      {refused ? <MirunImage source={appImages.exclaim_v2} style={styles.warning} /> : null}
      {busy ? (
        <View style={mediaTile.cover} role="progressbar" aria-busy accessibilityLabel="Working">
          <ActivityIndicator color={colors.white} />
        </View>
      ) : null}
    </View>
    {onRemove ? (
      <View style={styles.remove}>
        <MirunIcon
          name="close"
          size={32}
          width={24}
          height={24}
          bgColor={colors.gray_1}
          iconColor={colors.white}
          accessibilityLabel={`Remove ${name}`}
          onPress={onRemove}
        />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  wide: { width: '100%' },
  card: { width: '100%', height: 200 },
  title: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: 8,
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.gray_1,
  },
  warning: { position: 'absolute', top: 4, left: 4, width: 24, height: 24 },
  remove: { position: 'absolute', top: -8, right: -8 },
});
