import { StyleSheet, View } from 'react-native';

import type { Group } from '@/core/records/community';
import { CheckMark } from '@/ui/fields/MirunCheckbox';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { RowList } from '@/ui/lists/RowList';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

import { useGroupSelect } from './useGroupSelect';

const kinds = [
  {
    title: 'Public Groups',
    chat: true,
    info: 'Public group members can see members of their group and send messages to the entire group.',
  },
  {
    title: 'Private Groups',
    chat: false,
    info: 'Private group members cannot see each other, and members can only respond directly to admins.',
  },
];

/** Chooses the groups of a new resident, or changes those of the open one. */
export function ResidentGroupSelectScreen() {
  const { title, groups, load, isSelected, toggle, loading, save, leave } = useGroupSelect();
  const { showInfo } = useShowInfo();
  const row = (group: Group) => (
    <GroupRow
      group={group}
      selected={isSelected(group)}
      onPress={() => toggle(group)}
      onInfoPress={group.description ? () => showInfo(group.description!) : undefined}
    />
  );
  return (
    <Screen
      dark
      headerTitle={title}
      onGoBack={leave}
      loading={loading}
      buttons={<MirunButton title="Save Changes" onPress={save} />}
    >
      <PageColumn>
        {groups.length ? null : <LoadState load={load} failed="The groups can’t be loaded." />}
        {kinds.map((kind) => {
          const rows = groups.filter(({ chat }) => Boolean(chat) === kind.chat);
          return (
            <View key={kind.title} style={styles.kind}>
              <View style={styles.title}>
                <MirunText role="heading" style={textStyles.section}>
                  {kind.title}
                </MirunText>
                <InfoButton label={kind.title} onPress={() => showInfo(kind.info)} />
              </View>
              {rows.length ? (
                <Card rows>
                  <RowList rows={rows} keyOf={({ id }) => id} renderRow={row} label={kind.title} />
                </Card>
              ) : null}
            </View>
          );
        })}
      </PageColumn>
    </Screen>
  );
}

interface RowProps {
  group: Group;
  selected: boolean;
  onPress: () => void;
  onInfoPress?: () => void;
}

const GroupRow = ({ group: { id, name = '', chat, profile_picture }, selected, onPress, onInfoPress }: RowProps) => (
  <MirunPressable
    role="checkbox"
    aria-checked={selected}
    accessibilityLabel={name}
    holdsButtons={Boolean(onInfoPress)}
    onPress={onPress}
    style={styles.row}
  >
    {chat ? (
      <ProfileImage
        id={id}
        url={profile_picture?.url}
        name={name}
        hideName
        style={styles.tile}
        imgStyle={styles.tile}
        textStyle={styles.initial}
      />
    ) : null}
    <MirunText style={[textStyles.body, styles.name]}>{name}</MirunText>
    {onInfoPress ? <InfoButton label={name} onPress={onInfoPress} /> : null}
    <CheckMark value={selected} width={24} height={24} size={48} />
  </MirunPressable>
);

const styles = StyleSheet.create({
  kind: { gap: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  tile: { width: 40, height: 40, marginBottom: 0 },
  initial: { fontSize: 20, lineHeight: 26 },
  name: { flex: 1 },
});
