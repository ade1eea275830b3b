import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';

/** A title with a way back. */
export function MirunHeader({ title, backText }: { title: string; backText?: string }) {
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        <MirunPressable
          testID="mirunHeaderBackIcon"
          accessibilityLabel={backText ?? 'Back'}
          onPress={() => navigation.goBack()}
          style={styles.back}
        >
          <MirunImage source={appImages.arrow_left} tintColor={colors.teal} style={styles.arrow} />
          {backText ? (
            <MirunText type="semibold" testID="headerBackTxt" style={styles.backText}>
              {backText}
            </MirunText>
          ) : null}
        </MirunPressable>
      </View>
      <MirunText type="medium" role="heading" style={styles.title}>
        {title}
      </MirunText>
      <View style={styles.side} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingHorizontal: 20,
    paddingVertical: 8,
    backgroundColor: colors.light_ochre_10,
  },
  side: { flex: 1 },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minWidth: 44, minHeight: 44 },
  arrow: { width: 24, height: 24, marginLeft: -7 },
  backText: { fontSize: 16, lineHeight: 24, color: colors.teal_5 },
  title: { flex: 2, fontSize: 20, lineHeight: 28, color: colors.heading, textAlign: 'center' },
});
