import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';

import { CheckMark, MirunCheckbox } from '../fields/MirunCheckbox';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { Card } from '../widgets/Card';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunButton } from '../widgets/MirunButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';
import { buildTree, isShown, toggleCategory, toggleMark, type FilterNode } from './selectionTree.logic';

type Id = FilterNode['id'];

export type MultiSelectProps = {
  items?: readonly FilterNode[];
  /** What was chosen earlier; it counts when `items` changes. */
  selectedItems?: readonly FilterNode[];
  /** Before the tree marks it: the node, its mark until now, and whether its category takes several. */
  onSelect?: (node: FilterNode, selected: boolean, multiselect: boolean | undefined) => void;
  onClear?: () => void;
  onSubmit?: () => void;
};

/** The tree of a filter screen. The owner keeps the selection; the tree shows marks of its own. */
export function MultiSelect({ items, selectedItems, onSelect, onClear, onSubmit }: MultiSelectProps) {
  const size = useSizeClass();
  const [shown, setShown] = useState(() => ({ items, tree: buildTree(items ?? [], selectedItems) }));
  if (items && shown.items !== items) setShown({ items, tree: buildTree(items, selectedItems) });

  const change = (tree: FilterNode[]) => setShown({ items, tree });
  const collapseHandler = (id: Id) => change(toggleCategory(shown.tree, id));
  const select = (node: FilterNode, selected: boolean, multiselect?: boolean) => {
    onSelect?.(node, selected, multiselect);
    change(toggleMark(shown.tree, node, multiselect));
  };
  return (
    <View style={styles.list}>
      {size === 'xs' || size === 'sm' ? <FilterButtons onClear={onClear} onSubmit={onSubmit} /> : null}
      <Card rows>
        {shown.tree
          .filter((node) => isShown(node, selectedItems))
          .map((node) => (
            <AccessControl key={node.id} permission={node.permission}>
              {node.children ? (
                <MultiSelectParent
                  item={node}
                  collapseHandler={collapseHandler}
                  childrenCount={node.children.filter(({ selected }) => selected).length}
                  backgroundColor={colors.light_ochre_10}
                />
              ) : null}
              {node.children && node.collapsed ? null : (
                <MultiSelectChildren
                  item={node.children ?? [node]}
                  onSelectHandler={select}
                  collapseHandler={collapseHandler}
                  multiselect={node.children && (node.multiselect ?? false)}
                />
              )}
              <ListItemSeparator />
            </AccessControl>
          ))}
      </Card>
    </View>
  );
}

export const FilterButtons = ({ onClear, onSubmit }: Pick<MultiSelectProps, 'onClear' | 'onSubmit'>) => (
  <View style={styles.buttons}>
    <MirunButton title="Clear Filter(s)" kind="quiet" type="small" style={styles.button} onPress={onClear} />
    <MirunButton title="Apply Filter(s)" type="small" style={styles.button} onPress={onSubmit} />
  </View>
);

type Select = (node: FilterNode, selected: boolean, multiselect?: boolean) => void;
type ParentProps = {
  item: FilterNode;
  collapseHandler: (id: Id) => void;
  childrenCount: number;
  multiselect?: boolean;
  backgroundColor?: ViewStyle['backgroundColor'];
  showCheckbox?: boolean;
  onSelectHandler?: Select;
};

/** The row of a category, which opens and closes it. */
function MultiSelectParent({
  item,
  collapseHandler,
  childrenCount,
  multiselect,
  backgroundColor,
  showCheckbox,
  onSelectHandler,
}: ParentProps) {
  const fontSize = useSizeClass() === 'xs' ? 15 : 18;
  return (
    <AccessControl permission={item.permission}>
      <View style={[styles.row, { backgroundColor }]}>
        {showCheckbox ? (
          <MirunCheckbox
            value={item.selected}
            testID={`checkbox_${item.id}`}
            accessibilityLabel={item.name}
            onValueChange={() => onSelectHandler?.(item, item.selected ?? false, multiselect)}
          />
        ) : null}
        <MirunPressable
          style={styles.category}
          onPress={() => collapseHandler(item.id)}
          aria-expanded={!item.collapsed}
          testID={`collapse_${item.id}`}
        >
          <MirunText type="medium" style={[styles.name, { fontSize }]}>
            {`${item.name ?? ''} (`.trimStart()}
            <MirunText type="semibold" style={styles.count}>
              {childrenCount}
            </MirunText>
            )
          </MirunText>
          <MirunImage
            source={item.collapsed ? appImages.uncollapse : appImages.collapse}
            tintColor={colors.gray_1}
            style={styles.arrow}
          />
        </MirunPressable>
      </View>
    </AccessControl>
  );
}

type ChildrenProps = {
  item: readonly FilterNode[];
  onSelectHandler: Select;
  collapseHandler: (id: Id) => void;
  multiselect?: boolean;
};

const MultiSelectChildren = ({ item: nodes, onSelectHandler, collapseHandler, multiselect }: ChildrenProps) =>
  nodes.map((node) =>
    node.children ? (
      <View key={node.id}>
        <MultiSelectParent
          item={node}
          showCheckbox
          collapseHandler={collapseHandler}
          childrenCount={node.children.filter(({ selected }) => selected).length}
          multiselect={multiselect}
          onSelectHandler={onSelectHandler}
          backgroundColor={node.collapsed ? colors.bodyBackground : colors.collapsed_background}
        />
        {node.collapsed
          ? null
          : node.children.map((child) => (
              <MultiSelectChild
                key={child.id}
                item={child}
                onSelectHandler={onSelectHandler}
                multiselect={multiselect}
              />
            ))}
      </View>
    ) : (
      <MultiSelectChild key={node.id} item={node} onSelectHandler={onSelectHandler} multiselect={multiselect} />
    ),
  );

type ChildProps = { item: FilterNode; onSelectHandler: Select; multiselect?: boolean; style?: ViewStyle };

/** One choice: the whole row is its check box. */
export function MultiSelectChild({ item, onSelectHandler, multiselect, style }: ChildProps) {
  const fontSize = useSizeClass() === 'xs' ? 14 : 16;
  return (
    <AccessControl permission={item.permission}>
      <MirunPressable
        role="checkbox"
        aria-checked={item.selected}
        testID={`checkbox_${item.id}`}
        onPress={() => onSelectHandler(item, item.selected ?? false, multiselect)}
        style={[styles.row, styles.child, style]}
      >
        <CheckMark value={item.selected} />
        <MirunText style={[styles.choice, { fontSize }]}>{item.name}</MirunText>
      </MirunPressable>
    </AccessControl>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  buttons: { flexDirection: 'row', gap: 12, paddingVertical: 16, justifyContent: 'center' },
  button: { flex: 1, width: 'auto', maxWidth: 311 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 16 },
  category: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52 },
  name: { flexShrink: 1, lineHeight: 26, color: colors.heading },
  count: { color: colors.teal },
  arrow: { width: 24, height: 24 },
  child: { paddingLeft: 30, backgroundColor: colors.white },
  choice: { flexShrink: 1, lineHeight: 24, color: colors.subheading },
});
