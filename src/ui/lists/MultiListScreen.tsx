import { StyleSheet } from 'react-native';

import { Screen } from '../frames/Screen';
import { colors } from '../theme/colors';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { Clipped, MirunPressable } from '../widgets/pressables';
import { MultiListScreenV2, type MultiListProps } from './MultiListScreenV2';

type Props<Item extends { id: string | number }> = Omit<MultiListProps<Item>, 'OnFilterSelect' | 'type'> & {
  onPress?: (id: string | number, selected: boolean) => void;
  onClose?: () => void;
};

/** The same list as a page of its own, without a header. */
export const MultiListScreen = <Item extends { id: string | number }>({ onPress, onClose, ...list }: Props<Item>) => (
  <Screen hideHeader style={{ backgroundColor: list.dark ? colors.bodyBackground : colors.white }}>
    {onClose ? (
      <Clipped value={true}>
        <MirunPressable style={styles.back} onPress={onClose} accessibilityLabel="Back">
          <MirunIcon name="arrow-left" size={50} iconColor={colors.black} />
          <MirunText type="light" style={styles.backText}>
            Back
          </MirunText>
        </MirunPressable>
      </Clipped>
    ) : null}
    <MultiListScreenV2 {...list} OnFilterSelect={(id, selected = false) => onPress?.(id, selected)} />
  </Screen>
);

const styles = StyleSheet.create({
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', marginTop: 16 },
  backText: { fontSize: 25, lineHeight: 32, color: colors.black },
});
