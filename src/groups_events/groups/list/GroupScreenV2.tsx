import { StyleSheet } from 'react-native';

import type { Group } from '@/core/records/community';
import { navigateTo } from '@/core/routes/navigateTo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { RowList } from '@/ui/lists/RowList';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { Badge } from '@/ui/widgets/Badge';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { Tabs } from '@/ui/widgets/Tabs';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { CoverageWarning } from '../../shared/CoverageWarning';
import { useCoverage } from '../../shared/useCoverage';
import { type Category, categoryOf, kinds } from '../editor/kinds';
import { GroupLabelLinkField } from './GroupLabelLinkField';
import { markRead } from './unread';
import { useGroupList } from './useGroupList';

const about = {
  public: 'Public group members can see members of their group and send messages to the entire group.',
  private: 'Private group members cannot see each other, and members can only respond directly to admins.',
};

const empty: Record<Category, string> = {
  public: 'This community has no public groups. Create a new group!',
  private: 'This community has no private groups. Create a new group!',
  care_setting:
    'This community has no care settings. Create a care setting! \n\n Note that once one or more care settings is defined, all residents in the community will need to be assigned a care setting.',
};

const open = (group: Group) => navigateTo('CREATE_GROUP', { category: categoryOf(group), group_id: group.id });

function writeTo({ id }: Group) {
  markRead(id);
  navigateTo('GROUP_CHAT_SCREEN', { grpId: id });
}

/** The community's groups and care settings, by kind. */
export function GroupScreenV2() {
  const { category, setCategory, load, groups, hasCareSettings } = useGroupList();
  const { complete, unassigned } = useCoverage();
  const tabs = [
    { id: 'public' as const, name: 'Public' },
    { id: 'private' as const, name: 'Private' },
    ...(hasCareSettings
      ? [
          {
            id: 'care_setting' as const,
            name: 'Care Settings',
            mark: complete ? null : <Badge containerStyle={styles.dot} />,
          },
        ]
      : []),
  ];
  return (
    <Screen dark headerTitle="Groups" goBack={false}>
      <PageColumn>
        <Tabs tabs={tabs} active={category} onPress={setCategory} />
        {category === 'care_setting' ? <CoverageWarning unassigned={unassigned} /> : <Create category={category} />}
        {groups.length ? (
          <RowList
            rows={groups}
            keyOf={({ id }) => id}
            separators={false}
            label="Groups"
            renderRow={(group) => <GroupLabelLinkField group={group} onPress={open} onMessage={writeTo} />}
          />
        ) : (
          <LoadState load={load} failed="The groups can’t be loaded." empty={empty[category]} image="favorite" />
        )}
      </PageColumn>
    </Screen>
  );
}

function Create({ category }: { category: keyof typeof about }) {
  const phone = useSizeClass() === 'xs';
  return (
    <Card style={[styles.about, phone ? null : styles.beside]}>
      <MirunText style={[textStyles.body, phone ? null : styles.fill]}>{about[category]}</MirunText>
      <MirunButton
        title={`Create ${kinds[category].label}`}
        imgName={appImages.add_circle}
        testID="btnNewGroupCreate"
        onPress={() => navigateTo('CREATE_GROUP', { category })}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  dot: { position: 'relative' },
  about: { gap: 16 },
  beside: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
