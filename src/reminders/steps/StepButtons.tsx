import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { MirunButton } from '@/ui/widgets/MirunButton';

interface Props {
  ofReview: boolean;
  onNext: () => void;
}

export function StepButtons({ ofReview, onNext }: Props) {
  const navigation = useNavigation();
  if (ofReview) return <MirunButton title="Save Changes" onPress={onNext} />;
  return (
    <View style={styles.row}>
      <MirunButton title="Back" kind="quiet" style={styles.button} onPress={navigation.goBack} />
      <MirunButton title="Next" style={styles.button} onPress={onNext} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, button: { flex: 1, minWidth: 0 } });
