import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';

import { allows, type Permission } from '@/core/access/allows';
import { log } from '@/core/logging/log';
import { useAppSelector } from '@/core/store/appStore';

import { Screen } from '../frames/Screen';
import { colors } from '../theme/colors';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunButton } from '../widgets/MirunButton';
import { MirunHeading } from '../widgets/MirunHeading';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';
import { ListItem, type ListItemProps } from './ListItem';

type Id = string | number;

export type MultiListEntry = {
  id: Id;
  name?: string;
  subName?: string;
  permission?: Permission;
  enableTextBox?: boolean;
  value?: string;
  preview?: boolean;
  playing?: boolean;
};

type Props<Entry extends MultiListEntry> = Pick<
  ListItemProps,
  'ChangeTexbBoxText' | 'textBoxMaxLimit' | 'numberOnly' | 'onPreviewPress' | 'radioButton' | 'onPress'
> & {
  items?: readonly Entry[];
  selectedItems?: readonly { id: Id }[];
  disabledItems?: readonly { id: Id }[];
  /** The field that titles the rows, in place of `name`. */
  itemKey?: keyof Entry;
  onSubmit?: () => void;
  onClose?: () => void;
  title?: string;
  desc?: string;
  valError?: string;
  emptyText?: string;
  topSeparator?: boolean;
  bottomSeparator?: boolean;
  topLineSeperator?: boolean;
  bottomLineSeperator?: boolean;
  ListHeaderComponent?: ReactElement;
  isPaginated?: boolean;
  onLoadMore?: () => void;
  dark?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subHeaderStyle?: StyleProp<ViewStyle>;
  outerContainerStyle?: StyleProp<ViewStyle>;
  descStyle?: StyleProp<TextStyle>;
};

/** The body of the pick-from-a-list screens. The owner holds the choice and answers each press. */
export function MultiListScreen<Entry extends MultiListEntry>(props: Props<Entry>) {
  const {
    items,
    selectedItems = [],
    disabledItems = [],
    itemKey,
    title,
    desc,
    valError,
    onClose,
    onSubmit,
    dark,
  } = props;
  const phone = useSizeClass() === 'xs';
  const rows = useAppSelector(({ user }) => items?.filter(({ permission }) => allows(permission, user)), shallowEqual);
  const titleColor = dark ? colors.heading : colors.black;
  const has = (list: readonly { id: Id }[], id: Id) => list.some((entry) => entry.id === id);

  const onEndReached = () => {
    log.debug('reached threshold , triggering next page load');
    if (props.isPaginated) props.onLoadMore?.();
    else log.debug('no pagination');
  };

  return (
    <Screen hideHeader disableSV style={{ backgroundColor: dark ? colors.bodyBackground : colors.white }}>
      <View style={styles.column}>
        <View style={[styles.header, props.subHeaderStyle]}>
          {onClose ? (
            <MirunPressable style={styles.back} onPress={onClose} role="button" accessibilityLabel="Back">
              <MirunIcon name="arrow-left" size={50} iconColor={colors.black} bgColor={colors.white} />
              <MirunText type="light" style={styles.backText}>
                Back
              </MirunText>
            </MirunPressable>
          ) : null}
          {title ? (
            <MirunHeading testID={`txt_${title}`} style={{ textAlign: phone ? 'left' : 'center' }}>
              {title}
            </MirunHeading>
          ) : null}
        </View>
        {items?.length === 0 ? (
          <MirunText type="semibold" style={styles.empty}>
            {props.emptyText}
          </MirunText>
        ) : null}
        {items?.length ? (
          <View style={[styles.listColumn, { width: phone ? '90%' : '60%' }, props.outerContainerStyle]}>
            {valError ? (
              <MirunText style={styles.error} testID="multiListErrorTxt" role="alert">
                {valError}
              </MirunText>
            ) : null}
            {desc ? (
              <MirunText type="light" style={[styles.desc, props.descStyle]} testID="txtDesc">
                {desc}
              </MirunText>
            ) : null}
            {props.topSeparator ? <ListItemSeparator /> : null}
            <View style={styles.list} role={props.radioButton ? 'radiogroup' : 'group'} accessibilityLabel={title}>
              <FlashList
                data={rows}
                extraData={[selectedItems, disabledItems, titleColor, phone, props]}
                keyExtractor={({ id }) => String(id)}
                keyboardShouldPersistTaps="handled"
                ItemSeparatorComponent={ListItemSeparator}
                ListHeaderComponent={
                  props.ListHeaderComponent ?? (props.topLineSeperator ? <ListItemSeparator /> : null)
                }
                ListFooterComponent={props.bottomLineSeperator ? <ListItemSeparator /> : null}
                onEndReachedThreshold={0.5}
                onEndReached={onEndReached}
                renderItem={({ item }) => (
                  <ListItem
                    id={item.id}
                    title={String((itemKey && item[itemKey]) ?? item.name ?? '')}
                    sideTitle={item.subName}
                    selected={has(selectedItems, item.id)}
                    disabled={has(disabledItems, item.id)}
                    enableTextBox={item.enableTextBox}
                    texbBoxText={item.value}
                    preview={item.preview}
                    playing={item.playing}
                    ChangeTexbBoxText={props.ChangeTexbBoxText}
                    textBoxMaxLimit={props.textBoxMaxLimit}
                    numberOnly={props.numberOnly}
                    onPreviewPress={props.onPreviewPress}
                    radioButton={props.radioButton}
                    onPress={props.onPress}
                    containerStyle={props.containerStyle}
                    titleStyle={[{ color: titleColor, fontSize: phone ? 14 : 18 }, props.titleStyle]}
                  />
                )}
              />
            </View>
            {props.bottomSeparator ? <ListItemSeparator /> : null}
            {onSubmit ? <MirunButton title="Done" onPress={onSubmit} style={styles.done} /> : null}
          </View>
        ) : null}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '90%', alignSelf: 'center', paddingTop: 16 },
  header: { minHeight: 44 },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  backText: { fontSize: 25, color: colors.black },
  empty: { marginTop: 100, fontSize: 25, color: colors.heading, textAlign: 'center' },
  listColumn: { flex: 1, alignSelf: 'center', marginTop: 35 },
  list: { flex: 1 },
  error: { color: colors.red, textAlign: 'center' },
  desc: { color: colors.subheading, fontSize: 18, lineHeight: 26 },
  done: { marginVertical: 16 },
});
