import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import type { MediaType } from '../shared/media/media.logic';

const tabs = [
  ['photos', 'Photos'],
  ['videos', 'Videos'],
] as const;

interface Props {
  type: MediaType;
  onChange: (type: MediaType) => void;
  newVideos: boolean;
}

export const MediaTabs = ({ type, onChange, newVideos }: Props) => (
  <View role="tablist" style={styles.tabs}>
    {tabs.map(([id, title]) => (
      <MirunPressable
        key={id}
        role="tab"
        aria-selected={id === type}
        onPress={() => onChange(id)}
        style={[styles.tab, id === type ? styles.active : null]}
      >
        <MirunText style={[textStyles.strong, id === type ? null : styles.resting]}>{title}</MirunText>
        {id === 'videos' && newVideos ? <MirunBadge isNew text="NEW" /> : null}
      </MirunPressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', width: '100%', maxWidth: 800, alignSelf: 'center' },
  tab: {
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  active: { borderBottomColor: colors.teal },
  resting: { color: colors.subheading },
});
