import { StyleSheet } from 'react-native';

import { residentApi } from '@/core/api/residentApi';
import { useAnswer } from '@/core/http/useAnswer';
import { useOpenRecord } from '@/core/residents/openRecord';
import { sortedByName } from '@/core/text/naturalOrder';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { RowList } from '@/ui/lists/RowList';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

/** All groups of the open resident, to read. */
export function ResidentGroupsScreen() {
  const id = useOpenRecord()?.id ?? '';
  const { data, ...load } = useAnswer(() => residentApi.getGroups(id), id);
  const groups = sortedByName(data?.groups ?? []);
  return (
    <Screen dark headerTitle="Groups">
      <PageColumn>
        {groups.length ? (
          <Card rows>
            <RowList
              rows={groups}
              keyOf={({ id }) => id}
              renderRow={({ name }) => <MirunText style={[textStyles.body, styles.row]}>{name}</MirunText>}
              label="Groups"
            />
          </Card>
        ) : (
          <LoadState load={load} failed="The groups can’t be loaded." empty="No groups yet." />
        )}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ row: { padding: 16 } });
