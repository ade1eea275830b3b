import type { ComponentProps } from 'react';

import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { ChoiceCard } from '../shared/ChoiceCard';

interface Props<Row extends { id: string | number; name: string }> extends Omit<
  ComponentProps<typeof ChoiceCard<Row>>,
  'label'
> {
  headerTitle?: string;
  title: string;
}

/** One choice out of a few; whoever shows the screen leaves it with the choice. */
export const ChoiceScreen = <Row extends { id: string | number; name: string }>({
  headerTitle,
  title,
  ...choices
}: Props<Row>) => (
  <Screen dark headerTitle={headerTitle}>
    <PageColumn width="form">
      <MirunText style={textStyles.section} role="heading">
        {title}
      </MirunText>
      <ChoiceCard one label={title} {...choices} />
    </PageColumn>
  </Screen>
);
