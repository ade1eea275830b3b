import { StyleSheet, View } from 'react-native';

import type { AssistTile } from '@/core/records/assist';
import { navigateTo } from '@/core/routes/navigateTo';
import { useNeededTexts } from '@/core/session/serverTexts';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

interface TileType {
  type: AssistTile['assist_tile']['type'];
  title: string;
  description?: string;
}

/** Who is to manage the requests of a new tile: the staff, or the outside ticketing service. */
export function AssistTileTypeScreen() {
  const types = useNeededTexts<TileType[]>('assist_tile_types');
  return (
    <Screen dark headerTitle="Create Assist Tile" loading={!types}>
      <PageColumn>
        <MirunText role="heading" style={textStyles.section}>
          Select tile type
        </MirunText>
        {types?.map(({ type, title, description }) => (
          <Card rows key={type}>
            <MirunPressable
              role="button"
              accessibilityLabel={`Select ${title}`}
              // Leaving the editor leads back past this page.
              onPress={() => navigateTo('ASSIST_TILE_SCREEN', { mode: 'create', tile_type: type, lv: 2 })}
              style={styles.row}
            >
              <View style={styles.texts}>
                <MirunText style={textStyles.card}>{title}</MirunText>
                <MirunText style={textStyles.small}>{description}</MirunText>
              </View>
              <MirunText style={textStyles.link}>{'Select >'}</MirunText>
            </MirunPressable>
          </Card>
        ))}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
});
