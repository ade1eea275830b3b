import { Fragment, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { allows } from '@/core/access/allows';
import type { ListItem } from '@/core/records/lists';
import { useAppSelector } from '@/core/store/appStore';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunButton } from '../widgets/MirunButton';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';
import { isOffered, markNodes, nodeKey, openAtFirst, type SelectedNode, type SelectNode, toggleOpen } from './multiSelect.logic';

type OnSelect = (node: SelectedNode, wasSelected: boolean, multiselect: boolean) => void;

type Props = {
  items: readonly SelectNode[];
  /** The owner's selection as it is now: the marks show nothing else. */
  selectedItems: readonly ListItem[];
  onSelect: OnSelect;
  onClear: () => void;
  onSubmit: () => void;
};

/** Categories that open and close, with choices to tick: the body of the filter screens. */
export function MultiSelect({ items, selectedItems, onSelect, onClear, onSubmit }: Props) {
  const access = useAppSelector(({ user }) => user);
  const tree = useMemo(() => markNodes(items, selectedItems), [items, selectedItems]);
  const [folds, setFolds] = useState(() => ({ items, open: openAtFirst(tree, selectedItems) }));
  if (folds.items !== items) setFolds({ items, open: openAtFirst(tree, selectedItems) });

  const allowed = (node: SelectNode) => allows(node.permission, access);
  const fold = (node: SelectedNode) => setFolds({ items, open: toggleOpen(folds.open, tree, node) });

  const rows = (nodes: readonly SelectNode[], multiselect: boolean, nested = false): ReactNode =>
    (nodes as SelectedNode[]).filter(allowed).map((node) =>
      node.children && !nested ? (
        <Fragment key={nodeKey(node)}>
          <Category node={node} open={folds.open.has(nodeKey(node))} onFold={fold} onTick={(ticked) => onSelect(ticked, Boolean(ticked.selected), multiselect)} />
          {folds.open.has(nodeKey(node)) ? rows(node.children, multiselect, true) : null}
        </Fragment>
      ) : (
        <Choice key={nodeKey(node)} node={node} onTick={(ticked) => onSelect(ticked, Boolean(ticked.selected), multiselect)} />
      ),
    );

  return (
    <View style={styles.list}>
      <FilterButtons onClear={onClear} onSubmit={onSubmit} />
      {tree.filter((top) => allowed(top) && isOffered(top, selectedItems)).map((top) => (
        <View key={String(top.id)}>
          {top.children ? <Category node={top} open={folds.open.has(nodeKey(top))} onFold={fold} /> : rows([top], false)}
          {top.children && folds.open.has(nodeKey(top)) ? rows(top.children, top.multiselect ?? false) : null}
          <ListItemSeparator />
        </View>
      ))}
    </View>
  );
}

const FilterButtons = ({ onClear, onSubmit }: Pick<Props, 'onClear' | 'onSubmit'>) => (
  <View style={styles.buttons}>
    <MirunButton title="Clear Filter(s)" type="small" kind="quiet" onPress={onClear} style={styles.button} />
    <MirunButton title="Apply Filter(s)" type="small" onPress={onSubmit} style={styles.button} />
  </View>
);

interface CategoryProps {
  node: SelectedNode;
  open: boolean;
  onFold: (node: SelectedNode) => void;
  /** Inside another category it can be chosen itself. */
  onTick?: (node: SelectedNode) => void;
}

function Category({ node, open, onFold, onTick }: CategoryProps) {
  const phone = useSizeClass() === 'xs';
  const fontSize = phone ? 15 : 18;
  const count = node.children?.filter(({ selected }) => selected).length ?? 0;
  const ground = onTick ? (open ? colors.collapsed_background : colors.bodyBackground) : colors.light_ochre_10;
  return (
    <View style={[styles.category, { backgroundColor: ground }]}>
      {onTick ? <Tick node={node} onTick={onTick} /> : null}
      <MirunPressable
        onPress={() => onFold(node)}
        role="button"
        aria-expanded={open}
        accessibilityLabel={`${node.name} (${count})`}
        testID={`collapse_${node.id}`}
        style={styles.fold}
      >
        <MirunText type="medium" style={[styles.name, { fontSize }]}>
          {`${node.name} (`}
          <MirunText type="medium" style={{ color: colors.teal }}>{count}</MirunText>
          {')'}
        </MirunText>
        <MirunImage source={open ? appImages.collapse : appImages.uncollapse} tintColor={colors.gray_1} style={styles.arrow} />
      </MirunPressable>
    </View>
  );
}

interface TickProps {
  node: SelectedNode;
  onTick: (node: SelectedNode) => void;
  children?: ReactNode;
}

const Tick = ({ node, onTick, children }: TickProps) => (
  <MirunPressable
    onPress={() => onTick(node)}
    role="checkbox"
    aria-checked={Boolean(node.selected)}
    accessibilityLabel={node.name}
    testID={`checkbox_${node.id}`}
    style={children ? styles.choice : styles.tick}
  >
    <MirunIcon
      name={node.selected ? 'checkbox-marked' : 'checkbox-blank-outline'}
      size={44}
      width={22}
      height={22}
      iconColor={node.selected ? colors.teal_3 : colors.light_ochre_3}
    />
    {children}
  </MirunPressable>
);

function Choice({ node, onTick }: TickProps) {
  const phone = useSizeClass() === 'xs';
  return (
    <Tick node={node} onTick={onTick}>
      <MirunText style={[styles.name, { fontSize: phone ? 14 : 16, color: colors.subheading }]}>{node.name}</MirunText>
    </Tick>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  buttons: { flexDirection: 'row', gap: 12, paddingBottom: 20 },
  button: { flex: 1, width: 'auto', minWidth: 0 },
  category: { flexDirection: 'row', alignItems: 'center' },
  fold: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  name: { flex: 1, color: colors.heading, lineHeight: 24 },
  arrow: { width: 24, height: 24 },
  tick: { width: 44, height: 44, marginLeft: 19, alignItems: 'center', justifyContent: 'center' },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingLeft: 30, paddingRight: 16, backgroundColor: colors.white },
});
