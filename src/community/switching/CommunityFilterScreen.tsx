import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import { sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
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
  const navigation = useNavigation();
  const communities = useAppSelector(({ user }) => user.profile?.facilities);
  const selected = useAppSelector(({ user }) => user.selectedCommunityId);
  const sorted = useMemo(() => [...(communities ?? [])].sort((a, b) => a.name.localeCompare(b.name)), [communities]);
  // Mostly opened by a link, with nothing beneath.
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : navigateTo('HOME'));
  return (
    <Screen dark onGoBack={leave}>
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
