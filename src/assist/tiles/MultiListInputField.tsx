/*
 * Draws a list of items with buttons to add, edit, delete and, for typed texts, reorder them. It
 * keeps no copy of the items: presses go out through the callbacks, and the rows change only when
 * new selectedItems come in. Its one piece of state is which dialog is open, and modalType decides
 * whether that dialog is a tick list or a text box. Submitting closes the dialog first and then
 * passes the result to the owner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { TextButton } from '@/ui/widgets/TextButton';

import { ListModal, TextModal } from './MultiListInputModal';

/**
 * The id is the React key of a row and the handle the owner gets back in the callbacks, so it has
 * to be unique within a list.
 */
export interface ListedItem {
  id: Id;
}

interface OfList<Item> {
  modalType: 'list';
  modalListItems: readonly Item[];
  /**
   * Gets everything ticked, earlier items included, because the dialog starts with selectedItems
   * already ticked.
   */
  onSubmit: (chosen: Item[]) => void;
}
interface OfTexts {
  modalType: 'input-field';
  modalInputFieldLabel: string;
  modalEditBtnTxt: string;
  onSubmit: (text: string) => void;
  onEdit: (text: string, id: Id) => void;
  /**
   * The index is the row's position before the move. The arrow that would lead out of the list
   * isn't drawn, so the target position exists.
   */
  changeOrderOfItem: (index: number, direction: 'up' | 'down', id: Id) => void;
}

/**
 * The first part holds for both kinds. The union behind it lets modalType decide which further
 * props must be given.
 */
type Props<Item extends ListedItem> = {
  selectedItems: readonly Item[];
  /** What the rows show. */
  textOf: (item: Item) => string;
  /**
   * Shown on the add button only while there are no items.
   */
  placeholder: string;
  modalTitle: string;
  /**
   * For texts this labels the button when adding; modalEditBtnTxt takes its place when editing.
   */
  modalSubmitBtnTxt: string;
  onDeleteItem: (id: Id) => void;
} & (OfList<Item> | OfTexts);

/** A short list of chosen or typed items. Its owner keeps them, and answers every press with new ones. */
export function MultiListInputField<Item extends ListedItem & { name?: string }>(props: Props<Item>) {
  const { selectedItems: items, textOf, placeholder, modalTitle: title, modalSubmitBtnTxt, onDeleteItem } = props;
  // Three cases in one value: undefined is closed, an empty object is adding, and an object with
  // an item is editing that item.
  const [open, setOpen] = useState<{ item?: Item }>();
  const add = () => setOpen({});
  const close = () => setOpen(undefined);
  const ofTexts = props.modalType === 'input-field';
  // The first row has no up arrow and the last no down arrow, so a single row has neither. Chosen
  // lists get the "Add or Remove" link once they hold something, while texts keep the large
  // button. Each dialog is mounted only while open, which makes it start from fresh props at every
  // opening.
  return (
    <View style={styles.field}>
      {items.length ? (
        <Card rows>
          {items.map((item, index) => (
            <View key={item.id}>
              {index ? <ListItemSeparator /> : null}
              <View style={styles.row}>
                {ofTexts ? (
                  <View>
                    {(['up', 'down'] as const).map((direction) =>
                      index === (direction === 'up' ? 0 : items.length - 1) ? null : (
                        <RowIcon
                          key={direction}
                          name={`chevron-${direction}`}
                          label={`Move ${textOf(item)} ${direction}`}
                          onPress={() => props.changeOrderOfItem(index, direction, item.id)}
                        />
                      ),
                    )}
                  </View>
                ) : null}
                <MirunText style={[textStyles.body, styles.text]} numberOfLines={2}>
                  {textOf(item)}
                </MirunText>
                {ofTexts ? (
                  <RowIcon name="pencil" label={`Edit ${textOf(item)}`} onPress={() => setOpen({ item })} />
                ) : null}
                <RowIcon name="trash-can" label={`Delete ${textOf(item)}`} onPress={() => onDeleteItem(item.id)} />
              </View>
            </View>
          ))}
        </Card>
      ) : null}
      {items.length && !ofTexts ? (
        <TextButton title="Add or Remove" onPress={add} style={styles.link} />
      ) : (
        <MirunPressable role="button" onPress={add} style={styles.add}>
          <MirunText style={[textStyles.body, styles.text]}>{items.length ? 'Add Another' : placeholder}</MirunText>
          <MirunIcon name="plus-circle" size={48} width={24} height={24} iconColor={colors.winter_green_5} />
        </MirunPressable>
      )}
      {open && props.modalType === 'list' ? (
        <ListModal
          title={title}
          onClose={close}
          listItems={props.modalListItems as readonly (Item & { name: string })[]}
          selectedListItems={items as readonly (Item & { name: string })[]}
          submitBtnTxt={modalSubmitBtnTxt}
          onSubmit={(chosen) => {
            close();
            props.onSubmit(chosen);
          }}
        />
      ) : null}
      {open && props.modalType === 'input-field' ? (
        <TextModal
          title={title}
          onClose={close}
          inputFieldLabel={props.modalInputFieldLabel}
          submitBtnTxt={open.item ? props.modalEditBtnTxt : modalSubmitBtnTxt}
          text={open.item && textOf(open.item)}
          onSubmit={(text) => {
            // This only queues a state change. The open of this render still holds the item, so
            // the next line can tell an edit from an addition.
            close();
            if (open.item) props.onEdit(text, open.item.id);
            else props.onSubmit(text);
          }}
        />
      ) : null}
    </View>
  );
}

interface RowIconProps {
  name: 'chevron-up' | 'chevron-down' | 'pencil' | 'trash-can';
  label: string;
  onPress: () => void;
}

/**
 * The icon has no visible text, so the label is what a screen reader has to go by; callers put the
 * item's text into it to tell the rows apart.
 */
export const RowIcon = ({ name, label, onPress }: RowIconProps) => (
  <MirunIcon
    name={name}
    size={48}
    width={44}
    height={44}
    iconColor={colors.winter_green_5}
    accessibilityLabel={label}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  field: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingLeft: 16, paddingRight: 4 },
  text: { flex: 1 },
  link: { alignSelf: 'flex-end' },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: colors.brownishgrey,
    backgroundColor: colors.white,
  },
});
