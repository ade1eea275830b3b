import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';

import { allows, type Permission } from '@/core/access/allows';
import { useAppSelector } from '@/core/store/appStore';

import { MirunRadioButton } from '../fields/MirunRadioButton';
import { colors } from '../theme/colors';
import { fonts } from '../theme/fonts';
import { textStyles } from '../theme/textStyles';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunButton } from '../widgets/MirunButton';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';
import { CheckBoxItem } from './CheckBoxItem';
import { ListItem, type ListItemProps } from './ListItem';
import { RowList } from './RowList';

type Id = string | number;
type Choice = { id: Id; name?: string; subName?: string; permission?: Permission } & {
  /** Plain rows may hold a field with this text, or a button that plays a chime. */
  enableTextBox?: boolean;
  value?: string;
  preview?: boolean;
  playing?: boolean;
};
type RowProps = Pick<
  ListItemProps,
  'radioButton' | 'ChangeTexbBoxText' | 'textBoxMaxLimit' | 'numberOnly' | 'onPreviewPress'
>;

export type MultiListProps<Item extends Choice> = RowProps & {
  items?: readonly Item[];
  selectedItems?: readonly { id: Id }[];
  disabledItems?: readonly { id: Id }[];
  /** Radio rows give the id alone. */
  OnFilterSelect?: (id: Id, selected?: boolean) => void;
  type?: 'checkbox-item' | 'radio-item';
  /** The field that gives a row's text, in place of `name`. */
  itemKey?: keyof Item;
  title?: string;
  desc?: string;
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
export function MultiListScreenV2<Item extends Choice>(props: MultiListProps<Item>) {
  const { selectedItems, disabledItems, OnFilterSelect, type, itemKey, title, onSubmit, dark } = props;
  const phone = useSizeClass() === 'xs';
  const wide = props.layout === 'new';
  const items = useAppSelector(
    ({ user }) => props.items?.filter(({ permission }) => allows(permission, user)),
    shallowEqual,
  );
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
        radioButton={props.radioButton}
        enableTextBox={item.enableTextBox}
        texbBoxText={item.value}
        ChangeTexbBoxText={props.ChangeTexbBoxText}
        textBoxMaxLimit={props.textBoxMaxLimit}
        numberOnly={props.numberOnly}
        preview={item.preview}
        playing={item.playing}
        onPreviewPress={props.onPreviewPress}
        titleStyle={{
          fontFamily: fonts.regular,
          fontSize: phone ? 14 : 18,
          color: dark ? colors.heading : colors.black,
        }}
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
          {props.desc ? <MirunText style={styles.desc}>{props.desc}</MirunText> : null}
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

type RadioItemProps = { id: Id; name: string; selected: boolean; onPress: () => void };

const RadioItem = ({ id, name, selected, onPress }: RadioItemProps) => (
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
  desc: { ...textStyles.message, color: colors.subheading, paddingBottom: 12 },
  done: { marginTop: 20, marginBottom: 50 },
  empty: { marginTop: 100, fontSize: 25, lineHeight: 32, color: colors.subheading, textAlign: 'center' },
  radio: { flexDirection: 'row', alignItems: 'center', paddingVertical: 5, marginBottom: 5 },
  radioText: { flex: 1, minHeight: 44, justifyContent: 'center', paddingLeft: 12 },
  radioName: { fontSize: 18, lineHeight: 26, color: colors.gray_2 },
});
