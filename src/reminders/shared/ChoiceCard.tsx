import { sameId } from '@/core/records/common';
import { ListItem } from '@/ui/lists/ListItem';
import { RowList } from '@/ui/lists/RowList';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';

interface Row {
  id: string | number;
  name: string;
}

interface Props<Choice extends Row> {
  /** What is chosen, for screen readers. */
  label?: string;
  rows: readonly Choice[];
  marked: readonly { id: string | number }[];
  /** Only one can be chosen. */
  one?: boolean;
  onPress: (row: Choice, wasMarked: boolean) => void;
}

/** Choices that hold at once. */
export const ChoiceCard = <Choice extends Row>({ label, rows, marked, one, onPress }: Props<Choice>) => (
  <Card rows>
    <RowList
      rows={rows}
      keyOf={({ id }) => String(id)}
      label={label}
      renderRow={(row) => {
        const isMarked = marked.some(({ id }) => sameId(id, row.id));
        return (
          <ListItem
            id={row.id}
            title={row.name}
            titleStyle={textStyles.body}
            selected={isMarked}
            radioButton={one}
            onPress={() => onPress(row, isMarked)}
          />
        );
      }}
    />
  </Card>
);
