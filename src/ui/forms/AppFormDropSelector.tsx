import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MirunDropdown, type DropdownChoice } from '../fields/MirunDropdown';
import { colors } from '../theme/colors';
import { testId } from '../widgets/testId';
import { useSizeClass } from '../widgets/useSizeClass';
import { FieldLabel } from './AppFormField';
import { ErrorMessage } from './ErrorMessage';
import { useFormState } from './formState';

type Props<Choice extends DropdownChoice> = {
  name: string;
  data: readonly Choice[];
  /** What is chosen: a value, or a whole item. */
  selectedId?: unknown;
  /** The items' field that `selectedId` is compared with. */
  valueField?: keyof Choice;
  /** The items' field that the form stores. */
  valueAttrName?: keyof Choice;
  /** The owner stores the choice itself. */
  dontSetValue?: boolean;
  /** Without it a pick changes nothing. */
  onChange?: (choice: Choice) => void;
  placeholder?: string;
  maxItems?: number;
  inputLabel?: string;
  required?: boolean;
  showInputFieldInfo?: boolean;
  onInfoPress?: () => void;
  testID?: string;
};

/** A labelled dropdown that writes into the form around it. */
export function AppFormDropSelector<Choice extends DropdownChoice>(props: Props<Choice>) {
  const {
    name,
    data,
    selectedId,
    valueField = 'name',
    valueAttrName = 'id',
    dontSetValue,
    onChange,
    placeholder = 'Select',
    inputLabel,
    testID,
  } = props;
  const { errors, touched, setFieldValue, showFieldValue, setFieldTouched, setFieldError, place } = useFormState();
  const [picked, setPicked] = useState<{ instead: unknown; value: unknown }>();
  const rowHeight = useSizeClass() === 'xs' ? 54 : 56;

  const store = useRef(showFieldValue);
  useEffect(() => {
    store.current = showFieldValue;
  });
  useEffect(() => {
    if (selectedId !== '' && selectedId !== undefined && !dontSetValue) store.current(name, selectedId);
  }, [selectedId, dontSetValue, name]);

  // A pick counts until the owner names another choice.
  const shown = picked && Object.is(picked.instead, selectedId) ? picked.value : selectedId;
  const isItem = typeof shown === 'object' && shown !== null;
  const value = isItem ? (shown as Choice)[valueField] : shown;
  const pick = (choice: Choice) => {
    if (!onChange) return;
    setPicked({ instead: selectedId, value: choice });
    if (!dontSetValue) setFieldValue(name, choice[valueAttrName]);
    setFieldTouched(name);
    setFieldError(name);
    onChange(choice);
  };
  return (
    <View ref={(view) => place(name, view)} style={styles.field}>
      {inputLabel ? (
        <FieldLabel
          label={inputLabel}
          required={props.required}
          showInfo={props.showInputFieldInfo}
          onInfoPress={props.onInfoPress}
        />
      ) : null}
      <MirunDropdown
        data={data}
        labelField="name"
        valueField={valueField}
        value={value}
        placeholder={placeholder}
        maxHeight={(props.maxItems ?? data.length) * rowHeight}
        onChange={pick}
        selectedTextProps={{ numberOfLines: 1, testID: 'txtSortDropdown' }}
        accessibilityLabel={inputLabel}
        style={[styles.box, errors[name] && touched[name] ? styles.wrong : null]}
      />
      <ErrorMessage error={errors[name]} visible={touched[name]} testID={testId(testID, '', name)} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%', maxWidth: 500 },
  box: { minWidth: 100, marginBottom: 10, borderColor: colors.light_ochre_7 },
  wrong: { borderWidth: 2, borderColor: colors.magenta_5 },
});
