import { useMemo } from 'react';

import { sameId } from '@/core/records/common';
import { switchCommunity } from '@/core/session/switchCommunity';
import { useAppSelector } from '@/core/store/appStore';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { CheckBoxItem } from '@/ui/lists/CheckBoxItem';
import { RowList } from '@/ui/lists/RowList';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

/** Turns to another of the user's communities. */
export function CommunityFilterScreen() {
  const communities = useAppSelector(({ user }) => user.profile?.facilities);
  const selected = useAppSelector(({ user }) => user.selectedCommunityId);
  const sorted = useMemo(() => [...(communities ?? [])].sort((a, b) => a.name.localeCompare(b.name)), [communities]);
  return (
    <Screen dark>
      <PageColumn>
        <MirunHeading>Communities</MirunHeading>
        {sorted.length ? (
          <RowList
            rows={sorted}
            keyOf={({ id }) => String(id)}
            renderRow={({ id, name }) => (
              <CheckBoxItem
                id={id}
                name={name}
                selected={sameId(id, selected)}
                onValueChange={() => switchCommunity(id)}
              />
            )}
            separators={false}
          />
        ) : (
          <MirunText style={textStyles.message}>No Communities Found</MirunText>
        )}
      </PageColumn>
    </Screen>
  );
}
