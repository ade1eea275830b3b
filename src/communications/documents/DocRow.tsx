/*
 * Draws one line of a document list, shared by the PDF and web page lists. It keeps no state: the
 * caller says what is chosen and what each icon does. `chosen` has three cases: undefined draws no
 * radio button, false draws one that calls `onChoose`, and true draws a selected one that can't be
 * pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { colors } from '@/ui/theme/colors';
import type { IconName } from '@/ui/theme/icons';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';

/**
 * The icon doubles as the React key, so one row can't hold the same icon twice. The label is
 * spoken before the document's name: "Change the dates of" becomes "Change the dates of Menu".
 */
export interface DocAction {
  icon: IconName;
  label: string;
  onPress: () => void;
}

interface Props {
  name: string;
  /** Such as the days on which it is shown. */
  lines?: readonly string[];
  /** Whether it is the one that is shown; without it, that can't be chosen. */
  chosen?: boolean;
  /**
   * Has no effect unless `chosen` is false.
   */
  onChoose?: () => void;
  actions: readonly DocAction[];
  /**
   * Drawn below the whole line, not beside the name.
   */
  children?: ReactNode;
}

/** A document with what can be done about it. */
export const DocRow = ({ name, lines = [], chosen, onChoose, actions, children }: Props) => (
  <View role="group" accessibilityLabel={name} style={styles.row}>
    <View style={styles.top}>
      {chosen === undefined ? null : (
        <MirunRadioButton
          selected={chosen}
          accessibilityLabel={`Show ${name}`}
          onPress={chosen ? undefined : onChoose}
          style={styles.radio}
        />
      )}
      <View style={styles.words}>
        {lines.map((line, index) => (
          <MirunText key={index} style={textStyles.small}>
            {line}
          </MirunText>
        ))}
        <MirunText style={textStyles.strong}>{name}</MirunText>
      </View>
      <View style={styles.actions}>
        {actions.map(({ icon, label, onPress }) => (
          <MirunIcon
            key={icon}
            name={icon}
            size={44}
            iconColor={icon === 'trash-can' ? colors.remote_3 : colors.winter_green_5}
            accessibilityLabel={`${label} ${name}`}
            onPress={onPress}
          />
        ))}
      </View>
    </View>
    {children}
  </View>
);

/**
 * The words ask for 200 points; where these and the icons don't fit side by side, the icons wrap
 * to the next line and `marginLeft: 'auto'` keeps them at the right.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 8, borderTopWidth: 1, borderColor: colors.light_ochre_7 },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  radio: { alignSelf: 'flex-start', marginTop: 12 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 200, minHeight: 44, justifyContent: 'center' },
  actions: { flexDirection: 'row', marginLeft: 'auto' },
});
