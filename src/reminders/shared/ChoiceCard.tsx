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
  /** At the right end of a row. */
  noteOf?: (row: Choice) => string | undefined;
  /** Only one can be chosen. */
  one?: boolean;
  onPress: (row: Choice, wasMarked: boolean) => void;
}

/** Choices that hold at once. */
export function ChoiceCard<Choice extends Row>({ label, rows, marked, noteOf, one, onPress }: Props<Choice>) {
  const ids = new Set(marked.map(({ id }) => String(id)));
  return (
    <Card rows>
      <RowList
        rows={rows}
        keyOf={({ id }) => String(id)}
        label={label}
        renderRow={(row) => {
          const isMarked = ids.has(String(row.id));
          return (
            <ListItem
              id={row.id}
              title={row.name}
              titleStyle={textStyles.body}
              sideTitle={noteOf?.(row)}
              selected={isMarked}
              radioButton={one}
              onPress={() => onPress(row, isMarked)}
            />
          );
        }}
      />
    </Card>
  );
}
