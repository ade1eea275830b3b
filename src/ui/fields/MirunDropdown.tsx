import { useRef, useState } from 'react';
import {
  FlatList,
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { useArrowKeys } from '@/platform/arrowKeys';

import { Overlay } from '../overlays/Overlay';
import { Rise } from '../overlays/Rise';
import { colors } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable, PressableWithoutFeedback } from '../widgets/pressables';

export type DropdownChoice = { id?: string | number; name?: string; value?: string | number; greyout?: boolean };

type Props<Choice extends DropdownChoice> = {
  data: readonly Choice[];
  /** The fields that give a choice's label and value. */
  labelField: keyof Choice;
  valueField: keyof Choice;
  value?: unknown;
  placeholder?: string;
  /** Of the open list. */
  maxHeight?: number;
  disable?: boolean;
  onChange: (choice: Choice) => void;
  /** The id to mark in the open list. */
  selectedFeature?: string | number;
  testIDPrefix?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  selectedTextProps?: TextProps;
  fontFamily?: string;
  accessibilityLabel?: string;
};

const ROW_HEIGHT = 56;
const GAP = 4;
/** A narrow field still opens a list that can be read. */
const MIN_LIST_WIDTH = 220;

/** Chooses one of a list that opens at the field: below it, or above where there is more room. */
export function MirunDropdown<Choice extends DropdownChoice>(props: Props<Choice>) {
  const {
    data,
    labelField,
    valueField,
    value,
    placeholder = '',
    maxHeight = 340,
    disable = false,
    onChange,
    fontFamily,
  } = props;
  const window = useAppSelector(({ layout }) => layout);
  const field = useRef<View>(null);
  const [place, setPlace] = useState<ViewStyle>();

  const open = () =>
    field.current?.measureInWindow((start, top, fieldWidth, height) => {
      const width = Math.max(fieldWidth, MIN_LIST_WIDTH);
      const left = Math.max(0, Math.min(start, window.width - width - 2 * GAP));
      const below = window.height - top - height - 2 * GAP;
      const above = top - 2 * GAP;
      const wanted = Math.min(maxHeight, data.length * ROW_HEIGHT + 2);
      const upwards = below < wanted && above > below;
      setPlace({
        left,
        width,
        maxHeight: Math.min(maxHeight, upwards ? above : below),
        ...(upwards ? { bottom: window.height - top + GAP } : { top: top + height + GAP }),
      });
    });

  const chosen = data.find((choice) => value !== undefined && value !== null && choice[valueField] === value);
  const label = chosen ? String(chosen[labelField]) : placeholder;
  return (
    <>
      <MirunPressable
        innerRef={field}
        disabled={disable}
        onPress={open}
        role="combobox"
        aria-expanded={place !== undefined}
        accessibilityLabel={[props.accessibilityLabel, label].filter(Boolean).join(', ')}
        testID={props.testIDPrefix}
        style={[styles.field, disable ? styles.disabled : null, props.style]}
      >
        <MirunText
          type={chosen ? 'medium' : 'regular'}
          numberOfLines={1}
          {...props.selectedTextProps}
          style={[
            styles.text,
            { color: chosen ? colors.gray_1 : colors.light_ochre_2 },
            fontFamily ? { fontFamily } : null,
            chosen ? props.selectedTextStyle : props.placeholderStyle,
          ]}
        >
          {label}
        </MirunText>
        <MirunIcon name="chevron-down" size={48} width={24} iconColor={colors.gray_1} />
      </MirunPressable>
      {place ? (
        <Overlay onClose={() => setPlace(undefined)} label={props.accessibilityLabel ?? placeholder}>
          <PressableWithoutFeedback style={styles.backdrop} onPress={() => setPlace(undefined)} tabIndex={-1} />
          <Rise style={[styles.list, place, props.containerStyle]}>
            <Choices
              {...props}
              onChange={(choice) => {
                setPlace(undefined);
                onChange(choice);
              }}
            />
          </Rise>
        </Overlay>
      ) : null}
    </>
  );
}

function Choices<Choice extends DropdownChoice>({
  data,
  valueField,
  value,
  onChange,
  selectedFeature,
  testIDPrefix,
  fontFamily,
}: Props<Choice>) {
  const list = useRef<View>(null);
  useArrowKeys(list);
  const start = data.findIndex((choice) => choice[valueField] === value);
  return (
    <View ref={list} style={styles.choices} role="radiogroup">
      <FlatList
        data={data}
        keyExtractor={(choice, index) => String(choice.id ?? index)}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        initialScrollIndex={start > 2 ? start - 1 : undefined}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => {
          const marked = selectedFeature !== undefined && item.id === selectedFeature;
          const color = marked ? colors.teal : item.greyout ? colors.old_gray_3 : colors.black;
          return (
            <MirunPressable
              role="radio"
              aria-checked={item[valueField] === value}
              onPress={() => onChange(item)}
              testID={`${testIDPrefix}_${item.id}`}
              style={styles.choice}
            >
              <MirunText
                type="light"
                numberOfLines={1}
                style={[styles.text, { color }, fontFamily ? { fontFamily } : null]}
              >
                {String(item.value ?? item.name ?? '')}
              </MirunText>
            </MirunPressable>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    width: '100%',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.brownishgrey,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  disabled: { opacity: 0.5 },
  text: { flex: 1, fontSize: 16, lineHeight: 24 },
  backdrop: StyleSheet.absoluteFill,
  list: {
    position: 'absolute',
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
    overflow: 'hidden',
    ...overlayShadow,
  },
  choices: { flexShrink: 1 },
  choice: {
    flexDirection: 'row',
    height: ROW_HEIGHT,
    paddingHorizontal: 12,
    paddingVertical: 16,
    backgroundColor: colors.white,
  },
});
