/*
 * Previews the card for the TV above the two fields that edit its words. It keeps no state: each
 * change goes out through onChange and comes back as text, so the preview follows the typing.
 */
import { StyleSheet, View } from 'react-native';

import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { textStyles } from '@/ui/theme/textStyles';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { MirunText } from '@/ui/widgets/MirunText';

export interface TvMessageText {
  title: string;
  message: string;
}

interface Props {
  text: TvMessageText;
  /** What an emptied field says again. */
  usual: TvMessageText;
  disabled: boolean;
  /**
   * Gets both texts even when one has changed; an emptied field arrives here already replaced by
   * its usual words.
   */
  onChange: (text: TvMessageText) => void;
}

/**
 * as const keeps the names literal, so that text[name] type-checks. longest serves both as the
 * field's limit and for the count below it: a title of 14 characters leaves 25 - 14 = 11.
 */
const fields = [
  { name: 'title', label: 'Title', longest: 25, lines: 1 },
  { name: 'message', label: 'Description', longest: 115, lines: 5 },
] as const;

/** The card that the TV shows to who has been sitting for long, and the words on it. */
export const TvMessage = ({ text, usual, disabled, onChange }: Props) => (
  <View style={[styles.message, disabled ? styles.disabled : null]}>
    <BoxReminderDialog heading={text.title} description={text.message} dismissText="OK" />
    {fields.map(({ name, label, longest, lines }) => (
      <View key={name}>
        <FieldLabel label={label} required />
        <MirunTextbox
          value={text[name]}
          onChangeText={(typed) => onChange({ ...text, [name]: typed || usual[name] })}
          disabled={disabled}
          maxLength={longest}
          multiline={lines > 1}
          numberOfLines={lines}
          accessibilityLabel={label}
          containerStyle={styles.box}
        />
        <MirunText style={[textStyles.small, styles.count]}>
          {`${longest - text[name].length} Characters remaining`}
        </MirunText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  message: { gap: 12 },
  disabled: { opacity: 0.5 },
  box: { marginHorizontal: 0 },
  count: { textAlign: 'right' },
});
