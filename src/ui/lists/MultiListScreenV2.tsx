import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { MirunRadioButton } from '../fields/MirunRadioButton';
import { colors } from '../theme/colors';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunButton } from '../widgets/MirunButton';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';
import { CheckBoxItem } from './CheckBoxItem';
import { ListItem } from './ListItem';
import { RowList } from './RowList';

type Id = string | number;
type Choice = { id: Id; name?: string; subName?: string };

type Props<Item extends Choice> = {
  items?: readonly Item[];
  selectedItems?: readonly { id: Id }[];
  disabledItems?: readonly { id: Id }[];
  /** Radio rows give the id alone. */
  OnFilterSelect?: (id: Id, selected?: boolean) => void;
  type?: 'checkbox-item' | 'radio-item';
  /** The field that gives a row's text, in place of `name`. */
  itemKey?: keyof Item;
  title?: string;
  /** "new": full width from the start, in place of a centred column. */
  layout?: 'new';
  emptyText?: string;
  onSubmit?: (() => void) | false;
  topLineSeperator?: unknown;
  bottomLineSeperator?: unknown;
  hideItemSeperator?: boolean;
  dark?: unknown;
  subHeaderStyle?: StyleProp<ViewStyle>;
  outerContainerStyle?: StyleProp<ViewStyle>;
};

/** The body of a choice screen. The screen keeps the selection and answers each press with a new one. */
export function MultiListScreenV2<Item extends Choice>(props: Props<Item>) {
  const { items, selectedItems, disabledItems, OnFilterSelect, type, itemKey, title, onSubmit, dark } = props;
  const phone = useSizeClass() === 'xs';
  const wide = props.layout === 'new';
  const has = (list: readonly { id: Id }[] | undefined, id: Id) => list?.some((entry) => entry.id === id) ?? false;

  const row = (item: Item) => {
    const { id, subName } = item;
    const name = String((itemKey && item[itemKey]) ?? item.name ?? '');
    const selected = has(selectedItems, id);
    if (type === 'checkbox-item')
      return <CheckBoxItem id={id} name={name} subName={subName} selected={selected} onValueChange={OnFilterSelect} />;
    if (type === 'radio-item')
      return <RadioItem id={id} name={item.name ?? ''} selected={selected} onPress={() => OnFilterSelect?.(id)} />;
    return (
      <ListItem
        id={id}
        title={name}
        sideTitle={subName}
        selected={selected}
        disabled={has(disabledItems, id)}
        titleStyle={{ fontSize: phone ? 14 : 18, color: dark ? colors.heading : colors.black }}
        onPress={OnFilterSelect}
      />
    );
  };
  return (
    <View style={[styles.column, wide ? styles.wide : null, props.subHeaderStyle]}>
      {title ? (
        <MirunText
          type="semibold"
          role="heading"
          testID="txtClearTitle"
          style={[styles.title, phone ? styles.smallTitle : null, wide ? null : styles.centred]}
        >
          {title}
        </MirunText>
      ) : null}
      {items?.length ? (
        <View
          style={[
            styles.block,
            { width: wide ? '100%' : phone ? '90%' : '60%' },
            wide ? null : styles.middle,
            props.outerContainerStyle,
          ]}
        >
          {props.topLineSeperator ? <ListItemSeparator /> : null}
          <RowList
            rows={items}
            keyOf={({ id }) => String(id)}
            renderRow={row}
            separators={!props.hideItemSeperator}
            label={title}
          />
          {props.bottomLineSeperator ? <ListItemSeparator /> : null}
          {onSubmit ? <MirunButton title="Done" onPress={onSubmit} style={styles.done} /> : null}
        </View>
      ) : null}
      {items?.length === 0 ? (
        <MirunText type="semibold" style={styles.empty}>
          {props.emptyText}
        </MirunText>
      ) : null}
    </View>
  );
}

type RadioProps = { id: Id; name: string; selected: boolean; onPress: () => void };

const RadioItem = ({ id, name, selected, onPress }: RadioProps) => (
  <View style={styles.radio}>
    <MirunRadioButton selected={selected} testId={`listRadio_${id}`} accessibilityLabel={name} onPress={onPress} />
    <MirunPressable onPress={onPress} accessible={false} tabIndex={-1} role="presentation" style={styles.radioText}>
      <MirunText type="semibold" testID={`listTxt_${id}`} style={styles.radioName}>
        {name}
      </MirunText>
    </MirunPressable>
  </View>
);

const styles = StyleSheet.create({
  column: { width: '90%', flexGrow: 1, alignSelf: 'center' },
  wide: { width: '100%', alignSelf: 'flex-start' },
  title: { fontSize: 32, lineHeight: 40, paddingVertical: 10, color: colors.gray_1 },
  smallTitle: { fontSize: 24, lineHeight: 32 },
  centred: { textAlign: 'center' },
  block: { flexGrow: 1, paddingTop: 15 },
  middle: { alignSelf: 'center' },
  done: { marginTop: 20, marginBottom: 50 },
  empty: { marginTop: 100, fontSize: 25, lineHeight: 32, color: colors.subheading, textAlign: 'center' },
  radio: { flexDirection: 'row', alignItems: 'center', paddingVertical: 5, marginBottom: 5 },
  radioText: { flex: 1, minHeight: 44, justifyContent: 'center', paddingLeft: 12 },
  radioName: { fontSize: 18, lineHeight: 26, color: colors.gray_2 },
});
