import { StyleSheet, View } from 'react-native';

import type { webFav } from '@/core/records/favourites';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import type { DetailListProps } from '@/ui/lists/DetailListView';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { TilePreview } from './TilePreview';

interface Handlers {
  onWebfavPress: (page: webFav) => void;
  onToggle: (page: webFav) => void;
}

/** A web page with its switch; a press elsewhere edits it. */
export function DetailListWebFavItem({ data, props }: { data: webFav; props: DetailListProps<webFav> }) {
  const { onWebfavPress, onToggle } = props as unknown as Handlers;
  const phone = useSizeClass() === 'xs';
  const { name = '', active = false } = data;
  return (
    <Card rows style={styles.card}>
      <MirunPressable
        holdsButtons
        accessibilityLabel={`Edit ${name}`}
        onPress={() => onWebfavPress(data)}
        style={styles.row}
      >
        <TilePreview name={name} size={88} />
        <View style={styles.words}>
          <MirunText numberOfLines={2} style={textStyles.card}>
            {name}
          </MirunText>
          <View style={styles.state}>
            <MirunText style={textStyles.strong}>{active ? 'ON' : 'OFF'}</MirunText>
            <MirunSwitch value={active} accessibilityLabel={name} toggleSwitch={() => onToggle(data)} />
          </View>
          {phone ? null : (
            <MirunText style={textStyles.small}>
              {active
                ? 'This webpage is viewable to all residents under favorites.'
                : 'This webpage is invisible to residents.'}
            </MirunText>
          )}
        </View>
        <View style={styles.edit}>
          <MirunText style={textStyles.link}>Edit</MirunText>
          <MirunIcon name="chevron-right" size={40} width={20} height={24} iconColor={colors.winter_green_5} />
        </View>
      </MirunPressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  words: { flex: 1, gap: 4 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 32 },
  edit: { flexDirection: 'row', alignItems: 'center' },
});
